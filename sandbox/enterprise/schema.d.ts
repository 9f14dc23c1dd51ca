// Generated from the schema of this service by "npm run schemas".
import type { Nullable, RequestContext, Resolvable } from '../service.ts';

export type Message = {
  message: Resolvable<string>;
};

export type GetCheckAccountInput = {
  mobileNumber: string;
  motherReferenceNumber: string;
};

export type GetLinkAccountOTPInput = {
  mobileNumber: string;
};

export type VerifyLinkAccountOTPInput = {
  OTPCode: string;
  mobileNumber: string;
};

export type LinkableAccount = {
  id: Resolvable<string | number>;
  mobileNumber: Resolvable<string>;
  status: Resolvable<number>;
  motherId: Resolvable<Nullable<string | number>>;
  person: Resolvable<LinkablePerson>;
};

export type LinkablePerson = {
  id: Resolvable<string | number>;
  firstName: Resolvable<string>;
  middleName: Resolvable<Nullable<string>>;
  lastName: Resolvable<string>;
  mobileNumber: Resolvable<string>;
  emailAddress: Resolvable<Nullable<string>>;
  birthdate: Resolvable<Nullable<string>>;
  selfieImage: Resolvable<Nullable<string>>;
  gender: Resolvable<Nullable<string>>;
  accountType: Resolvable<LinkableAccountType>;
};

export type LinkableAccountType = {
  linkLimit: Resolvable<number>;
};

export type Country = {
  id: Resolvable<string | number>;
  numCode: Resolvable<Nullable<number>>;
  alpha2Code: Resolvable<Nullable<string>>;
  alpha3Code: Resolvable<Nullable<string>>;
  name: Resolvable<string>;
  nationality: Resolvable<string>;
  iso2: Resolvable<Nullable<string>>;
};

export type Province = {
  id: Resolvable<string | number>;
  provDesc: Resolvable<string>;
  provCode: Resolvable<string>;
};

export type City = {
  id: Resolvable<string | number>;
  citymunDesc: Resolvable<string>;
  citymunCode: Resolvable<string>;
};

export type GetCitiesInput = {
  provCode: string;
};

export type MoneySource = {
  id: Resolvable<string | number>;
  description: Resolvable<string>;
};

export type IdentificationCard = {
  id: Resolvable<string | number>;
  isBackRequired: Resolvable<number>;
  name: Resolvable<string>;
};

export type PepQuestionnaireInput = {
  isPep?: string;
  pepPosition?: string;
  isFamilyPep?: string;
  familyPepPosition?: string;
  sourceOfIncomeId?: string;
  sourceOfIncome?: string;
  sourceOfWealthId?: string;
  sourceOfWealth?: string;
};

export type GetCheckBlockedAccountRecordInput = {
  firstName: string;
  middleName?: string;
  lastName: string;
  birthdate: string;
};

export type PostVerifyIfPepInput = {
  firstName: string;
  middleName?: string;
  lastName: string;
  birthDate: string;
  placeOfBirth?: string;
  gender?: string;
  nationality?: number;
};

export type PostKycRegisterInput = {
  userId?: string;
  mobileNumber: string;
  emailAddress?: string;
  firstName: string;
  middleName?: string;
  lastName: string;
  hasMiddleName?: boolean;
  gender?: string;
  birthdate: string;
  birthPlace?: string;
  selfieImage?: any;
  selfieImageWithID?: any;
  nationality?: string;
  line1?: string;
  line2?: string;
  postalCode?: string;
  cityId?: string;
  provinceId?: string;
  frontImage?: any;
  backImage?: any;
  identificationCardNumber?: string;
  identificationCardId?: string;
  sourceIncomeId?: string;
  otherSource?: string;
  occupation?: string;
  isPep?: boolean;
  pepRequest?: PepRequestInput;
};

export type PepRequestInput = {
  videocall?: VideoCallInput;
  questionnaire?: PepQuestionnaireInput;
};

export type VideoCallInput = {
  videoCallContactDetails?: string;
  callChannelId?: string;
  preferredVcsDayMin?: number;
  preferredVcsDayMax?: number;
  preferredVcsTimeMin?: string;
  preferredVcsTimeMax?: string;
};

export type Registration = {
  id: Resolvable<string | number>;
  status: Resolvable<number>;
};

/** All are optional, as the resolvers of a service are in several files. */
export type Resolvers = {
  getCheckAccount?: (args: { input: GetCheckAccountInput }, context: RequestContext) => Resolvable<Nullable<LinkableAccount>>;
  getLinkAccountOTP?: (args: { input: GetLinkAccountOTPInput }, context: RequestContext) => Resolvable<Message>;
  verifyLinkAccountOTP?: (args: { input: VerifyLinkAccountOTPInput }, context: RequestContext) => Resolvable<Message>;
  getCountries?: (args: {}, context: RequestContext) => Resolvable<Array<Country>>;
  getProvinces?: (args: {}, context: RequestContext) => Resolvable<Array<Province>>;
  getCities?: (args: { input: GetCitiesInput }, context: RequestContext) => Resolvable<Array<City>>;
  getIdentificationCards?: (args: {}, context: RequestContext) => Resolvable<Array<IdentificationCard>>;
  getSourceOfIncome?: (args: {}, context: RequestContext) => Resolvable<Array<MoneySource>>;
  getSourceOfWealth?: (args: {}, context: RequestContext) => Resolvable<Array<MoneySource>>;
  getCheckBlockedAccountRecord?: (args: { input: GetCheckBlockedAccountRecordInput }, context: RequestContext) => Resolvable<boolean>;
  postVerifyIfPep?: (args: { input: PostVerifyIfPepInput }, context: RequestContext) => Resolvable<boolean>;
  postKycRegister?: (args: { input: PostKycRegisterInput }, context: RequestContext) => Resolvable<Registration>;
};
