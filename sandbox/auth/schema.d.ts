// Generated from the schema of this service by "npm run schemas".
import type { Nullable, RequestContext, Resolvable } from '../service.ts';

export type Message = {
  message: Resolvable<string>;
};

export type UserSession = {
  user: Resolvable<SessionUser>;
  accessToken: Resolvable<string>;
  serviceAccess: Resolvable<Nullable<Array<ServiceAccess>>>;
};

export type SessionUser = {
  id: Resolvable<string | number>;
  userId: Resolvable<Nullable<string | number>>;
  username: Resolvable<string>;
  status: Resolvable<number>;
  zarvikfoodUserId: Resolvable<Nullable<string | number>>;
  zarvikWalletAccountId: Resolvable<Nullable<string | number>>;
  hasEarlyAccess: Resolvable<Nullable<boolean>>;
  hasDriverAccount: Resolvable<Nullable<boolean>>;
  person: Resolvable<SessionPerson>;
  consumer: Resolvable<Nullable<SessionConsumer>>;
  driver: Resolvable<Nullable<SessionDriver>>;
  wallet: Resolvable<Nullable<CreditWallet>>;
};

export type SessionPerson = {
  id: Resolvable<string | number>;
  firstName: Resolvable<Nullable<string>>;
  middleName: Resolvable<Nullable<string>>;
  lastName: Resolvable<Nullable<string>>;
  emailAddress: Resolvable<Nullable<string>>;
  birthdate: Resolvable<Nullable<string>>;
  gender: Resolvable<Nullable<string>>;
  avatar: Resolvable<Nullable<string>>;
  avatarThumbnail: Resolvable<Nullable<string>>;
  status: Resolvable<Nullable<number>>;
  mobileNumber: Resolvable<Nullable<string>>;
  address: Resolvable<Nullable<PersonAddress>>;
};

export type PersonAddress = {
  line1: Resolvable<Nullable<string>>;
  line2: Resolvable<Nullable<string>>;
  barangay: Resolvable<Nullable<string>>;
  city: Resolvable<Nullable<string>>;
  provice: Resolvable<Nullable<string>>;
  country: Resolvable<Nullable<string>>;
  postal: Resolvable<Nullable<string>>;
};

export type SessionConsumer = {
  id: Resolvable<string | number>;
  rating: Resolvable<Nullable<number>>;
  referralCode: Resolvable<Nullable<string>>;
  goReferralDriverUserId: Resolvable<Nullable<string | number>>;
  goReferralDriverCode: Resolvable<Nullable<string>>;
  referralName: Resolvable<Nullable<string>>;
  franchiseeCode: Resolvable<Nullable<string>>;
  franchiseeFirstName: Resolvable<Nullable<string>>;
  franchiseeLastName: Resolvable<Nullable<string>>;
  franchiseeAccountType: Resolvable<Nullable<string>>;
  status: Resolvable<Nullable<number>>;
};

export type SessionDriver = {
  id: Resolvable<string | number>;
  licenseNumber: Resolvable<Nullable<string>>;
  isOnline: Resolvable<Nullable<boolean>>;
  status: Resolvable<Nullable<number>>;
  driverIdLink: Resolvable<Nullable<string>>;
  operatorPerson: Resolvable<Nullable<OperatorPerson>>;
};

export type OperatorPerson = {
  firstName: Resolvable<Nullable<string>>;
  lastName: Resolvable<Nullable<string>>;
  mobileNumber: Resolvable<Nullable<string>>;
  emailAddress: Resolvable<Nullable<string>>;
};

export type CreditWallet = {
  id: Resolvable<string | number>;
};

export type ServiceAccess = {
  identifier: Resolvable<string>;
  displayName: Resolvable<Nullable<string>>;
  visible: Resolvable<Nullable<boolean>>;
  isEnabled: Resolvable<Nullable<boolean>>;
  isMaintenance: Resolvable<Nullable<boolean>>;
  isNew: Resolvable<Nullable<boolean>>;
  key: Resolvable<string>;
  label: Resolvable<string>;
  initial: Resolvable<Nullable<boolean>>;
  newTag: Resolvable<Nullable<boolean>>;
  maintenance: Resolvable<Nullable<boolean>>;
  androidHide: Resolvable<Nullable<string>>;
  iosHide: Resolvable<Nullable<string>>;
  order: Resolvable<Nullable<number>>;
  status: Resolvable<Nullable<number>>;
};

export type AppService = {
  service: Resolvable<string>;
  displayName: Resolvable<Nullable<string>>;
  identifier: Resolvable<string>;
  isEnabled: Resolvable<Nullable<boolean>>;
  isEarlyAccess: Resolvable<Nullable<boolean>>;
  isMaintenance: Resolvable<Nullable<boolean>>;
};

export type GlobalSetting = {
  settingKey: Resolvable<string>;
  keyValue: Resolvable<string>;
};

export type AppVersionStatus = {
  isCurrent: Resolvable<boolean>;
  enabled: Resolvable<boolean>;
};

export type ForgotPasswordAnswer = {
  message: Resolvable<string>;
  payload: Resolvable<Nullable<any>>;
};

export type GetUserSessionInput = {
  userId: string;
};

export type GetAppVersionStatusFilter = {
  appFlavor: string;
  version: string;
  platform: string;
};

export type LoginRegisterInput = {
  mobile: string;
  appFlavor: string;
};

export type VerifyRegistrationInput = {
  mobile: string;
  verificationCode: string;
  appFlavor: string;
  deviceId: string;
  deviceType: string;
  referralCode?: string;
};

export type VerifyLoginInput = {
  mobile: string;
  password: string;
  appFlavor: string;
  deviceId: string;
  deviceType: string;
};

export type ForgotPasswordInput = {
  mobile: string;
  appFlavor: string;
  accountType: number;
};

export type ForgotPasswordVerificationInput = {
  accountType: number;
  mobile: string;
  verificationCode: string;
};

export type ForgotPasswordResetInput = {
  accountType: number;
  mobile: string;
  verificationCode: string;
  password: string;
};

/** All are optional, as the resolvers of a service are in several files. */
export type Resolvers = {
  getUserSession?: (args: { input: GetUserSessionInput }, context: RequestContext) => Resolvable<UserSession>;
  getAppServices?: (args: {}, context: RequestContext) => Resolvable<Array<AppService>>;
  getGlobalSettings?: (args: {}, context: RequestContext) => Resolvable<Array<GlobalSetting>>;
  getAppVersionStatus?: (args: { filter: GetAppVersionStatusFilter }, context: RequestContext) => Resolvable<AppVersionStatus>;
  loginRegister?: (args: { input: LoginRegisterInput }, context: RequestContext) => Resolvable<string>;
  verifyRegistration?: (args: { input: VerifyRegistrationInput }, context: RequestContext) => Resolvable<UserSession>;
  verifyLogin?: (args: { input: VerifyLoginInput }, context: RequestContext) => Resolvable<UserSession>;
  forgotPassword?: (args: { input: ForgotPasswordInput }, context: RequestContext) => Resolvable<ForgotPasswordAnswer>;
  forgotPasswordVerification?: (args: { input: ForgotPasswordVerificationInput }, context: RequestContext) => Resolvable<string>;
  forgotPasswordReset?: (args: { input: ForgotPasswordResetInput }, context: RequestContext) => Resolvable<string>;
  endUserSession?: (args: {}, context: RequestContext) => Resolvable<Message>;
};
