import { randomUUID } from '@/platform/uuid';

type PaymentMethod = 'CASH' | 'ZARVIKWALLET';

interface Coordinates {
  latitude: number | null;
  longitude: number | null;
}

interface Place {
  formattedAddress: string | null;
  location: Coordinates;
  addressBreakdown: {
    city: string | null;
    province: string | null;
    region?: string | null;
    country?: string | null;
    postal?: string | null;
  };
}

/** Where the ride starts or ends; without a `hash` nothing is chosen yet. */
export interface RidePlace {
  hash: string | null;
  name?: string | null;
  place: Place;
}

export interface RideDetails {
  id: string | null;
  status: string | null;
  tag: string | null;
  vehicleType: {
    id: string | null;
    name: string | null;
    phrase: string | null;
    imageClass: string | null;
    availableSeats: number | null;
  };
  rate: {
    hash: string | null;
    tripFare: {
      amount?: number | null;
      durationFee: number | null;
      flatRate: number | null;
      mileageFee: number | null;
      surgeCharge?: number | null;
      discount: number | null;
      total: number | null;
    };
  };
  voucher: Record<string, unknown> | null;
  noteToDriver: string | null;
  paymentMethod: PaymentMethod;
  passengerCount: number;
}

interface RouteMeasures {
  distance: { kilometer: number | null };
  duration: { minute: number | null };
  bounds: { northeast: Coordinates; southwest: Coordinates };
  legs: { steps: { polyline: { points: string } }[] }[];
}

export type RideRoute = RouteMeasures & { hash: string | null };

export interface RideBooking {
  id: string | null;
  dispatchHash?: string | null;
  status: string | null;
  driverUserId: string | null;
  tag: string | null;
  notes: string | null;
  route: RouteMeasures & { origin: Place; destinations: Place[] };
  paymentMethod: PaymentMethod;
  consumer: { name: string | null; mobileNumber: string | null };
  fare: Record<'amount' | 'durationFee' | 'flatRate' | 'mileageFee' | 'discount' | 'total', number | null>;
  logs: { createdAt: string; status: string }[];
  cancellation: {
    charge: { amount: number | null; type: string | null } | null;
    initiatedBy: string | null;
    reason: string | null;
  } | null;
}

export interface ZarvikGoState {
  sessionToken: string;
  origin: RidePlace;
  destination: RidePlace;
  details: RideDetails;
  routeDetails: RideRoute;
  paymentMethod: PaymentMethod;
  booking: RideBooking;
  /** The vehicles of the current quotation. */
  tempVehicleArr: Record<string, unknown>[] | null;
}

export type ZarvikGoAction =
  | { type: 'SET_ZARVIKGO_BOOKING_SESSION_TOKEN'; payload: string }
  | { type: 'SET_ZARVIKGO_BOOKING_ORIGIN'; payload: RidePlace }
  | { type: 'SET_ZARVIKGO_BOOKING_DESTINATION'; payload: RidePlace }
  | { type: 'SET_ZARVIKGO_BOOKING_DETAILS'; payload: RideDetails }
  | { type: 'SET_ZARVIKGO_BOOKING_ROUTE'; payload: RideRoute }
  | { type: 'SET_ZARVIKGO_BOOKING'; payload: RideBooking }
  | { type: 'SET_ZARVIKGO_TEMP_VEHICLE_LIST'; payload: ZarvikGoState['tempVehicleArr'] }
  | { type: 'SET_ZARVIKGO_BOOKING_INITIAL_STATE' };

const nowhere: Coordinates = { latitude: null, longitude: null };

const noPlace: Place = {
  formattedAddress: null,
  location: nowhere,
  addressBreakdown: { city: null, province: null, region: null, country: null, postal: null },
};

const noMeasures: RouteMeasures = {
  distance: { kilometer: null },
  duration: { minute: null },
  bounds: { northeast: nowhere, southwest: nowhere },
  legs: [],
};

const initialState: ZarvikGoState = {
  sessionToken: randomUUID(),
  origin: { hash: null, name: null, place: noPlace },
  destination: { hash: null, name: null, place: noPlace },
  details: {
    id: null,
    status: null,
    tag: null,
    vehicleType: { id: null, name: null, phrase: null, imageClass: null, availableSeats: null },
    rate: {
      hash: null,
      tripFare: { durationFee: null, flatRate: null, mileageFee: null, discount: null, total: null },
    },
    voucher: null,
    noteToDriver: null,
    paymentMethod: 'CASH',
    passengerCount: 1,
  },
  routeDetails: { hash: null, ...noMeasures },
  paymentMethod: 'CASH',
  booking: {
    id: null,
    dispatchHash: null,
    status: null,
    driverUserId: null,
    tag: null,
    notes: null,
    route: { origin: noPlace, destinations: [noPlace], ...noMeasures },
    paymentMethod: 'CASH',
    consumer: { name: null, mobileNumber: null },
    fare: { amount: null, durationFee: null, flatRate: null, mileageFee: null, discount: null, total: null },
    logs: [],
    cancellation: { charge: { amount: null, type: null }, initiatedBy: null, reason: null },
  },
  tempVehicleArr: null,
};

export function zarvikGo(state = initialState, action: ZarvikGoAction): ZarvikGoState {
  switch (action.type) {
    case 'SET_ZARVIKGO_BOOKING_SESSION_TOKEN':
      return { ...state, sessionToken: action.payload };
    case 'SET_ZARVIKGO_BOOKING_ORIGIN':
      return { ...state, origin: action.payload };
    case 'SET_ZARVIKGO_BOOKING_DESTINATION':
      return { ...state, destination: action.payload };
    case 'SET_ZARVIKGO_BOOKING_DETAILS':
      return { ...state, details: action.payload };
    case 'SET_ZARVIKGO_BOOKING_ROUTE':
      return { ...state, routeDetails: action.payload };
    case 'SET_ZARVIKGO_BOOKING':
      return { ...state, booking: action.payload };
    case 'SET_ZARVIKGO_TEMP_VEHICLE_LIST':
      return { ...state, tempVehicleArr: action.payload };
    case 'SET_ZARVIKGO_BOOKING_INITIAL_STATE':
      return initialState;
    default:
      return state;
  }
}
