// Generated from the schema of this service by "npm run schemas".
import type { Nullable, RequestContext, Resolvable } from '../service.ts';

export type Message = {
  message: Resolvable<string>;
};

export type SavedAddress = {
  id: Resolvable<string | number>;
  isHome: Resolvable<boolean>;
  isOffice: Resolvable<boolean>;
  label: Resolvable<Nullable<string>>;
  isDefault: Resolvable<boolean>;
  landmark: Resolvable<Nullable<string>>;
  placeHash: Resolvable<string>;
  place: Resolvable<Place>;
  contactDetails: Resolvable<Nullable<ContactDetails>>;
};

export type Place = {
  location: Resolvable<Location>;
  formattedAddress: Resolvable<string>;
  addressBreakdown: Resolvable<AddressBreakdown>;
};

export type Location = {
  latitude: Resolvable<number>;
  longitude: Resolvable<number>;
};

export type AddressBreakdown = {
  city: Resolvable<Nullable<string>>;
  province: Resolvable<Nullable<string>>;
  region: Resolvable<Nullable<string>>;
  country: Resolvable<Nullable<string>>;
  postal: Resolvable<Nullable<string>>;
};

export type ContactDetails = {
  fullname: Resolvable<Nullable<string>>;
  mobile_no: Resolvable<Nullable<string>>;
};

export type ContactDetailsInput = {
  fullname?: string;
  mobile_no?: string;
};

export type PrefGetSavedAddressInput = {
  id: string;
};

export type PrefUserAddressCreateInput = {
  isHome: boolean;
  isOffice: boolean;
  label?: string;
  isDefault: boolean;
  landmark?: string;
  placeHash: string;
  contactDetails?: ContactDetailsInput;
};

export type PrefUserAddressUpdateInput = {
  id: string;
  isHome: boolean;
  isOffice: boolean;
  label?: string;
  isDefault: boolean;
  landmark?: string;
  placeHash: string;
  contactDetails?: ContactDetailsInput;
};

export type PrefUserAddressDeleteInput = {
  id: string;
};

/** All are optional, as the resolvers of a service are in several files. */
export type Resolvers = {
  prefGetSavedAddresses?: (args: {}, context: RequestContext) => Resolvable<Array<SavedAddress>>;
  prefGetSavedAddress?: (args: { input: PrefGetSavedAddressInput }, context: RequestContext) => Resolvable<SavedAddress>;
  prefGetSavedAddressDefault?: (args: {}, context: RequestContext) => Resolvable<Nullable<SavedAddress>>;
  prefUserAddressCreate?: (args: { input: PrefUserAddressCreateInput }, context: RequestContext) => Resolvable<Message>;
  prefUserAddressUpdate?: (args: { input: PrefUserAddressUpdateInput }, context: RequestContext) => Resolvable<Message>;
  prefUserAddressDelete?: (args: { input: PrefUserAddressDeleteInput }, context: RequestContext) => Resolvable<Message>;
};
