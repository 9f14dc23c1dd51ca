import { createHash } from 'node:crypto';

/**
 * The content of the QR code for a terminal, or for a person and an amount. It is the same after each restart, so that
 * the codes in `pictures/qr/` stay valid.
 */
export function qrTokenFor(subject: string): string {
  return createHash('sha512').update(subject).digest('base64url');
}
