// Generated from the schema of this service by "npm run schemas".
import type { Nullable, RequestContext, Resolvable } from '../service.ts';

/**
 * Shared by many resolvers as their whole answer, among them postDelivery, postZarvikWallet and
 * checkVerificationCode, so a field added here is required of every one of them. It carries no id
 * or record: a caller of postDelivery learns only the text and has to query for the new delivery.
 */
export type Message = {
  message: Resolvable<string>;
};

/**
 * getBookingDriver may answer null, but driver inside this wrapper may not be null. A missing
 * driver is therefore expressed by a null result, not by a wrapper around null.
 */
export type BookingDriverResult = {
  driver: Resolvable<BookingDriver>;
};

export type BookingDriver = {
  licenseNumber: Resolvable<Nullable<string>>;
  /**
   * Null is kept apart from 0 for both averages, so test for null before formatting or comparing;
   * a truthiness test would treat an average of 0 as no value.
   */
  goAverageRating: Resolvable<Nullable<number>>;
  overallAverageRating: Resolvable<Nullable<number>>;
  user: Resolvable<BookingDriverUser>;
};

export type BookingDriverUser = {
  username: Resolvable<string>;
  person: Resolvable<BookingDriverPerson>;
};

/**
 * Differs from Person by mobileNumber and covidVaccinationStatus. Both keys are required, so a
 * Person cannot be returned here without adding them, even if their values are null.
 */
export type BookingDriverPerson = {
  firstName: Resolvable<Nullable<string>>;
  middleName: Resolvable<Nullable<string>>;
  lastName: Resolvable<Nullable<string>>;
  mobileNumber: Resolvable<Nullable<string>>;
  avatar: Resolvable<Nullable<string>>;
  avatarThumbnail: Resolvable<Nullable<string>>;
  /**
   * Null can occur at two levels: the whole status may be null, or it may be present with a null
   * description. Readers need to handle both.
   */
  covidVaccinationStatus: Resolvable<Nullable<BookingDriverVaccination>>;
};

export type BookingDriverVaccination = {
  description: Resolvable<Nullable<string>>;
};

export type GetBookingDriverInput = {
  /**
   * A number here, as are forZarDriverUserId, zarvikUserId and zarvikfoodUserId, while most other
   * ids in the inputs are strings. Passing "42" instead of 42 does not type-check.
   */
  driverUserId: number;
};

export type PostGoDriverRatingInput = {
  /**
   * The type sets no range: 0, 3.5 and 6 all compile, so any limits on a rating have to be applied
   * at run time.
   */
  rating: number;
  feedback?: string;
  feedbackIcon?: string;
  bookingId: string;
  forZarDriverUserId: number;
};

export type ProfilePicture = {
  avatar: Resolvable<string>;
};

export type ChangePasswordAnswer = {
  message: Resolvable<string>;
  accessToken: Resolvable<string>;
};

/**
 * consumer itself is never null, yet each field inside it may be. A verification without referral
 * data still has to supply the object with its keys.
 */
export type FranchiseeVerification = {
  message: Resolvable<string>;
  consumer: Resolvable<ReferredConsumer>;
};

export type ReferredConsumer = {
  referralName: Resolvable<Nullable<string>>;
  referralCode: Resolvable<Nullable<string>>;
  franchiseeCode: Resolvable<Nullable<string>>;
  franchiseeFirstName: Resolvable<Nullable<string>>;
  franchiseeLastName: Resolvable<Nullable<string>>;
  franchiseeAccountType: Resolvable<Nullable<string>>;
};

export type UserAccount = {
  /**
   * Ids in the answers may be a string or a number, while most inputs take ids as strings. Convert
   * before sending one back or comparing: 42 === "42" is false, String(42) === "42" is true.
   */
  id: Resolvable<string | number>;
  username: Resolvable<string>;
  person: Resolvable<Person>;
};

export type Person = {
  firstName: Resolvable<Nullable<string>>;
  middleName: Resolvable<Nullable<string>>;
  lastName: Resolvable<Nullable<string>>;
  avatar: Resolvable<Nullable<string>>;
  avatarThumbnail: Resolvable<Nullable<string>>;
};

export type patchPersonPostRegistrationInput = {
  zarUserId: string;
  firstName: string;
  lastName: string;
  emailAddress: string;
  referralCode?: string;
  password?: string;
};

export type patchPersonProfilePictureInput = {
  zarUserId: string;
  /**
   * any switches off type checking for the upload, so a wrong property or call on it shows up only
   * at run time. The same holds for file in PatchDeliveryIncrementStatusInput.
   */
  file: any;
};

export type PatchUserChangePasswordInput = {
  userId: string;
  currentPassword: string;
  newPassword: string;
};

export type PostFranchiseeVerificationInput = {
  username: string;
  password: string;
};

export type ConsumerSetReferralCodeInput = {
  referralCode: string;
};

export type PatchZarvikFoodUserIdInput = {
  zarvikUserId: number;
  zarvikfoodUserId: number;
};

export type FoodLinkAnswer = {
  status: Resolvable<string>;
  message: Resolvable<string>;
};

export type PatchGoReferralUserIdInput = {
  goReferralDriverUserId: string;
};

/**
 * Fields marked with ? may be left out altogether, while the others must be present as keys. A
 * resolver can return a row with just id, title, body and createdAt.
 */
export type Notification = {
  id: Resolvable<string | number>;
  title: Resolvable<string>;
  body: Resolvable<string>;
  classification?: Resolvable<Nullable<string>>;
  type?: Resolvable<Nullable<string>>;
  /**
   * Typed as text, not as an object, so structured data has to be serialized before it is put here
   * and parsed by whoever reads it.
   */
  payload?: Resolvable<Nullable<string>>;
  status?: Resolvable<Nullable<number>>;
  createdAt: Resolvable<string>;
  zarUserId?: Resolvable<Nullable<string | number>>;
  zarDeliveryId?: Resolvable<Nullable<string | number>>;
  /**
   * Optional independently of zarDeliveryId: having the id does not prove that the nested delivery
   * was filled in. Readers must cope with absent, null and a full Delivery.
   */
  delivery?: Resolvable<Nullable<Delivery>>;
};

/**
 * Unlike in Notification, the nullable fields here have no ?, so their keys are required.
 * Returning header as null compiles, leaving header out does not.
 */
export type Announcement = {
  id: Resolvable<string | number>;
  header: Resolvable<Nullable<string>>;
  title: Resolvable<string>;
  body: Resolvable<string>;
  thumbnail: Resolvable<Nullable<string>>;
  image: Resolvable<Nullable<string>>;
  zarAnnouncementServiceId: Resolvable<Nullable<string | number>>;
  announcementService: Resolvable<Nullable<AnnouncementService>>;
  createdAt: Resolvable<string>;
};

export type AnnouncementService = {
  serviceName: Resolvable<string>;
  key: Resolvable<string>;
  status: Resolvable<Nullable<number>>;
  createdAt: Resolvable<Nullable<string>>;
};

export type Advertisement = {
  id: Resolvable<string | number>;
  title: Resolvable<string>;
  description: Resolvable<string>;
  squareImage: Resolvable<string>;
  rectangleImage: Resolvable<string>;
  startDuration: Resolvable<Nullable<string>>;
  endDuration: Resolvable<Nullable<string>>;
  isHighlighted: Resolvable<boolean>;
  isPaid: Resolvable<Nullable<boolean>>;
};

export type WelcomeBanner = {
  title: Resolvable<string>;
  message: Resolvable<string>;
  image: Resolvable<string>;
  created: Resolvable<string>;
};

export type WelcomeMessage = {
  title: Resolvable<string>;
  body: Resolvable<string>;
  image: Resolvable<string>;
  createdAt: Resolvable<string>;
};

export type SuperAppPromo = {
  id: Resolvable<string | number>;
  name: Resolvable<string>;
  banner: Resolvable<Nullable<string>>;
  title: Resolvable<string>;
  header: Resolvable<Nullable<string>>;
  body: Resolvable<Nullable<string>>;
  footer: Resolvable<Nullable<string>>;
  startAt: Resolvable<Nullable<string>>;
  endAt: Resolvable<Nullable<string>>;
  status: Resolvable<Nullable<number>>;
};

export type GetNotificationsInput = {
  userId: string;
};

export type GetNotificationsByClassification = {
  userId: string;
  classification: string;
};

export type GetAnnouncementsFilter = {
  /**
   * Optional here but required in GetWelcomeBannerFilter, so a getAnnouncements resolver has to
   * handle undefined as well as a given flavor.
   */
  appFlavor?: string;
};

export type GetWelcomeBannerFilter = {
  appFlavor: string;
};

/**
 * The required pair is latitude and longitude; lat and lng are optional extras that a reader
 * cannot count on. Location and Notification are also browser globals, so with the DOM typings
 * loaded, a forgotten import can silently pick up the wrong type.
 */
export type Location = {
  latitude: Resolvable<number>;
  longitude: Resolvable<number>;
  lat?: Resolvable<Nullable<number>>;
  lng?: Resolvable<Nullable<number>>;
};

/**
 * Uses only lat and lng, so it does not satisfy Location and has to be mapped: { lat: 14.5, lng:
 * 121 } becomes { latitude: 14.5, longitude: 121 }. NearbyPlace and MapboxGeometry use this form.
 */
export type VendorLocation = {
  lat: Resolvable<number>;
  lng: Resolvable<number>;
};

export type AddressBreakdown = {
  city: Resolvable<Nullable<string>>;
  province: Resolvable<Nullable<string>>;
  region: Resolvable<Nullable<string>>;
  country: Resolvable<Nullable<string>>;
  postal: Resolvable<Nullable<string>>;
};

export type PlacePredictions = {
  payload: Resolvable<Nullable<any>>;
  /**
   * The list itself is not nullable, so a search without matches is an empty array. Only payload
   * beside it may be null.
   */
  predictions: Resolvable<Array<PlacePrediction>>;
};

/**
 * Holds no coordinates. The caller passes placeId to getGooglePlaceDetails to get them, as a
 * string even if it arrived here as a number.
 */
export type PlacePrediction = {
  formattedAddress: Resolvable<string>;
  placeId: Resolvable<string | number>;
};

/**
 * Has no formattedAddress, since the caller already holds one from the prediction whose placeId
 * was looked up. GeocodedPlace is the reverse: the caller starts from coordinates, so it returns
 * the address and no location.
 */
export type PlaceDetails = {
  location: Resolvable<Location>;
  addressBreakdown: Resolvable<AddressBreakdown>;
  /**
   * DeliveryStopInput has no field for a breakdown, only the optional addressBreakdownHash.
   * Clients that want to refer to this breakdown when posting a delivery must therefore keep the
   * hash.
   */
  addressBreakdownHash: Resolvable<string>;
};

export type GeocodedPlace = {
  formattedAddress: Resolvable<string>;
  addressBreakdown: Resolvable<AddressBreakdown>;
  addressBreakdownHash: Resolvable<string>;
};

export type NearbyPlace = {
  name: Resolvable<string>;
  formattedAddress: Resolvable<string>;
  placeId: Resolvable<string | number>;
  location: Resolvable<VendorLocation>;
  types: Resolvable<Array<string>>;
};

export type MapboxAutocomplete = {
  payload: Resolvable<Nullable<MapboxPayload>>;
  suggestions: Resolvable<Array<MapboxSuggestion>>;
};

export type MapboxPayload = {
  success: Resolvable<boolean>;
};

/**
 * Carries its coordinates with it, unlike PlacePrediction, so there is no placeId and no second
 * lookup to make.
 */
export type MapboxSuggestion = {
  formattedAddress: Resolvable<string>;
  geometry: Resolvable<MapboxGeometry>;
};

export type MapboxGeometry = {
  location: Resolvable<VendorLocation>;
};

export type SavedLocation = {
  id: Resolvable<string | number>;
  name: Resolvable<string>;
  latitude: Resolvable<number>;
  longitude: Resolvable<number>;
  formattedAddress: Resolvable<string>;
  createdAt: Resolvable<Nullable<string>>;
  updatedAt: Resolvable<Nullable<string>>;
  zarConsumerId: Resolvable<Nullable<string | number>>;
};

export type LocationInput = {
  latitude: number;
  longitude: number;
};

export type GetGooglePlaceDetailsInput = {
  placeId: string;
  /**
   * Required here although optional for autocomplete. A Google Places session joins the
   * autocomplete queries to the details call that ends it, so the same token belongs in both; a
   * client that sent none while searching still needs one here.
   */
  sessionToken: string;
};

export type GetGoogleGeocodeReverseInput = {
  coordinates: LocationInput;
};

export type GetGooglePlaceAutocompleteInput = {
  searchString: string;
  sessionToken?: string;
};

export type GetGooglePlaceSearchNearbyInput = {
  coordinates: LocationInput;
  type: string;
};

export type GetMapboxAutocompleteInput = {
  searchString: string;
};

export type GetSavedLocationsFilter = {
  zarConsumerId: string;
};

/**
 * Coordinates are flat fields here, not nested under coordinates as in the geocoding and nearby
 * inputs, so a LocationInput has to be spread into this object.
 */
export type PostSavedLocationInput = {
  zarConsumerId: string;
  name: string;
  latitude: number;
  longitude: number;
  formattedAddress: string;
};

export type DeleteSavedLocationInput = {
  id: string;
};

export type Delivery = {
  /**
   * id and deliveryId are two separate required keys, and swapping them compiles because both have
   * the same type. Most delivery inputs ask for deliveryId, while DeliveryIdInput asks for id.
   */
  id: Resolvable<string | number>;
  deliveryId: Resolvable<string | number>;
  zarConsumerId: Resolvable<string | number>;
  zarDriverId?: Resolvable<Nullable<string | number>>;
  distance: Resolvable<number>;
  duration: Resolvable<number>;
  price: Resolvable<number>;
  expressFee: Resolvable<number>;
  comRate: Resolvable<number>;
  cashOnDelivery: Resolvable<number>;
  cashOnDeliveryFee: Resolvable<number>;
  partnerBranchOrderFee: Resolvable<number>;
  collectPaymentFrom: Resolvable<string>;
  discount: Resolvable<number>;
  /**
   * The three discount flags are numbers, not booleans like isHighlighted or isPaid. Comparing one
   * with true never matches: 1 === true is false.
   */
  isDiscountPayable?: Resolvable<Nullable<number>>;
  isDiscountProcessed?: Resolvable<Nullable<number>>;
  isDiscountExported?: Resolvable<Nullable<number>>;
  cargo?: Resolvable<Nullable<string>>;
  notes?: Resolvable<Nullable<string>>;
  description?: Resolvable<Nullable<string>>;
  status: Resolvable<number>;
  createdAt: Resolvable<string>;
  shareLink?: Resolvable<Nullable<string>>;
  senderStop: Resolvable<DeliveryStop>;
  /**
   * A single stop, whereas PostDeliveryInput.recipientStop is an array under the same name. A post
   * with three recipients cannot be mirrored in one Delivery, so do not copy the field across as
   * it is.
   */
  recipientStop: Resolvable<DeliveryStop>;
  logs: Resolvable<Array<DeliveryLog>>;
  driver?: Resolvable<Nullable<DeliveryDriver>>;
  driverRating?: Resolvable<Nullable<Rating>>;
  consumerRating?: Resolvable<Nullable<Rating>>;
  partnerBranch?: Resolvable<Nullable<PartnerBranch>>;
  vehicleType?: Resolvable<Nullable<VehicleType>>;
  /**
   * Optional and nullable, while price, discount and expressFee also exist directly on the
   * delivery. Code that needs only those can read them without checking for pricing.
   */
  pricing?: Resolvable<Nullable<DeliveryPricing>>;
  insuranceReferenceNumber?: Resolvable<Nullable<string>>;
  insuranceOrderValue?: Resolvable<Nullable<number>>;
};

export type DeliveryStop = {
  name: Resolvable<string>;
  mobile: Resolvable<string>;
  landmark?: Resolvable<Nullable<string>>;
  formattedAddress: Resolvable<string>;
  latitude: Resolvable<number>;
  longitude: Resolvable<number>;
  /**
   * A number when read but a string in DeliveryStopInput, so a stop copied from an existing
   * delivery into a new order needs a conversion, for example 1 to "1".
   */
  orderType: Resolvable<number>;
  scheduledFrom?: Resolvable<Nullable<string>>;
  scheduledTo?: Resolvable<Nullable<string>>;
  addressBreakdown?: Resolvable<Nullable<AddressBreakdown>>;
};

export type DeliveryLog = {
  status: Resolvable<number>;
  image: Resolvable<Nullable<string>>;
  createdAt: Resolvable<string>;
};

export type DeliveryDriver = {
  id: Resolvable<string | number>;
  user: Resolvable<DeliveryDriverUser>;
};

export type DeliveryDriverUser = {
  username: Resolvable<string>;
  person: Resolvable<Person>;
};

export type Rating = {
  rating: Resolvable<number>;
  feedback: Resolvable<Nullable<string>>;
  createdAt: Resolvable<string>;
};

/**
 * Not interchangeable with QuotedPricing: the total is called amount here and price there, and
 * only the quote carries distance and duration.
 */
export type DeliveryPricing = {
  amount: Resolvable<number>;
  discount: Resolvable<number>;
  flatRate: Resolvable<number>;
  mileageFee: Resolvable<number>;
  expressFee: Resolvable<number>;
  cashOnDeliveryFee: Resolvable<number>;
  partnerBranchOrderFee: Resolvable<number>;
  insuranceFee: Resolvable<number>;
};

/**
 * One row of getDeliveriesCountByStatus; for example, three deliveries in status 2 give { status:
 * 2, count: 3 }. Find a row by its status and not by its index, as the type promises no order and
 * no row for every status.
 */
export type DeliveryCount = {
  status: Resolvable<number>;
  count: Resolvable<number>;
};

/**
 * Payload of both onDeliveryStatusChange and onDeliveryAccepted, so changing it affects the two
 * together. DeliveryDispatch has the delivery but no message.
 */
export type DeliveryFeed = {
  message: Resolvable<string>;
  delivery: Resolvable<Delivery>;
};

export type DeliveryDispatch = {
  delivery: Resolvable<Delivery>;
};

export type DeliveryPriceAndDirections = {
  /**
   * PostDeliveryInput requires a hash and has no field for price, vehicle type or promo code.
   * Those choices are made when the quote is requested, and the hash is what can tie the order to
   * them.
   */
  hash: Resolvable<string>;
  pricing: Resolvable<QuotedPricing>;
  /**
   * Null is allowed although pricing is not, so a quote can arrive without a route. Check this
   * before reading bounds or legs.
   */
  directions: Resolvable<Nullable<Directions>>;
};

export type QuotedPricing = {
  price: Resolvable<number>;
  discount: Resolvable<number>;
  expressFee: Resolvable<number>;
  distance: Resolvable<number>;
  duration: Resolvable<number>;
  insuranceFee: Resolvable<number>;
};

export type Directions = {
  bounds: Resolvable<Bounds>;
  legs: Resolvable<Array<DirectionsLeg>>;
};

export type Bounds = {
  northeast: Resolvable<Location>;
  southwest: Resolvable<Location>;
};

export type DirectionsLeg = {
  startAddress: Resolvable<string>;
  endAddress: Resolvable<string>;
  startLocation: Resolvable<Location>;
  endLocation: Resolvable<Location>;
  /**
   * A list of points and not an encoded polyline string, so clients can draw it as it stands,
   * reading latitude and longitude from each Location.
   */
  polyline: Resolvable<Array<Location>>;
};

export type RecentRecipient = {
  name: Resolvable<string>;
  mobile: Resolvable<string>;
  landmark?: Resolvable<Nullable<string>>;
  hashedPlace: Resolvable<HashedPlace>;
};

/**
 * Keeps a place together with its hash, so that a client can choose a recent recipient and hold
 * both the readable address and the handle for it.
 */
export type HashedPlace = {
  hash: Resolvable<string>;
  place: Resolvable<Place>;
};

export type Place = {
  location: Resolvable<Location>;
  formattedAddress: Resolvable<string>;
  addressBreakdown: Resolvable<AddressBreakdown>;
};

/**
 * First step of a payment: postDeliveryRequestTakeMoney takes an amount and returns this. The id
 * then goes to postDeliveryVerifyRequestTakeMoney with tpin and otp, and PostDeliveryInput has
 * fields for both id and validator. Those inputs take the id as a string, so convert a numeric
 * one.
 */
export type RequestTakeMoneyAnswer = {
  message: Resolvable<string>;
  requestTakeMoneyId: Resolvable<string | number>;
  validator: Resolvable<string>;
};

export type CancellationCategory = {
  id: Resolvable<string | number>;
  name: Resolvable<string>;
};

export type VehicleType = {
  id: Resolvable<string | number>;
  type: Resolvable<string>;
  name: Resolvable<string>;
  phrase: Resolvable<string>;
  /**
   * flatRate, perKm and threshold are plain numbers with no currency or unit attached, as are the
   * cargo limits below. Keep units consistent with the source of the data, because the compiler
   * cannot notice a mix-up.
   */
  flatRate: Resolvable<number>;
  perKm: Resolvable<number>;
  threshold: Resolvable<number>;
  imageClass: Resolvable<string>;
  cargoWeightCapacity: Resolvable<number>;
  cargoMaxLength: Resolvable<number>;
  cargoMaxHeight: Resolvable<number>;
  cargoMaxWidth: Resolvable<number>;
  status: Resolvable<Nullable<number>>;
};

/**
 * Has no id, so type is the value by which a cargo type is told apart from the others.
 */
export type CargoType = {
  type: Resolvable<string>;
  icon: Resolvable<Nullable<string>>;
};

export type DriverLocation = {
  latitude: Resolvable<number>;
  longitude: Resolvable<number>;
  lastUpdate: Resolvable<string>;
};

/**
 * Entry point of a chain of lookups: the partner's id gives its branches, a branch id gives its
 * orders, and an order id with a tenant id from its cargo can be sent with a price request.
 */
export type Partner = {
  id: Resolvable<string | number>;
  partnerName: Resolvable<string>;
  partnerCode: Resolvable<Nullable<string>>;
  partnerImage: Resolvable<string>;
  status: Resolvable<Nullable<number>>;
};

export type PartnerBranch = {
  id: Resolvable<string | number>;
  branchName: Resolvable<string>;
  branchLogo: Resolvable<Nullable<string>>;
  branchCode: Resolvable<Nullable<string>>;
  formattedAddress: Resolvable<string>;
  latitude: Resolvable<number>;
  longitude: Resolvable<number>;
};

export type PartnerBranchOrder = {
  id: Resolvable<string | number>;
  price: Resolvable<number>;
  cargo: Resolvable<PartnerBranchCargo>;
};

export type PartnerBranchCargo = {
  type: Resolvable<string>;
  tenants: Resolvable<Array<Tenant>>;
};

export type Tenant = {
  id: Resolvable<string | number>;
  name: Resolvable<string>;
};

/**
 * Shared by getDeliveries and getDeliveriesCountByStatus, so a field added here reaches both.
 * Every field is optional, so an empty object is a valid filter and a resolver has to decide what
 * it selects.
 */
export type deliveryFilter = {
  zarConsumerId?: string;
  zarDriverId?: string;
  /**
   * Test for undefined and not for truthiness, since 0 is a valid number and would be skipped.
   * status and statusIn can also be set together, and an empty statusIn is not the same as an
   * absent one.
   */
  status?: number;
  statusIn?: Array<number>;
};

export type GetDeliveryByDeliveryIdFilter = {
  deliveryId: string;
};

export type GetDeliveryPriceAndDirectionsInput = {
  /**
   * Optional, so a first request can be made without any earlier quote, while insuranceHash is a
   * separate value that must not be put in its place.
   */
  quotationHash?: string;
  consumerId: string;
  vehicleTypeId?: string;
  promoCode?: string;
  isExpress?: boolean;
  isCashOnDelivery?: boolean;
  insuranceHash?: string;
  paymentMethod?: string;
  partnerBranchOrderId?: string;
  partnerBranchTenantId?: string;
  origin: LocationInput;
  /**
   * Several destinations may be sent, yet the answer holds one QuotedPricing with a single price,
   * distance and duration for the whole request.
   */
  destinations: Array<LocationInput>;
};

export type PostDeliveryInput = {
  hash: string;
  consumerId: string;
  collectPaymentFrom: string;
  cashOnDelivery?: number;
  cargo?: string;
  notes?: string;
  description?: string;
  senderStop: DeliveryStopInput;
  recipientStop: Array<DeliveryStopInput>;
  paymentMethod: string;
  referralCode?: string;
  /**
   * This field, validator, tpin and otp are each optional on their own, so the type also accepts a
   * partial set, such as an id without an otp. Which of them a paymentMethod needs is not
   * expressed here.
   */
  requestTakeMoneyId?: string;
  validator?: string;
  tpin?: string;
  otp?: string;
};

export type DeliveryStopInput = {
  latitude: number;
  longitude: number;
  formattedAddress: string;
  name: string;
  mobile: string;
  landmark?: string;
  orderType: string;
  scheduledFrom?: string;
  scheduledTo?: string;
  /**
   * Takes the hash returned with PlaceDetails or GeocodedPlace. As it is optional, a stop can be
   * posted without a breakdown, which matches addressBreakdown being optional on DeliveryStop.
   */
  addressBreakdownHash?: string;
  latitudeDelta?: number;
  longitudeDelta?: number;
};

export type PostDeliveryRequestTakeMoneyInput = {
  amount: number;
};

export type PostDeliveryVerifyRequestTakeMoneyInput = {
  requestTakeMoneyId: string;
  tpin: string;
  otp: string;
};

export type PatchDeliveryAcceptedInput = {
  deliveryId: string;
  driverId: string;
  userId?: string;
};

/**
 * Has the same shape as the driver-cancel and delete inputs. TypeScript compares shapes and not
 * names, so passing one where another is meant compiles; the choice of resolver is what separates
 * the operations.
 */
export type PatchDeliveryCustomerCancelInput = {
  deliveryId: string;
};

export type PatchDeliveryDriverCancelInput = {
  deliveryId: string;
};

export type PatchDeliveryDeleteInput = {
  deliveryId: string;
};

/**
 * Names no target status, so the new one has to be derived from the delivery's current status.
 * From the input alone, a repeated call cannot be told from a request for the next step.
 */
export type PatchDeliveryIncrementStatusInput = {
  deliveryId: string;
  userId?: string;
  file?: any;
};

export type PatchDeliveryOnTheWayToSenderInput = {
  delivery: DeliveryIdInput;
};

export type DeliveryIdInput = {
  /**
   * Optional, so { delivery: {} } type-checks and code must deal with undefined before a lookup.
   * This affects patchDeliveryOnTheWayToSender as well as both inputs for delivery events.
   */
  id?: string;
};

export type OnDeliveryStatusChangeInput = {
  delivery: DeliveryIdInput;
};

export type OnDeliveryAcceptedInput = {
  delivery: DeliveryIdInput;
};

export type PostDeliveryCancellationInput = {
  appFlavor: string;
  deliveryId: string;
  /**
   * Comes from getDeliveryCancellationCategories, which is filtered by the same appFlavor.
   * Category ids may be numbers there and must be strings here.
   */
  deliveryCancellationCategoryId?: string;
  description?: string;
};

export type GetDeliveryCancellationCategoriesFilter = {
  appFlavor: string;
};

export type PostDriverDeliveryRatingInput = {
  rating: number;
  feedback?: string;
  deliveryId: string;
  driverId: string;
};

export type PostConsumerDeliveryRatingInput = {
  rating: number;
  feedback?: string;
  deliveryId: string;
  consumerId: string;
};

export type GetOrderPriceInput = {
  deliveryId?: string;
};

/**
 * Shared by patchDriverGoOnline and patchDriverGoOffline. It has no flag for the direction, which
 * is decided only by the resolver that is called.
 */
export type PatchDriverGoOnlineOfflineInput = {
  driverId: string;
};

export type GetDriverLocationFilter = {
  driverId: string;
};

export type PostDriverLocationLogInput = {
  /**
   * Named zarDriverId here, while GetDriverLocationFilter calls its field driverId; an object
   * built for one does not fit the other.
   */
  zarDriverId: string;
  latitude: number;
  longitude: number;
};

export type GetDeliveriesAvailableFilter = {
  latitude: number;
  longitude: number;
  orderDate?: string;
  senderName?: string;
  recipientName?: string;
  location?: string;
  /**
   * Both userId and driverId are required. They are separate values, as in
   * PatchDeliveryAcceptedInput, and since both are strings the compiler will not notice them being
   * exchanged.
   */
  userId: string;
  driverId: string;
};

export type GetPartnerBranchesInput = {
  partnerId: string;
};

export type GetPartnerBranchOrdersInput = {
  partnerBranchId: string;
};

export type UserZarvikWalletData = {
  enterpriseToken: Resolvable<Nullable<string>>;
  accountToken: Resolvable<Nullable<string>>;
  zarvikWalletAccountId: Resolvable<Nullable<string | number>>;
  kycStatus: Resolvable<Nullable<number>>;
  pepId: Resolvable<Nullable<string | number>>;
};

export type CreditWallet = {
  id: Resolvable<string | number>;
  balance: Resolvable<number>;
  status: Resolvable<number>;
  updated?: Resolvable<Nullable<string>>;
  /**
   * balance, toBeDeducted and available are three independent numbers to the compiler. A resolver
   * that changes one has to keep the others in step itself.
   */
  toBeDeducted: Resolvable<number>;
  available: Resolvable<number>;
};

export type CreditWalletLog = {
  id: Resolvable<string | number>;
  type: Resolvable<string>;
  balance: Resolvable<number>;
  transactionDate: Resolvable<string>;
  /**
   * Direction is shown by which of the two columns is filled, not by a sign. Both may be null
   * according to the type, so summing needs a fallback: null for incoming and 50 for outgoing
   * counts as 0 in and 50 out.
   */
  incoming: Resolvable<Nullable<number>>;
  outgoing: Resolvable<Nullable<number>>;
};

export type ZarvikWalletBalance = {
  /**
   * Read this before balance, which must be a number even when there is no wallet. A balance of 0
   * with hasWallet false differs from an empty wallet.
   */
  hasWallet: Resolvable<boolean>;
  balance: Resolvable<number>;
};

/**
 * The wrapper is always returned and only record may be null, so callers test record and not the
 * answer. ZarvikWalletAnswer works the same way, unlike getUserAccount, which returns null
 * directly.
 */
export type GCashAccountAnswer = {
  record: Resolvable<Nullable<GCashAccount>>;
};

export type GCashAccount = {
  id: Resolvable<string | number>;
  mobileNumber: Resolvable<string>;
  firstName: Resolvable<string>;
  middleName: Resolvable<Nullable<string>>;
  lastName: Resolvable<string>;
  streetAddress: Resolvable<string>;
  birthdate: Resolvable<string>;
  status: Resolvable<number>;
};

export type ZarvikWalletAnswer = {
  record: Resolvable<Nullable<ZarvikWallet>>;
};

export type ZarvikWallet = {
  id: Resolvable<string | number>;
  balance: Resolvable<number>;
  status: Resolvable<number>;
  zarUserId: Resolvable<string | number>;
  pendingEncashment: Resolvable<Nullable<number>>;
  isVerified: Resolvable<Nullable<boolean>>;
  pincode: Resolvable<Nullable<string>>;
  isHold: Resolvable<Nullable<boolean>>;
  pinCodeAttempts: Resolvable<Nullable<number>>;
  zarvikWalletKYC: Resolvable<Nullable<ZarvikWalletKYC>>;
};

/**
 * Only id and status are guaranteed to have values. A record can exist with its personal and
 * document fields still null, so its presence alone does not mean that the details are complete.
 */
export type ZarvikWalletKYC = {
  id: Resolvable<string | number>;
  fullname: Resolvable<Nullable<string>>;
  nationality: Resolvable<Nullable<string>>;
  address: Resolvable<Nullable<string>>;
  birthdate: Resolvable<Nullable<string>>;
  validIdType: Resolvable<Nullable<string>>;
  validIdNumber: Resolvable<Nullable<string>>;
  validIdCountry: Resolvable<Nullable<string>>;
  validIdPicture: Resolvable<Nullable<string>>;
  picture: Resolvable<Nullable<string>>;
  zarUserId: Resolvable<Nullable<string | number>>;
  status: Resolvable<number>;
  createdAt: Resolvable<Nullable<string>>;
  remarks: Resolvable<Nullable<string>>;
};

export type VerifyPinAnswer = {
  /**
   * A failed check can be reported as false in a normal answer, so callers must read this field;
   * the absence of an error does not mean the PIN matched.
   */
  result: Resolvable<boolean>;
  message: Resolvable<string>;
  attempts: Resolvable<Nullable<number>>;
};

export type QRCode = {
  id: Resolvable<string | number>;
  name: Resolvable<string>;
  image: Resolvable<Nullable<string>>;
  contactNo: Resolvable<Nullable<string>>;
};

export type WalletLimitsCheck = {
  result: Resolvable<boolean>;
};

/**
 * Logs are nested by day, so the length of the outer list counts days and not entries: days with 3
 * and 1 logs give 2 rows but 4 entries. Cash-in and cash-out logs are grouped in the same way.
 */
export type WalletLogDay = {
  logDate: Resolvable<string>;
  logs: Resolvable<Array<WalletLog>>;
};

export type WalletLog = {
  id: Resolvable<string | number>;
  referenceNumber: Resolvable<string>;
  amount: Resolvable<number>;
  type?: Resolvable<Nullable<string>>;
  createdAt: Resolvable<string>;
  sourceUserId?: Resolvable<Nullable<string | number>>;
  destinationUserId?: Resolvable<Nullable<string | number>>;
  status?: Resolvable<Nullable<number>>;
  logType?: Resolvable<Nullable<WalletLogType>>;
  /**
   * Both parties are optional and nullable, and so are the user ids above. Code that shows a
   * transfer needs a fallback for a missing source or destination.
   */
  sourceInfo?: Resolvable<Nullable<WalletParty>>;
  destinationInfo?: Resolvable<Nullable<WalletParty>>;
  delivery?: Resolvable<Nullable<WalletLogDelivery>>;
};

export type WalletLogType = {
  transferType: Resolvable<Nullable<string>>;
  sourceAccountType: Resolvable<Nullable<string>>;
  destinationAccountType: Resolvable<Nullable<string>>;
  label: Resolvable<Nullable<string>>;
  key: Resolvable<Nullable<string>>;
  sourcePhrase: Resolvable<Nullable<string>>;
  destinationPhrase: Resolvable<Nullable<string>>;
};

export type WalletParty = {
  username: Resolvable<Nullable<string>>;
  firstName: Resolvable<Nullable<string>>;
  middleName: Resolvable<Nullable<string>>;
  lastName: Resolvable<Nullable<string>>;
  internalAccount: Resolvable<Nullable<string>>;
};

export type WalletLogDelivery = {
  deliveryId: Resolvable<string | number>;
};

/**
 * Used for incoming and outgoing totals alike, and nothing in the result says which one it is. The
 * caller has to remember which resolver it called.
 */
export type WalletTotals = {
  daily: Resolvable<number>;
  monthly: Resolvable<number>;
  yearly: Resolvable<number>;
  walletbalance: Resolvable<number>;
  /**
   * Contains limits for both directions, so pick the set that matches the totals. Incoming daily
   * 800 against incomingValueDailyLimit 1000 leaves 200; yearly is matched by the Annual fields.
   */
  walletlimit: Resolvable<WalletLimit>;
};

/**
 * Each limit may be null, and JavaScript counts null as 0 in arithmetic, so null - 800 gives -800.
 * Handle null before working out what remains.
 */
export type WalletLimit = {
  id: Resolvable<string | number>;
  walletSize: Resolvable<Nullable<number>>;
  incomingValueDailyLimit: Resolvable<Nullable<number>>;
  incomingValueMonthlyLimit: Resolvable<Nullable<number>>;
  incomingValueAnnualLimit: Resolvable<Nullable<number>>;
  outgoingValueDailyLimit: Resolvable<Nullable<number>>;
  outgoingValueMonthlyLimit: Resolvable<Nullable<number>>;
  outgoingValueAnnualLimit: Resolvable<Nullable<number>>;
};

export type CashInMethod = {
  id: Resolvable<string | number>;
  sourceUserId: Resolvable<Nullable<string | number>>;
  destinationUserId: Resolvable<Nullable<string | number>>;
  name: Resolvable<string>;
  image: Resolvable<Nullable<string>>;
  cashInLimit: Resolvable<Nullable<number>>;
  cashOutLimit: Resolvable<Nullable<number>>;
  zarUserId: Resolvable<Nullable<string | number>>;
};

export type InternalAccount = {
  id: Resolvable<string | number>;
  name: Resolvable<string>;
  isProvider: Resolvable<Nullable<boolean>>;
  image: Resolvable<Nullable<string>>;
  zarUserId: Resolvable<Nullable<string | number>>;
  cashInLimit: Resolvable<Nullable<number>>;
  cashOutLimit: Resolvable<Nullable<number>>;
};

export type FundTransferAnswer = {
  message: Resolvable<string>;
  /**
   * May be null even when message is present, so a client cannot take the details of a transfer
   * from here without a check.
   */
  walletLog: Resolvable<Nullable<WalletLog>>;
};

export type WalletCashInAnswer = {
  signature: Resolvable<string>;
  merchantId: Resolvable<string | number>;
  /**
   * Called refNo here, but referenceNumber in PatchPayVornaReturnUrlInput and CashInLog, so the
   * value has to be renamed when it is passed on.
   */
  refNo: Resolvable<string>;
};

export type PayVornaReturnAnswer = {
  message: Resolvable<string>;
  cashinLog: Resolvable<Nullable<CashInLog>>;
};

export type CashInLogDay = {
  logDate: Resolvable<string>;
  logs: Resolvable<Array<CashInLog>>;
};

export type CashInLog = {
  id: Resolvable<string | number>;
  referenceNumber: Resolvable<string>;
  amount: Resolvable<number>;
  /**
   * Separate from referenceNumber, which is required; this one may be null and so cannot serve as
   * the key of a log.
   */
  payvornaReferenceNumber: Resolvable<Nullable<string>>;
  status: Resolvable<Nullable<number>>;
  createdAt: Resolvable<string>;
  zarUserId: Resolvable<Nullable<string | number>>;
  zarZarvikWalletLogId: Resolvable<Nullable<string | number>>;
  /**
   * A required list, so a log without any trail entries returns an empty array. Each entry has its
   * own status beside the one on the log.
   */
  trails: Resolvable<Array<CashInTrail>>;
};

export type CashInTrail = {
  id: Resolvable<string | number>;
  status: Resolvable<Nullable<number>>;
  payvornaPostback: Resolvable<Nullable<string>>;
  createdAt: Resolvable<string>;
};

export type EncashmentAnswer = {
  message: Resolvable<string>;
  cashoutLog: Resolvable<Nullable<CashOutLog>>;
};

export type CashOutLogDay = {
  logDate: Resolvable<string>;
  logs: Resolvable<Array<CashOutLog>>;
};

export type CashOutLog = {
  id: Resolvable<string | number>;
  referenceNumber: Resolvable<string>;
  zarDisbursementBatchId: Resolvable<Nullable<string | number>>;
  zarUserId: Resolvable<Nullable<string | number>>;
  totalAmount: Resolvable<number>;
  /**
   * The payout details are fields of the log itself, and there is no GCashAccount id to follow.
   * Each may be null, although the matching account fields are required.
   */
  gcashMobileNumber: Resolvable<Nullable<string>>;
  gcashFirstName: Resolvable<Nullable<string>>;
  gcashLastName: Resolvable<Nullable<string>>;
  gcashStreetAddress: Resolvable<Nullable<string>>;
  gcashBirthdate: Resolvable<Nullable<string>>;
  status: Resolvable<Nullable<number>>;
  remarks: Resolvable<Nullable<string>>;
  createdAt: Resolvable<string>;
  updatedAt: Resolvable<Nullable<string>>;
  trails: Resolvable<Array<CashOutTrail>>;
};

export type CashOutTrail = {
  id: Resolvable<string | number>;
  status: Resolvable<Nullable<number>>;
  zarZarvikWalletLogTypeId: Resolvable<Nullable<string | number>>;
  zarZarvikWalletCashOutId: Resolvable<Nullable<string | number>>;
  createdAt: Resolvable<string>;
};

export type GetUserZarvikWalletDataInput = {
  userId: string;
};

/**
 * Only zarwaAccountId and mobileNumber are required; the remaining personal details can be left
 * out one by one, so a resolver cannot rely on having a complete profile.
 */
export type PatchLinkZarwaAccountInput = {
  zarwaAccountId: string;
  linkLimit?: number;
  firstName?: string;
  middleName?: string;
  lastName?: string;
  mobileNumber: string;
  emailAddress?: string;
  birthdate?: string;
  selfieImage?: string;
  gender?: string;
};

export type getWalletInput = {
  userId: string;
};

/**
 * walletId belongs to the CreditWallet family, and GetZarvikWalletLogsInput.zarvikWalletId to
 * ZarvikWallet. The two ids lead to different log types and are not interchangeable.
 */
export type GetWalletLogsInput = {
  walletId: string;
};

/**
 * Not a partial update: every field but middleName must be sent, including unchanged ones. Load
 * the current account first and send its values back with the edits.
 */
export type UpdateGCashAccountInput = {
  id: string;
  mobileNumber: string;
  firstName: string;
  middleName?: string;
  lastName: string;
  streetAddress: string;
  birthdate: string;
};

export type GetGCashAccountInput = {
  userId: string;
};

export type PostGCashAccountInput = {
  mobileNumber: string;
  firstName: string;
  middleName?: string;
  lastName: string;
  streetAddress: string;
  birthdate: string;
};

export type GetZarvikWalletInput = {
  userId: string;
};

export type PostZarvikWalletInput = {
  userId: string;
};

export type PostZarvikWalletKYCInput = {
  userId: string;
};

export type ZarvikWalletEncashInput = {
  amount: number;
};

export type GetVerifyPinInput = {
  /**
   * A string, so leading zeros survive: "0042" as a number would become 42 and no longer match.
   * The same applies to code in CheckVerificationCodeInput.
   */
  pincode: string;
};

export type PatchPinInput = {
  pincode: string;
};

/**
 * Names only the receiver. A resolver gets nothing but args and context, so the sender has to be
 * established through the context.
 */
export type PatchFundTransferInput = {
  amount: number;
  destinationUserId: string;
};

export type GetUserAccountIput = {
  username: string;
};

export type GetQRCodeInput = {
  id: string;
};

export type CheckVerificationCodeInput = {
  code: string;
};

export type CheckWalletLimitsInput = {
  amount: number;
};

export type GetZarvikWalletLogsInput = {
  zarvikWalletId: string;
};

export type GetDailyMonthlyYearlyInput = {
  userId: string;
};

export type GetCashInMethodsInput = {
  status?: number;
};

export type PostWalletCashInInput = {
  amount: number;
};

export type PatchPayVornaReturnUrlInput = {
  referenceNumber: string;
};

export type GetCashInLogsInput = {
  userId: string;
};

/**
 * Same shape as ZarvikWalletEncashInput, but the answers differ: postGcashEncashment returns an
 * EncashmentAnswer with a nullable log, zarvikWalletEncash just a Message.
 */
export type PostEncashmentInput = {
  amount: number;
};

export type GetCashOutLogsInput = {
  userId: string;
};

export type GetZarvikWalletInternalAccountInput = {
  /**
   * Has three states: true, false and not given. A truthiness test would merge false with not
   * given, so compare with undefined when choosing whether to filter.
   */
  isProvider?: boolean;
};

/** All are optional, as the resolvers of a service are in several files. */
export type Resolvers = {
  /**
   * Resolvers without parameters still receive an args object first, so context stays the second
   * argument. Since every member is optional, the compiler does not report an operation that no
   * resolver implements.
   */
  getUserHash?: (args: {}, context: RequestContext) => Resolvable<string>;
  getNotifications?: (args: { input: GetNotificationsInput }, context: RequestContext) => Resolvable<Array<Notification>>;
  getNotificationsByClassification?: (args: { input: GetNotificationsByClassification }, context: RequestContext) => Resolvable<Array<Notification>>;
  getAnnouncements?: (args: { filter: GetAnnouncementsFilter }, context: RequestContext) => Resolvable<Array<Announcement>>;
  getAdvertisements?: (args: {}, context: RequestContext) => Resolvable<Array<Advertisement>>;
  getWelcomeBanner?: (args: { filter: GetWelcomeBannerFilter }, context: RequestContext) => Resolvable<Nullable<WelcomeBanner>>;
  getWelcomeMessage?: (args: {}, context: RequestContext) => Resolvable<Nullable<WelcomeMessage>>;
  getSuperAppPromos?: (args: {}, context: RequestContext) => Resolvable<Array<SuperAppPromo>>;
  getGooglePlaceAutocomplete?: (args: { input: GetGooglePlaceAutocompleteInput }, context: RequestContext) => Resolvable<PlacePredictions>;
  getGooglePlaceDetails?: (args: { input: GetGooglePlaceDetailsInput }, context: RequestContext) => Resolvable<PlaceDetails>;
  getGoogleGeocodeReverse?: (args: { input: GetGoogleGeocodeReverseInput }, context: RequestContext) => Resolvable<GeocodedPlace>;
  getGooglePlaceSearchNearby?: (args: { input: GetGooglePlaceSearchNearbyInput }, context: RequestContext) => Resolvable<Array<NearbyPlace>>;
  getMapboxAutocomplete?: (args: { input: GetMapboxAutocompleteInput }, context: RequestContext) => Resolvable<MapboxAutocomplete>;
  getSavedLocations?: (args: { filter: GetSavedLocationsFilter }, context: RequestContext) => Resolvable<Array<SavedLocation>>;
  getDeliveries?: (args: { filter: deliveryFilter }, context: RequestContext) => Resolvable<Array<Delivery>>;
  getDeliveriesCountByStatus?: (args: { filter: deliveryFilter }, context: RequestContext) => Resolvable<Array<DeliveryCount>>;
  /**
   * The result is not nullable, unlike that of getDriverLocation or getUserAccount, so an unknown
   * deliveryId cannot be answered with null under this type.
   */
  getDeliveryByDeliveryId?: (args: { filter: GetDeliveryByDeliveryIdFilter }, context: RequestContext) => Resolvable<Delivery>;
  getDeliveryPriceAndDirections?: (args: { input: GetDeliveryPriceAndDirectionsInput }, context: RequestContext) => Resolvable<DeliveryPriceAndDirections>;
  getDeliveryLocationFilters?: (args: {}, context: RequestContext) => Resolvable<Array<string>>;
  getDeliveryRecentRecipients?: (args: {}, context: RequestContext) => Resolvable<Array<RecentRecipient>>;
  getDeliveryCancellationCategories?: (args: { filter: GetDeliveryCancellationCategoriesFilter }, context: RequestContext) => Resolvable<Array<CancellationCategory>>;
  getVehicleTypes?: (args: {}, context: RequestContext) => Resolvable<Array<VehicleType>>;
  getCargoTypes?: (args: {}, context: RequestContext) => Resolvable<Array<CargoType>>;
  getDriverLocation?: (args: { filter: GetDriverLocationFilter }, context: RequestContext) => Resolvable<Nullable<DriverLocation>>;
  getDeliveriesAvailable?: (args: { filter: GetDeliveriesAvailableFilter }, context: RequestContext) => Resolvable<Array<Delivery>>;
  getPartners?: (args: {}, context: RequestContext) => Resolvable<Array<Partner>>;
  getPartnerBranches?: (args: { input: GetPartnerBranchesInput }, context: RequestContext) => Resolvable<Array<PartnerBranch>>;
  getPartnerBranchOrders?: (args: { input: GetPartnerBranchOrdersInput }, context: RequestContext) => Resolvable<Array<PartnerBranchOrder>>;
  getUserZarvikWalletData?: (args: { input: GetUserZarvikWalletDataInput }, context: RequestContext) => Resolvable<Nullable<UserZarvikWalletData>>;
  getWallet?: (args: { input: getWalletInput }, context: RequestContext) => Resolvable<CreditWallet>;
  getWalletLogs?: (args: { input: GetWalletLogsInput }, context: RequestContext) => Resolvable<Array<CreditWalletLog>>;
  getZarvikWalletBalance?: (args: {}, context: RequestContext) => Resolvable<ZarvikWalletBalance>;
  getGCashAccount?: (args: { input: GetGCashAccountInput }, context: RequestContext) => Resolvable<GCashAccountAnswer>;
  getZarvikWallet?: (args: { input: GetZarvikWalletInput }, context: RequestContext) => Resolvable<ZarvikWalletAnswer>;
  getVerifyZarvikWalletPIN?: (args: { input: GetVerifyPinInput }, context: RequestContext) => Resolvable<VerifyPinAnswer>;
  getUserAccount?: (args: { input: GetUserAccountIput }, context: RequestContext) => Resolvable<Nullable<UserAccount>>;
  getQRCode?: (args: { input: GetQRCodeInput }, context: RequestContext) => Resolvable<Nullable<QRCode>>;
  getVerificationCode?: (args: {}, context: RequestContext) => Resolvable<Message>;
  checkVerificationCode?: (args: { input: CheckVerificationCodeInput }, context: RequestContext) => Resolvable<Message>;
  checkWalletLimits?: (args: { input: CheckWalletLimitsInput }, context: RequestContext) => Resolvable<WalletLimitsCheck>;
  /**
   * Has the same input and result types as getZarvikWalletLogs, so mixing up the two compiles.
   * getRecentOutgoingTransfer, by contrast, returns a flat list of logs without the grouping by
   * day.
   */
  getZarvikWalletRecentLogs?: (args: { input: GetZarvikWalletLogsInput }, context: RequestContext) => Resolvable<Array<WalletLogDay>>;
  getZarvikWalletLogs?: (args: { input: GetZarvikWalletLogsInput }, context: RequestContext) => Resolvable<Array<WalletLogDay>>;
  getRecentOutgoingTransfer?: (args: {}, context: RequestContext) => Resolvable<Array<WalletLog>>;
  getDailyMonthlyYearlyIncoming?: (args: { input: GetDailyMonthlyYearlyInput }, context: RequestContext) => Resolvable<WalletTotals>;
  getDailyMonthlyYearlyOutgoing?: (args: { input: GetDailyMonthlyYearlyInput }, context: RequestContext) => Resolvable<WalletTotals>;
  getCashInMethods?: (args: { input: GetCashInMethodsInput }, context: RequestContext) => Resolvable<Array<CashInMethod>>;
  getCashInLogs?: (args: { input: GetCashInLogsInput }, context: RequestContext) => Resolvable<Array<CashInLogDay>>;
  getCashOutLogs?: (args: { input: GetCashOutLogsInput }, context: RequestContext) => Resolvable<Array<CashOutLogDay>>;
  getInternalAccount?: (args: { input: GetZarvikWalletInternalAccountInput }, context: RequestContext) => Resolvable<Array<InternalAccount>>;
  getBookingDriver?: (args: { input: GetBookingDriverInput }, context: RequestContext) => Resolvable<Nullable<BookingDriverResult>>;
  /**
   * The result is based on any, so neither the resolver's return value nor its use is checked.
   * deleteSavedLocation, getOrderPrice, patchDeliveryDelete and postDriverLocationLog share this,
   * and changes to their results need testing at run time.
   */
  patchPersonPostRegistration?: (args: { input: patchPersonPostRegistrationInput }, context: RequestContext) => Resolvable<Nullable<any>>;
  patchPersonProfilePicture?: (args: { input: patchPersonProfilePictureInput }, context: RequestContext) => Resolvable<ProfilePicture>;
  patchUserChangePassword?: (args: { input: PatchUserChangePasswordInput }, context: RequestContext) => Resolvable<ChangePasswordAnswer>;
  postFranchiseeVerification?: (args: { input: PostFranchiseeVerificationInput }, context: RequestContext) => Resolvable<FranchiseeVerification>;
  consumerSetReferralCode?: (args: { input: ConsumerSetReferralCodeInput }, context: RequestContext) => Resolvable<Message>;
  patchGoReferralUserId?: (args: { input: PatchGoReferralUserIdInput }, context: RequestContext) => Resolvable<Message>;
  patchZarvikFoodUserId?: (args: { input: PatchZarvikFoodUserIdInput }, context: RequestContext) => Resolvable<FoodLinkAnswer>;
  postSavedLocation?: (args: { input: PostSavedLocationInput }, context: RequestContext) => Resolvable<SavedLocation>;
  deleteSavedLocation?: (args: { input: DeleteSavedLocationInput }, context: RequestContext) => Resolvable<Nullable<any>>;
  getOrderPrice?: (args: { input: GetOrderPriceInput }, context: RequestContext) => Resolvable<Nullable<any>>;
  postDelivery?: (args: { input: PostDeliveryInput }, context: RequestContext) => Resolvable<Message>;
  postDeliveryRequestTakeMoney?: (args: { input: PostDeliveryRequestTakeMoneyInput }, context: RequestContext) => Resolvable<RequestTakeMoneyAnswer>;
  postDeliveryVerifyRequestTakeMoney?: (args: { input: PostDeliveryVerifyRequestTakeMoneyInput }, context: RequestContext) => Resolvable<Message>;
  patchDeliveryAccepted?: (args: { input: PatchDeliveryAcceptedInput }, context: RequestContext) => Resolvable<Delivery>;
  patchDeliveryCustomerCancel?: (args: { input: PatchDeliveryCustomerCancelInput }, context: RequestContext) => Resolvable<Delivery>;
  patchDeliveryDriverCancel?: (args: { input: PatchDeliveryDriverCancelInput }, context: RequestContext) => Resolvable<Delivery>;
  patchDeliveryDelete?: (args: { input: PatchDeliveryDeleteInput }, context: RequestContext) => Resolvable<Nullable<any>>;
  patchDeliveryIncrementStatus?: (args: { input: PatchDeliveryIncrementStatusInput }, context: RequestContext) => Resolvable<Delivery>;
  patchDeliveryOnTheWayToSender?: (args: { input: PatchDeliveryOnTheWayToSenderInput }, context: RequestContext) => Resolvable<Delivery>;
  postDeliveryCancellation?: (args: { input: PostDeliveryCancellationInput }, context: RequestContext) => Resolvable<Delivery>;
  postDriverDeliveryRating?: (args: { input: PostDriverDeliveryRatingInput }, context: RequestContext) => Resolvable<Rating>;
  postConsumerDeliveryRating?: (args: { input: PostConsumerDeliveryRatingInput }, context: RequestContext) => Resolvable<Rating>;
  /**
   * Returns a bare string and not a Message, as does patchDriverGoOffline; reading message from
   * the result gives undefined.
   */
  patchDriverGoOnline?: (args: { input: PatchDriverGoOnlineOfflineInput }, context: RequestContext) => Resolvable<string>;
  patchDriverGoOffline?: (args: { input: PatchDriverGoOnlineOfflineInput }, context: RequestContext) => Resolvable<string>;
  postDriverLocationLog?: (args: { input: PostDriverLocationLogInput }, context: RequestContext) => Resolvable<Nullable<any>>;
  patchLinkZarwaAccount?: (args: { input: PatchLinkZarwaAccountInput }, context: RequestContext) => Resolvable<Message>;
  updateGCashAccount?: (args: { input: UpdateGCashAccountInput }, context: RequestContext) => Resolvable<Message>;
  postGCashAccount?: (args: { input: PostGCashAccountInput }, context: RequestContext) => Resolvable<Message>;
  postZarvikWallet?: (args: { input: PostZarvikWalletInput }, context: RequestContext) => Resolvable<Message>;
  postZarvikWalletKYC?: (args: { input: PostZarvikWalletKYCInput }, context: RequestContext) => Resolvable<ZarvikWalletKYC>;
  zarvikWalletEncash?: (args: { input: ZarvikWalletEncashInput }, context: RequestContext) => Resolvable<Message>;
  patchPincodeZarvikWallet?: (args: { input: PatchPinInput }, context: RequestContext) => Resolvable<Message>;
  patchFundTransfer?: (args: { input: PatchFundTransferInput }, context: RequestContext) => Resolvable<FundTransferAnswer>;
  postWalletCashIn?: (args: { input: PostWalletCashInInput }, context: RequestContext) => Resolvable<WalletCashInAnswer>;
  patchPayVornaReturnUrl?: (args: { input: PatchPayVornaReturnUrlInput }, context: RequestContext) => Resolvable<PayVornaReturnAnswer>;
  postGcashEncashment?: (args: { input: PostEncashmentInput }, context: RequestContext) => Resolvable<EncashmentAnswer>;
  postGoDriverRating?: (args: { input: PostGoDriverRatingInput }, context: RequestContext) => Resolvable<Message>;
  /**
   * The only resolver here whose argument stands directly in args, without an input or filter
   * wrapper: read args.userId, not args.input.userId.
   */
  onDeliveryDispatch?: (args: { userId: string }, context: RequestContext) => Resolvable<DeliveryDispatch>;
  onDeliveryStatusChange?: (args: { input: OnDeliveryStatusChangeInput }, context: RequestContext) => Resolvable<DeliveryFeed>;
  onDeliveryAccepted?: (args: { input: OnDeliveryAcceptedInput }, context: RequestContext) => Resolvable<DeliveryFeed>;
};
