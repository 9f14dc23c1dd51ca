import type { ConfigType } from 'dayjs';
import type { ClaimInput } from '@/graphql/gateway/insurance';
import type { ClaimDraft, ZarvikDeliveryState } from '@/store/zarvikDelivery';
import { manilaTime } from '@/utils/manilaTime';
import { parseTime } from '@/utils/parseTime';
import { serviceTime } from '@/utils/serviceTime';
import type { ShownDelivery } from '../../model/delivery';
import { type FilledForm, REASONS, uploadList } from './evidence';

export type Draft = Partial<ClaimDraft>;

/** A delivery's log has an entry for each status that it reached. */
const ENTRIES = { pickedUp: 4, delivered: 6 };

/** The service writes the day of an entry in words or in figures. */
const LOG_DAYS = ['MMM DD, YYYY', 'MM/DD/YYYY'];

type Logs = readonly { createdAt: string }[] | null | undefined;

export const wasDelivered = (logs: Logs) => logs?.length === ENTRIES.delivered;

/** What the first step wrote, and every later one keeps. */
export function particularsOf({ deliveryId, senderAddress, recipientAddress, contactNumber, emailAddress }: Draft) {
  return { deliveryId, senderAddress, recipientAddress, contactNumber, emailAddress };
}

function policyHolderOf(draft: Draft, itemReceivedDate: string): ClaimDraft['policyHolderParticulars'] {
  const { nameOfSender = '', senderAddress = '', recipientAddress = '', contactNumber = '', emailAddress = '' } = draft;
  const holder = { senderName: nameOfSender, itemReceivedDate, senderAddress, recipientAddress, contactNumber };
  return { ...holder, email: emailAddress };
}

interface Details {
  nameOfSender: string;
  delivery: Pick<ShownDelivery, 'cargo' | 'insuranceOrderValue'>;
  form: FilledForm;
  photoHashes: string[];
}

export function withDetails(draft: Draft, { nameOfSender, delivery, form, photoHashes }: Details): Draft {
  const { reason, description, slots } = form;
  const { label, claimType, photos } = REASONS[reason];
  const [image1, image2, image3] = slots[photos];
  const [invoiceImage1, invoiceImage2, invoiceImage3] = slots.invoice;
  const isDamaged = reason === 'damaged';
  const hashes = JSON.stringify(photoHashes);
  return {
    ...particularsOf(draft),
    nameOfSender,
    reasonOfClaim: reason,
    descriptionOfItems: '',
    descriptionOfDamage: description,
    amountClaimed: delivery.insuranceOrderValue,
    zarwaAccountName: draft.zarwaAccountName,
    zarwaAccountNumber: draft.zarwaAccountNumber,
    image1,
    image2,
    image3,
    invoiceImage1,
    invoiceImage2,
    invoiceImage3,
    invoiceAllImage: uploadList(slots.invoice),
    ...(isDamaged && { damageAllImage: uploadList(slots.damage), missingAllImage: uploadList(slots.missing) }),
    insuranceReferenceNumber: '',
    policyHolderParticulars: policyHolderOf({ ...draft, nameOfSender }, ''),
    claimDetails: {
      claimType,
      claimReason: label,
      itemDescription: delivery.cargo ?? '',
      damageDescription: description,
      claimAmount: delivery.insuranceOrderValue,
    },
    authorizedDocuments: { damagedGoods: isDamaged ? hashes : null, lossConfirmation: isDamaged ? null : hashes },
  };
}

/** When the parcel was delivered, or else picked up, as "YYYY-MM-DD HH:mm" in Manila; empty when the log doesn't say. */
export function itemReceivedDate(logs: Logs, now: ConfigType = serviceTime()): string {
  const text = logs?.[(wasDelivered(logs) ? ENTRIES.delivered : ENTRIES.pickedUp) - 1]?.createdAt ?? '';
  const time = parseTime(`2000 ${/\d{1,2}:\d\d [AP]M/.exec(text)}`, 'YYYY h:mm A');
  const day = text.startsWith('Today') ? manilaTime(now) : parseTime(text.split(' - ')[0], ...LOG_DAYS);
  return day.isValid() && time.isValid() ? `${day.format('YYYY-MM-DD')} ${time.format('HH:mm')}` : '';
}

/** The insured value comes as a number or as a text, also with commas. */
export const amountOf = (value: number | string | null | undefined) =>
  Number(String(value).replace(/,/g, '').trim() || Number.NaN);

/** Nothing for a draft without an amount. */
export function claimInputOf(
  { claimInsurance: draft, invoiceImages }: Pick<ZarvikDeliveryState, 'claimInsurance' | 'invoiceImages'>,
  insuranceReferenceNumber: string,
  receivedDate: string,
): ClaimInput | undefined {
  const { claimDetails, authorizedDocuments } = draft;
  const claimAmount = amountOf(claimDetails?.claimAmount);
  if (!claimDetails || !Number.isFinite(claimAmount)) return undefined;
  return {
    insuranceReferenceNumber,
    policyHolderParticulars: policyHolderOf(draft, receivedDate),
    claimDetails: { ...claimDetails, claimAmount },
    authorizedDocuments: {
      damagedGoods: authorizedDocuments?.damagedGoods ?? null,
      purchaseInvoice: invoiceImages === '' ? null : JSON.stringify(invoiceImages),
      lossConfirmation: authorizedDocuments?.lossConfirmation ?? null,
    },
  };
}
