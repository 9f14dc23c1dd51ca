import {
  asksForMobileNumber,
  canBecomeMobileNumber,
  isLocalNumber,
  typedLocalNumber,
  withLeadingZero,
} from '@/common/contacts/mobileNumber';
import type { NetworkInputLength } from '@/graphql/billsload/load';

type Rule = Pick<NetworkInputLength, 'name' | 'inputLength' | 'fieldPlaceholder' | 'fieldFormat'>;

/** What can happen to the field of the recipient. */
export type RecipientChange =
  | { chosen: { category: string; username: string } }
  | { typed: string }
  /** From the contacts. */
  | { picked: string };

export const takesMobileNumber = ({ name }: Rule) => asksForMobileNumber(name);
export const takesLetters = ({ fieldFormat }: Rule) => fieldFormat === 2;
/** What the field holds after a change, by the rule of the chosen network. */
export function nextRecipient(before: string, change: RecipientChange, rule: Rule): string {
  if ('chosen' in change) {
    if (takesMobileNumber(rule)) return withLeadingZero(change.chosen.username);
    return change.chosen.category === 'Telco' ? before : '';
  }
  if ('picked' in change) return typedLocalNumber(change.picked, '');
  if (takesMobileNumber(rule)) return typedLocalNumber(change.typed, before);
  return change.typed.replace(takesLetters(rule) ? /[^a-z0-9]/gi : /\D/g, '');
}

/** What no further key can put right is told at once. */
export function checkWhileTyping(recipient: string, rule: Rule): string {
  const mayBecomeRight = takesMobileNumber(rule)
    ? canBecomeMobileNumber(recipient)
    : recipient.length <= rule.inputLength;
  return mayBecomeRight ? '' : rule.fieldPlaceholder;
}

/** What is wrong with a recipient; empty when nothing is. */
export function checkDynamicField(recipient: string, rule: Rule): string {
  if (recipient === '') return 'This is a required field';
  const fits = takesMobileNumber(rule) ? isLocalNumber(recipient) : recipient.length === rule.inputLength;
  return fits ? '' : rule.fieldPlaceholder;
}
