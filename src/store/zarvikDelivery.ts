export interface ClaimFile {
  uri: string;
  fileName: string;
  /** In bytes. */
  fileSize: number;
}

/** One of the three files of a kind of evidence, or empty. */
export type ClaimSlot = ClaimFile | '';

export type ClaimReason = 'damaged' | 'lost';
type Enclosed = 'Yes' | 'N/A';

/** Each step of the form replaces the whole draft, so it has to copy what it doesn't change. */
export interface ClaimDraft
  extends Record<`${'image' | 'invoiceImage'}${1 | 2 | 3}`, ClaimSlot>,
    Record<`${'invoice' | 'damage' | 'missing'}AllImage`, ClaimFile[]>,
    Record<'photosOfDamageGoods' | 'invoiceOrReceipt' | 'missingItems', Enclosed> {
  deliveryId: string;
  nameOfSender: string;
  senderAddress: string;
  recipientAddress: string;
  contactNumber: string;
  emailAddress: string;
  zarwaAccountName: string;
  zarwaAccountNumber: string | null;
  reasonOfClaim: ClaimReason;
  descriptionOfItems: string;
  descriptionOfDamage: string;
  amountClaimed: number | string | null;
  insuranceReferenceNumber: string;
  policyHolderParticulars: Record<
    'senderName' | 'itemReceivedDate' | 'senderAddress' | 'recipientAddress' | 'contactNumber' | 'email',
    string
  >;
  claimDetails: {
    claimType: 'DAMAGE' | 'LOSS';
    claimReason: string;
    itemDescription: string;
    damageDescription: string;
    claimAmount?: number | string | null;
  };
  /** Lists of file hashes, as JSON texts. */
  authorizedDocuments: Record<'damagedGoods' | 'lossConfirmation', string | null>;
}

export interface ZarvikDeliveryState {
  /** The delivery of an opened push. The list of deliveries opens it, and then clears this id. */
  notificationDeliveryId: string | null;
  /** The insurance claim as far as it is filled in. */
  claimInsurance: Partial<ClaimDraft>;
  /** The hashes of the uploaded invoices. */
  invoiceImages: string[] | '';
}

export type ZarvikDeliveryAction =
  | {
      type: 'SET_ZARVIK_DELIVERY_NOTIFICATION_DELIVERY';
      payload: Partial<Pick<ZarvikDeliveryState, 'notificationDeliveryId'>>;
    }
  | {
      type: 'SET_ZARVIK_DELIVERY_CLAIM_INSURANCE';
      payload: Partial<Pick<ZarvikDeliveryState, 'claimInsurance' | 'invoiceImages'>>;
    };

const initialState: ZarvikDeliveryState = { notificationDeliveryId: null, claimInsurance: {}, invoiceImages: '' };

export function zarvikDelivery(state = initialState, action: ZarvikDeliveryAction): ZarvikDeliveryState {
  switch (action.type) {
    case 'SET_ZARVIK_DELIVERY_NOTIFICATION_DELIVERY':
    case 'SET_ZARVIK_DELIVERY_CLAIM_INSURANCE':
      return { ...state, ...action.payload };
    default:
      return state;
  }
}
