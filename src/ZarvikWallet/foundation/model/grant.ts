import type { Proof } from '@/common/payment/types';

/** What the wallet service answers when it is asked for a debit. */
export interface TransferRequestResult {
  id: string;
  validator: string;
}

/** The wallet service wants null for the proof that wasn't asked for. */
export const proofInput = ({ TPIN, OTP }: Proof) => ({ TPIN: TPIN || null, OTP: OTP || null });
