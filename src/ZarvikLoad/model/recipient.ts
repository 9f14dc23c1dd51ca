import { withLeadingZero } from '@/common/contacts/mobileNumber';
import type { NetworkInputLength } from '@/graphql/billsload/load';

type Rule = Pick<NetworkInputLength, 'name' | 'inputLength' | 'fieldPlaceholder' | 'fieldFormat'>;

/** What can happen to the field of the recipient. */
export type RecipientChange =
  | { chosen: { category: string; username: string } }
  | { typed: string }
  /** From the contacts. */
  | { picked: string };

export const isMobileNumber = ({ name }: Rule) => name.toLowerCase() === 'mobile number';
export const takesLetters = ({ fieldFormat }: Rule) => fieldFormat === 2;
/** What the field holds after a change, by the rule of the chosen network. */
export function nextRecipient(before: string, change: RecipientChange, rule: Rule): string {
  if ('chosen' in change) {
    if (isMobileNumber(rule)) return withLeadingZero(change.chosen.username);
    return change.chosen.category === 'Telco' ? before : '';
  }
  const text = 'typed' in change ? change.typed : change.picked;
  const kept = text.replace(takesLetters(rule) ? /[^a-z0-9]/gi : /\D/g, '');
  if (isMobileNumber(rule) && before.length <= 1 && kept.length > 0 && kept.length <= 2) return '09';
  // Nothing is cut short, which would make it somebody else's. A contact stays as it is, to be seen and refused.
  const isTooLong = 'typed' in change && kept.length > Math.max(rule.inputLength, before.length);
  return isTooLong ? before : kept;
}

/** What is wrong with a recipient; empty when nothing is. */
export function checkDynamicField(recipient: string, rule: Rule): string {
  if (recipient === '') return 'This is a required field';
  const fits = recipient.length === rule.inputLength && (!isMobileNumber(rule) || recipient.startsWith('09'));
  return fits ? '' : rule.fieldPlaceholder;
}
