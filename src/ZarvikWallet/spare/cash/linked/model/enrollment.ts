import type { Dayjs } from 'dayjs';
import { manilaTime } from '@/utils/manilaTime';

type Words = string | null;

/** An application for, or a link to, an account outside the wallet, the same for every provider. */
export interface Enrollment {
  status: number | string;
  /** At the bank, or the whole mobile number. */
  accountNumber: string;
  accountName: string;
  firstName: string;
  middleName?: Words;
  lastName: string;
  emailAddress: Words;
  birthdate: Words;
  streetAddress: Words;
  barangayTown: Words;
  provinceCity: Words;
  country: Words;
}

export interface Enrollments {
  linked?: Enrollment | null;
  /** The latest application, however it stands. */
  pendingRecord?: Enrollment | null;
}

const STANDINGS = { 1: 'linked', 2: 'waiting', 3: 'waiting', 4: 'rejected' } as const;

export function standingOf(record?: Pick<Enrollment, 'status'> | null) {
  if (!record) return 'none';
  return STANDINGS[record.status as keyof typeof STANDINGS] ?? ('unknown' as const);
}

/** It comes as a plain date or as a moment, that one also in digits. */
export function birthday(birthdate: string | number): Dayjs {
  return manilaTime(Number.isNaN(Number(birthdate)) ? birthdate : Number(birthdate));
}
