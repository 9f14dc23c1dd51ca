/** Nothing to load: phones have all fonts and pictures from the start. */
export function preloadErrorView() {}
