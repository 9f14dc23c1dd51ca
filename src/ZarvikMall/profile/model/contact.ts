import type { SessionUser } from '@/graphql/auth/session';
import { POST_CONTACT_SUPPORT } from '@/graphql/mall/customers';
import { fullName } from '@/utils/fullName';
import { fetchFromMall } from '@/ZarvikMall/model/requests';
import { ApiCall, isRefused } from '@/ZarvikMall/model/rest';

/**
 * Has the service sign the message, and sends it with that signature. Throws if the message is refused. If the outcome
 * is "unconfirmed", the response was lost, and the message may have arrived.
 */
export async function sendMessage({ person, username }: SessionUser, message: string): Promise<'sent' | 'unconfirmed'> {
  const sender = { name: fullName(person), email: person.emailAddress };
  const response = await fetchFromMall(POST_CONTACT_SUPPORT, { input: { ...sender, mobile: username, message } });
  const signature = response.postContactSupport?.signature;
  if (!signature) throw new Error('The message was not signed');
  const form = { signature, ...sender, contact_number: username, message };
  const result = await ApiCall('send_contact_message', form, false, 'fields');
  if (isRefused(result)) throw new Error('The message was refused');
  return result.responseData ? 'sent' : 'unconfirmed';
}
