/** Adds the folder to the names of the pictures. */
export const prefixPaths = (folder, pictures) =>
  Object.fromEntries(Object.entries(pictures).map(([name, picture]) => [folder + name, picture]));
