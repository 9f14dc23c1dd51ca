/** A link made by the dynamic-link service: an address that leads through the store to the app. */
export interface DynamicLink {
  url: string;
}
