import { SUPPORT_EMAIL } from '@/environment';
import { formatHotline } from '@/utils/support';
import { serviceTerms } from './serviceTerms';

// Only the terms of bills have a section about the PIN.
const { PERSONAL_IDENTIFICATION_NUMBER: _, ...sections } = serviceTerms({
  name: 'zarvikload',
  purpose: 'prepaid load',
  definitions: {
    Account: 'your registration with Zarvik under your mobile number.',
    App: 'the Zarvik mobile application.',
    Load: 'prepaid credit, or a package of calls, texts, data or game items.',
    Network: 'a company whose load can be bought through the service.',
    Partner: 'a company that takes part in delivering your load.',
    Recipient: 'the mobile number or account that you name for a load.',
    'Reference Number': 'the number under which a transaction can be found.',
    'Service Fee': 'the charge for a purchase of load, shown before you confirm it.',
    Transaction: 'a purchase that you have confirmed in the app.',
    User: 'anybody who uses the service.',
    Wallet: 'the electronic money account from which load is paid.',
  },
  mainService: {
    title: 'Send and Receive Load.',
    content:
      "You choose a network, a recipient and a load, and pay from your wallet. Load usually arrives within minutes and is valid as its network says. Once delivered it can't be taken back, so please check the recipient before you pay.",
  },
  email: SUPPORT_EMAIL,
  telephone: formatHotline(),
});

export const termsAndConditionsDetails = sections;
