export interface PhoneContact {
  /** Given name, a blank, family name. */
  name: string;
  /** The numbers as they were typed into the address book; at least one. */
  numbers: string[];
}
