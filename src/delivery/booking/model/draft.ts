import type { VariablesOf } from 'gql.tada';
import type { Dispatch, SetStateAction } from 'react';
import { withoutCountryCode } from '@/common/contacts/mobileNumber';
import type { SavedAddress } from '@/graphql/address/savedAddresses';
import type { SessionPerson, SessionUser } from '@/graphql/auth/session';
import type {
  DeliveryPriceAndDirections,
  GET_DELIVERY_PRICE_AND_DIRECTIONS,
  PostDeliveryInput,
} from '@/graphql/main/booking';
import type { DeliveryStop } from '@/graphql/main/deliveryFields';
import type { Coordinates } from '@/platform/map';
import { fullName } from '@/utils/fullName';
import { manilaNow, manilaToday } from '@/utils/manilaTime';
import { ORDER_TYPE, type ShownDelivery } from '../../model/delivery';
import { positionOf } from '../../model/position';
import { BOOKED_TIME, readStopTime } from '../../model/schedule';

type OrderType = 'ASAP' | 'SCHEDULED';
export type PaymentMethod = 'CASH' | 'ZARVIKWALLET';
export type Payer = 'SENDER' | 'RECIPIENT';
/** A number, or the text of its field. */
export type Amount = number | string;

export interface DraftStop {
  latitude: number | null;
  longitude: number | null;
  formattedAddress: string;
  name: string;
  /** Ten digits, without the country code. */
  mobile: string;
  landmark: string;
  orderType: OrderType;
  scheduledFrom: string | null;
  scheduledTo: string | null;
  /** The server's handle of the place's city and province. */
  addressBreakdownHash?: string;
  latitudeDelta?: number;
  longitudeDelta?: number;
}

/** A booking as far as it is filled in. The screen that starts it owns it; the later ones get copies. */
export interface OrderData {
  /** Of the last quotation: it binds route, vehicle, options and protection, and books one delivery. */
  hash: string;
  consumerId: string;
  /** Without the protection's fee. */
  price: number;
  discount: number;
  distance: number;
  duration: number;
  directions: DeliveryPriceAndDirections['directions'];
  collectPaymentFrom: Payer;
  isCashOnDelivery: boolean;
  /** For an errand, the estimated price of its items. */
  cashOnDelivery: Amount;
  isExpress: boolean;
  cargo: string;
  notes: string;
  promoCode: string;
  orderType: OrderType;
  scheduledDate?: string;
  scheduledAt?: string;
  senderStop: DraftStop;
  recipientStop: [DraftStop];
  /** Of a delivery that is booked again. */
  vehicleType?: { name: string } | null;
  vehicleTypeId?: string;
  paymentMethod?: PaymentMethod;
  itemDescription?: string;
  /** The total that the person confirmed. */
  initialPrice?: number;
  /** An errand's items, as JSON. */
  description?: string;
}

export type PricedOrder = OrderData & { paymentMethod: PaymentMethod; initialPrice: number };

export type SetOrderData = Dispatch<SetStateAction<OrderData>>;

export interface StopPlace extends Coordinates {
  formattedAddress: string;
  addressBreakdownHash?: string;
}

export interface DeliveryEntryParams {
  /** To be booked again. */
  delivery?: ShownDelivery;
  formattedAddressFromSearch?: StopPlace;
}

export type Booker = Pick<SessionUser, 'username'> & {
  person: Pick<SessionPerson, 'firstName' | 'lastName'>;
  consumer: { id: string } | null;
};

export type BookingKind = 'parcel' | 'errand';

const EMPTY_STOP: DraftStop = {
  latitude: null,
  longitude: null,
  formattedAddress: '',
  name: '',
  mobile: '',
  landmark: '',
  orderType: 'ASAP',
  scheduledFrom: null,
  scheduledTo: null,
};

export function contactOf({ person, username }: Booker) {
  return { name: fullName(person), mobile: withoutCountryCode(username) };
}

/** A new draft, or that of a delivery which is booked again. */
export function newDraft(kind: BookingKind, user: Booker, old?: ShownDelivery): OrderData {
  const cashOnDelivery = Math.max(0, Number(old?.cashOnDelivery) || 0);
  const orderType = typeOf(old?.senderStop);
  const pickUp = (readStopTime(old?.senderStop.scheduledFrom) ?? manilaNow()).format(BOOKED_TIME);
  const copied = (stop: DeliveryStop, timed: OrderType): DraftStop => ({
    ...positionOf(stop),
    formattedAddress: stop.formattedAddress,
    name: stop.name,
    mobile: withoutCountryCode(stop.mobile),
    landmark: stop.landmark ?? '',
    orderType: typeOf(stop),
    scheduledFrom: timed === 'ASAP' ? null : pickUp,
    scheduledTo: timed === 'ASAP' ? null : pickUp,
  });
  const today = manilaToday();

  return {
    hash: '',
    consumerId: user.consumer?.id ?? '',
    price: 0,
    discount: 0,
    distance: 0,
    duration: 0,
    directions: null,
    collectPaymentFrom: old?.collectPaymentFrom === 'S' ? 'SENDER' : 'RECIPIENT',
    isCashOnDelivery: cashOnDelivery > 0,
    cashOnDelivery,
    isExpress: Number(old?.expressFee) > 0,
    cargo: old?.cargo ?? '',
    notes: old?.notes ?? '',
    promoCode: '',
    orderType,
    senderStop: old?.senderStop.name ? copied(old.senderStop, orderType) : { ...EMPTY_STOP, ...contactOf(user) },
    recipientStop: [
      old?.recipientStop.name
        ? copied(old.recipientStop, kind === 'errand' ? orderType : typeOf(old.recipientStop))
        : EMPTY_STOP,
    ],
    ...(kind === 'errand'
      ? { scheduledDate: today }
      : {
          scheduledDate: old && (orderType === 'ASAP' ? today : pickUp),
          vehicleType: old?.vehicleType?.name ? old.vehicleType : null,
        }),
  };
}

function typeOf(stop: DeliveryStop | undefined): OrderType {
  return stop?.orderType === ORDER_TYPE.asap ? 'ASAP' : 'SCHEDULED';
}

/** The stop at another place. The handle of the old place's city stays behind. */
export function movedTo({ addressBreakdownHash: _old, ...stop }: DraftStop, place: StopPlace): DraftStop {
  const { formattedAddress, addressBreakdownHash } = place;
  return { ...stop, ...positionOf(place), formattedAddress, ...(addressBreakdownHash && { addressBreakdownHash }) };
}

/** The stop without place and contact; it keeps the pick-up time, which both stops share. */
export function emptied({ orderType, scheduledFrom, scheduledTo }: DraftStop, user: Booker): DraftStop {
  return { ...EMPTY_STOP, ...contactOf(user), orderType, scheduledFrom, scheduledTo };
}

export function placeOf(place: { location: Coordinates; formattedAddress: string }): StopPlace {
  return { ...positionOf(place.location), formattedAddress: place.formattedAddress };
}

export function defaultPlace(address: Partial<SavedAddress> | null): StopPlace | undefined {
  return address?.place && { ...placeOf(address.place), addressBreakdownHash: address.placeHash };
}

export function savedContact({ contactDetails }: SavedAddress) {
  return { name: contactDetails?.fullname ?? '', mobile: contactDetails?.mobile_no ?? '' };
}

/** Both stops at this time, or as soon as possible without one. */
export function withPickUp<Draft extends OrderData>(draft: Draft, time: string | null): Draft {
  const orderType: OrderType = time ? 'SCHEDULED' : 'ASAP';
  const schedule = { orderType, scheduledFrom: time, scheduledTo: time };
  return {
    ...draft,
    orderType,
    scheduledAt: String(time),
    senderStop: { ...draft.senderStop, ...schedule },
    recipientStop: [{ ...draft.recipientStop[0], ...schedule }],
  };
}

export function missingStop({ senderStop, recipientStop: [recipient] }: OrderData): string | undefined {
  if (!senderStop.formattedAddress && !recipient.formattedAddress) {
    return 'Please select a pick up and drop off location.';
  }
  if (!senderStop.formattedAddress) return 'Please select a pick up location.';
  if (!recipient.formattedAddress) return 'Please select a drop off location.';
}

export type QuotationInput = VariablesOf<typeof GET_DELIVERY_PRICE_AND_DIRECTIONS>['input'];

/** What every quotation says: who asks, from where and to where. */
export function routeInput({ consumerId, senderStop, recipientStop: [recipient] }: OrderData): QuotationInput {
  return { consumerId, promoCode: '', origin: positionOf(senderStop), destinations: [positionOf(recipient)] };
}

/** What the last quotation writes into the summary's copy of the draft. */
export function pricedBy({ hash, pricing: { price, discount, distance, duration } }: DeliveryPriceAndDirections) {
  return { hash, price, discount, distance, duration };
}

/** The booking itself. Vehicle, express, protection and partner reach the server only through the `hash`. */
export function bookingInput(order: PricedOrder): PostDeliveryInput {
  const { hash, consumerId, collectPaymentFrom, cargo, notes, paymentMethod, description } = order;
  const cashOnDelivery = Number.parseFloat(String(order.cashOnDelivery));
  const placed = (stop: DraftStop) => ({ ...stop, ...positionOf(stop) });
  return {
    hash,
    consumerId,
    collectPaymentFrom,
    cashOnDelivery: Number.isNaN(cashOnDelivery) ? null : cashOnDelivery,
    cargo,
    notes,
    senderStop: placed(order.senderStop),
    recipientStop: order.recipientStop.map(placed),
    paymentMethod,
    ...(description !== undefined && { description }),
    referralCode: '',
  };
}
