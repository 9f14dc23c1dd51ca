import { manilaNow, manilaToday } from '@/utils/manilaTime';
import { ORDER_TYPE, type ShownDelivery } from '../../model/delivery';
import { ANYTIME, type Choice, comingDays, dayLabel, HALF_HOURS, readStopTime } from '../../model/schedule';
import type { BookingKind } from './draft';

export type PickUpDay = Choice;
export type PickUpSlot = Choice;

interface PickUpTables {
  days: PickUpDay[];
  /** Those that were still ahead when the tables were made. */
  todaysSlots: PickUpSlot[];
}

export const ALL_SLOTS: PickUpSlot[] = [ANYTIME, ...HALF_HOURS];

const clock = () => manilaNow().format('HH:mm:ss');

let tables: PickUpTables | undefined;

/** Made anew once the day has changed in Manila, so that "Today" never books yesterday. */
export function pickUpTables(): PickUpTables {
  if (tables?.days[0]?.value !== manilaToday()) {
    tables = { days: comingDays(), todaysSlots: [ANYTIME, ...HALF_HOURS.filter(({ value }) => value > clock())] };
  }
  return tables;
}

export function hasPassed(day: PickUpDay, slot: PickUpSlot): boolean {
  const today = manilaToday();
  return day.value < today || (day.value === today && slot !== ANYTIME && slot.value < clock());
}

export interface PickUp {
  /** What the bar says. */
  text: string;
  /** Null for as soon as possible. */
  time: string | null;
}

export const ASAP: PickUp = { text: 'ASAP', time: null };

export function scheduledPickUp(day: PickUpDay, slot: PickUpSlot): PickUp {
  return { text: `${day.label} - ${slot.label}`, time: `${day.value} ${slot.value}` };
}

/** What the bar says when a delivery is booked again; nothing when its time has passed. */
export function rebookedPickUpText(kind: BookingKind, old?: ShownDelivery): string | undefined {
  if (!old || old.senderStop.orderType === ORDER_TYPE.asap) return ASAP.text;
  const { scheduledFrom } = old.senderStop;
  const now = manilaNow();
  const time = !scheduledFrom && kind === 'parcel' ? now : readStopTime(scheduledFrom);
  if (!time || time.isBefore(now)) return undefined;
  const hour = time.format('HH:mm A');
  return `${dayLabel(time, 'ddd MMM D')} - ${hour === '23:59 PM' ? ANYTIME.label : hour}`;
}
