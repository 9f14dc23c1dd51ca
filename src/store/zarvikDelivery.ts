export interface ZarvikDeliveryState {
  /** The delivery that an opened push is about; the list of deliveries opens it and forgets it. */
  notificationDeliveryId: string | null;
  /** The insurance claim as far as it is filled in. */
  claimInsurance: Record<string, unknown>;
  invoiceImages: string;
}

export type ZarvikDeliveryAction =
  | {
      type: 'SET_ZARVIK_DELIVERY_NOTIFICATION_DELIVERY';
      payload: Partial<Pick<ZarvikDeliveryState, 'notificationDeliveryId'>>;
    }
  | {
      type: 'SET_ZARVIK_DELIVERY_CLAIM_INSURANCE';
      payload: Partial<Pick<ZarvikDeliveryState, 'claimInsurance' | 'invoiceImages'>>;
    }
  | { type: 'SET_ZARVIK_DELIVERY_INITIAL_STATE' };

const initialState: ZarvikDeliveryState = { notificationDeliveryId: null, claimInsurance: {}, invoiceImages: '' };

export function zarvikDelivery(state = initialState, action: ZarvikDeliveryAction): ZarvikDeliveryState {
  switch (action.type) {
    case 'SET_ZARVIK_DELIVERY_NOTIFICATION_DELIVERY':
    case 'SET_ZARVIK_DELIVERY_CLAIM_INSURANCE':
      return { ...state, ...action.payload };
    case 'SET_ZARVIK_DELIVERY_INITIAL_STATE':
      return initialState;
    default:
      return state;
  }
}
