/** The same pictures with the folder before their names. */
export const under = (folder, pictures) =>
  Object.fromEntries(Object.entries(pictures).map(([name, picture]) => [folder + name, picture]));
