import { serviceTerms, type TermsSection } from '@/common/terms/serviceTerms';
import { SUPPORT_EMAIL } from '@/environment';
import { formatHotline } from '@/utils/support';

const shared = serviceTerms({
  name: 'zarvikwallet',
  purpose: 'electronic money',
  definitions: {
    Account: 'your zarvikwallet, under your own name and mobile number.',
    Balance: 'the electronic money in your account.',
    'Cash In': 'money that you add to your account.',
    'Cash Out': 'money that you take out of your account.',
    'Electronic Money': 'value in pesos that is kept electronically and accepted as payment.',
    MPIN: 'the four digits that open your wallet.',
    OTP: 'a code for a single use that we send to your mobile number.',
    Partner: 'a company through which you pay, cash in or cash out.',
    TPIN: 'the six digits that confirm a transaction.',
  },
  mainService: {
    title: 'Electronic Money.',
    content:
      'With your wallet you cash in, pay for services and goods, send and request money, transfer to banks and cash out.',
  },
  email: SUPPORT_EMAIL,
  telephone: formatHotline(),
});

const points = (...contents: string[]) => contents.map((content) => ({ content }));
const numbered = (...contents: string[]) => contents.map((content, index) => ({ title: `${index + 1}.`, content }));
const boldNumbered = (...contents: string[]) => [
  { subContent: numbered(...contents).map((part) => ({ ...part, isSubContentTitleBold: true })) },
];

/**
 * The sections in the order in which they are shown. They are long, so only the screen that shows them imports them.
 */
export const termsAndConditionsDetails = {
  WM_PARAGRAPH_1: shared.WM_PARAGRAPH_1,
  WM_PARAGRAPH_2: shared.WM_PARAGRAPH_2,
  WM_PARAGRAPH_3: shared.WM_PARAGRAPH_3,
  WM_PARAGRAPH_4: { content: 'These terms apply together with the terms of your Zarvik account.' },
  WM_PARAGRAPH_5: shared.WM_PARAGRAPH_5,
  DEFINITION_OF_TERMS: shared.DEFINITION_OF_TERMS,
  ACCESS_TO_ZARVIKWALLET: { ...shared.ACCESS_TO_ZARVIKLOAD, title: 'ACCESS TO zarvikwallet' },
  REGISTRATION: shared.REGISTRATION,
  OTHER_TERMS: {
    title: 'OTHER TERMS',
    listContent: points(
      'Your balance is not a deposit. It earns no interest and is not insured by the PDIC.',
      'You must be of legal age, or have the consent of a parent or guardian, to have a wallet.',
      'Partners whose services you reach through the wallet may have terms of their own.',
      'Promotions are subject to the mechanics that are published with them.',
      'The wallet may be unavailable for a time while we maintain or improve it.',
    ),
  },
  OBLIGATIONS_OF_THE_USER: {
    title: 'OBLIGATIONS OF THE USER',
    listContent: [
      ...points(
        'Use the wallet only for lawful purposes and for transactions of your own.',
        'Check every detail and the amount before you confirm. A confirmed transaction is processed as entered.',
      ),
      {
        content: 'You agree that you will not:',
        subContent: numbered(
          'use the wallet of another person, or let another person use yours;',
          'use the wallet to hide where money comes from or to deceive anybody;',
          'try to get around the security of the app or of our partners;',
          'copy, change or resell any part of the service.',
        ),
      },
      ...points(
        'Keep your details up to date, so that we can reach you.',
        'Make sure that your balance covers the amount and its fees.',
      ),
      {
        content: 'To keep your money safe:',
        isContentBold: true,
        subContent: numbered(
          'never share your MPIN, TPIN or a code, not even with somebody who says that they work for us;',
          'choose PINs that others cannot guess;',
          'protect your phone with a screen lock;',
          'tell us at once when your phone is lost or when you notice a transaction that is not yours.',
        ),
      },
    ],
  },
  SERVICES: { title: 'SERVICES', listContent: shared.SERVICES.listContent.slice(0, 1) },
  LIMITS: {
    title: 'LIMITS',
    listContent: [
      { content: 'How much your wallet holds, takes in and pays out depends on the level of your account.' },
      {
        title: 'Basic.',
        content:
          ' For accounts whose owner has given their details. The wallet holds up to ₱50,000. Up to ₱50,000 a day, ₱100,000 a month and ₱1,200,000 a year may come in, and as much go out.',
      },
      {
        title: 'Fully Verified.',
        content:
          ' For accounts whose owner has proved their identity. The wallet holds up to ₱100,000. Up to ₱100,000 a day, ₱200,000 a month and ₱2,400,000 a year may come in, and as much go out.',
      },
      {
        title: 'Enterprise.',
        content:
          ' For businesses that have handed in their documents. The wallet holds up to ₱5,000,000. Up to ₱5,000,000 a day, ₱10,000,000 a month and ₱120,000,000 a year may come in, and as much go out.',
      },
    ],
  },
  FEES_AND_OTHER_CHARGES: {
    title: 'FEES AND OTHER CHARGES',
    listContent: [
      { title: 'Transaction fees.', content: ' The app shows the fee of a transaction before you confirm it.' },
      { content: 'Partners and banks may charge fees of their own.' },
    ],
  },
  TRANSACTION_HISTORY: {
    title: 'TRANSACTION HISTORY',
    content:
      'The wallet lists every transaction with its amount, time and reference number. Please check it regularly.',
  },
  DISPUTE_AND_UNAUTHORIZED_TRANSACTIONS: {
    title: 'DISPUTE AND UNAUTHORIZED TRANSACTIONS',
    listContent: points(
      'Report a transaction that is wrong or not yours as soon as you notice it, with its reference number.',
      'We look into every report and tell you what we found. What was taken wrongly is returned to your wallet.',
    ),
  },
  ACCOUNT_DORMANCY: {
    title: 'ACCOUNT DORMANCY',
    listContent: [
      {
        content: 'An account becomes dormant when for one year nobody has:',
        subContent: [
          { title: 'a.', content: 'cashed in or received money; or' },
          { title: 'b.', content: 'paid, sent or cashed out money.' },
        ],
      },
      { content: 'We let you know before that happens. The money in a dormant account remains yours.' },
      {
        content: 'To use the account again, please contact us:',
        subContent: [
          { content: 'in the app, in the help centre of the wallet;' },
          { content: `by e-mail to ${SUPPORT_EMAIL};` },
          { content: `by telephone under ${formatHotline()};` },
          { content: 'with a valid ID at hand.' },
        ],
      },
    ],
  },
  USERS_ACCOUNTABILITY: {
    title: 'USER’S ACCOUNTABILITY',
    listContent: points(
      'You answer for the details that you give us.',
      'You answer for transactions that were confirmed with your PIN, until you report it as known to others.',
      'You answer for money that you send to a wrong number or account.',
      'You answer for taxes on what you earn through the wallet.',
      'Money that reached you by mistake has to be returned.',
    ),
  },
  OBLITAGATIONS_OF_ZARVIKWALLET_CARD_HOLDER: {
    title: 'OBLITAGATIONS OF ZARVIKWALLET CARD HOLDER',
    listContent: boldNumbered(
      'Sign the card as soon as you receive it.',
      'Keep the card and its PIN apart.',
      'Use the card yourself. It may not be lent or sold.',
      'Use the card only within your balance and limits.',
      'Return the card when your account is closed.',
    ),
  },
  PIN: {
    title: 'PERSONAL IDENTIFICATION NUMBER (PIN)',
    content:
      'Your MPIN opens the wallet and your TPIN confirms transactions. Never give them to anybody: our staff will never ask for them.',
  },
  TERMINATION_AND_SUSPENSION_OF_ACCOUNT: shared.TERMINATION_AND_SUSPENSION_OF_ACCOUNT,
  LIMITATION_OF_LIABILITY: {
    title: 'LIMITATION OF LIABILITY',
    listContent: [
      ...shared.LIMITATION_OF_LIABILITY.listContent.slice(0, -1),
      ...points(
        'We are not liable for losses from a phone whose protection was removed.',
        'We are not liable for transactions that the law obliges us to hold or refuse.',
        'We are not liable for messages of others who pretend to be us.',
      ),
      ...shared.LIMITATION_OF_LIABILITY.listContent.slice(-1),
    ],
  },
  CARD_LOSS_REPLACEMENT: {
    title: 'CARD LOSS/REPLACEMENT',
    listContent: boldNumbered(
      'Report a lost or stolen card at once, so that we can block it.',
      'You answer for what was paid with the card before your report.',
      'We replace the card for the fee that the app shows. Your balance stays as it is.',
    ),
  },
  DATA_PRIVACY_POLICY_AND_INFORMATION_COLLECTION: shared.DATA_PRIVACY_POLICY_AND_INFORMATION_COLLECTION,
  DATA_SHARING: shared.DATA_SHARING,
  SECURITY: shared.SECURITY,
  PUBLICITY: shared.PUBLICITY,
  GOVERNING_LAW: shared.GOVERNING_LAW,
  VENUE: shared.VENUE,
  NON_WAIVER_OF_RIGHTS: shared.NON_WAIVER_OF_RIGHTS,
  SEVERABILITY: shared.SEVERABILITY,
  AMENDMENT: shared.AMENDMENT,
  AGREEMENT: shared.AGREEMENT,
  CUSTOMER_CARE: shared.CUSTOMER_CARE,
} satisfies Record<string, TermsSection>;
