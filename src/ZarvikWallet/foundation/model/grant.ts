import type { Proof } from '@/common/payment/types';

export interface Grant {
  id: string;
  validator: string;
}

/** The wallet service wants null for the proof that wasn't asked for. */
export const proofInput = ({ TPIN, OTP }: Proof) => ({ TPIN: TPIN || null, OTP: OTP || null });
