import type { ResultOf } from 'gql.tada';
import { isLocalNumber } from '@/common/contacts/mobileNumber';
import type { GET_MY_ACCOUNT_GCASH_FILL } from '@/graphql/wallet/spare/enrollments';
import { isEmailAddress } from '@/utils/emailAddress';
import { parseBirthdate } from './enrollment';

export const EMPTY_HOLDER = {
  firstName: '',
  middleName: '',
  lastName: '',
  /** As "YYYY-MM-DD". */
  birthdate: '',
  emailAddress: '',
  streetAddress: '',
  barangayTown: '',
  provinceCity: '',
  country: 'Philippines',
};

/** The owner of the account, as entered in a registration. */
export type AccountHolder = typeof EMPTY_HOLDER;

type Person = ResultOf<typeof GET_MY_ACCOUNT_GCASH_FILL>['getMyAccount']['person'];

export function prefilledHolder({
  firstName,
  middleName,
  lastName,
  birthdate,
  address,
}: Person): Partial<AccountHolder> {
  return {
    firstName,
    middleName: middleName ?? '',
    lastName,
    birthdate: birthdate === null ? '' : parseBirthdate(birthdate).format('YYYY-MM-DD'),
    streetAddress: address?.line1 ?? '',
    barangayTown: address?.line2 ?? '',
    provinceCity: [address?.province?.provDesc, address?.city?.citymunDesc].filter(Boolean).join(', '),
  };
}

type RequiredText = [text: string, errorIfBlank: string];

const firstBlankError = (...texts: RequiredText[]) => texts.find(([text]) => text.trim() === '')?.[1] ?? '';

const requiredNames = ({ firstName, lastName }: AccountHolder): RequiredText[] => [
  [firstName, 'Please enter First Name.'],
  [lastName, 'Please enter Last Name.'],
];

const requiredBirthdateAndAddress = (holder: AccountHolder): RequiredText[] => [
  [holder.birthdate, 'Please select Birthdate.'],
  [holder.streetAddress, 'Please enter Street Address.'],
  [holder.barangayTown, 'Please enter Barangay/Town.'],
  [holder.provinceCity, 'Please enter Province/City.'],
  [holder.country, 'Please enter Country.'],
];

/** The first error of the form, or an empty string. */
export function bdoFormError(holder: AccountHolder): string {
  const blankError = firstBlankError(...requiredNames(holder), ...requiredBirthdateAndAddress(holder), [
    holder.emailAddress,
    'Email Address is required.',
  ]);
  return blankError || (isEmailAddress(holder.emailAddress) ? '' : 'Email format is invalid.');
}

/** The first error of the form, or an empty string. */
export function gcashFormError(holder: AccountHolder, digits: string): string {
  return firstBlankError(
    [digits, 'Please enter Mobile Number.'],
    ...requiredNames(holder),
    [holder.emailAddress, 'Please enter Email Address.'],
    ...requiredBirthdateAndAddress(holder),
  );
}

/** An older record of a GCash account, which the main service stores. */
export interface GCashAccount {
  id: string;
  mobileNumber: string;
  firstName: string;
  middleName: string | null;
  lastName: string;
  streetAddress: string;
  /** As "MM-DD-YYYY". */
  birthdate: string;
}

export function updateFormValues({
  mobileNumber,
  firstName,
  middleName,
  lastName,
  streetAddress,
  birthdate,
}: GCashAccount) {
  const isoBirthdate = birthdate.replace(/^(\d\d-\d\d)-(\d{4})$/, '$2-$1');
  return { mobileNumber, firstName, middleName: middleName ?? '', lastName, streetAddress, birthdate: isoBirthdate };
}

/** The first error of the form, or an empty string. */
export function updateFormError(form: ReturnType<typeof updateFormValues>): string {
  const blankError = firstBlankError(
    [form.mobileNumber, 'Please enter mobile number.'],
    [form.firstName, 'Please enter first name.'],
    [form.lastName, 'Please enter last name.'],
    [form.streetAddress, 'Please enter street address.'],
    [form.birthdate, 'Please select birthdate.'],
  );
  return blankError || (isLocalNumber(form.mobileNumber) ? '' : 'Mobile number must be valid.');
}
