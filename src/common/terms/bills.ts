import { SUPPORT_EMAIL } from '@/environment';
import { formatHotline } from '@/utils/support';
import { serviceTerms } from './serviceTerms';

/** Import this only in the screen that shows it, because the text is long. */
export const termsAndConditionsDetails = serviceTerms({
  name: 'zarvikbills',
  purpose: 'bill payment',
  definitions: {
    Account: 'your registration with Zarvik under your mobile number.',
    App: 'the Zarvik mobile application.',
    Biller: 'a company or agency whose bills can be paid through the service.',
    'Account Number': 'the number under which a biller knows you.',
    Bill: 'an amount that you owe to a biller.',
    'Bill Payment': 'the payment of a bill through the service.',
    'Convenience Fee': 'the charge for a bill payment, shown before you confirm it.',
    'Due Date': 'the day until which a biller expects your payment.',
    Partner: 'a company that takes part in carrying out your payment.',
    PIN: 'the secret number that confirms payments from your wallet.',
    Posting: 'the entry of your payment in the books of the biller.',
    'Reference Number': 'the number under which a transaction can be found.',
    Transaction: 'a payment that you have confirmed in the app.',
    User: 'anybody who uses the service.',
    Wallet: 'the electronic money account from which bills are paid.',
  },
  mainService: {
    title: 'Bill Payment.',
    content:
      'You choose a biller, enter your account number and the amount, and pay from your wallet. Posting may take up to three banking days, depending on the biller.',
  },
  email: SUPPORT_EMAIL,
  telephone: formatHotline(),
});
