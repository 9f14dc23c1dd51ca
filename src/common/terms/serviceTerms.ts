/** An entry of a nested list. Its `title` is the number, such as "1.". */
interface TermsSubEntry {
  title?: string;
  content?: string;
  isSubContentTitleBold?: boolean;
}

interface TermsEntry {
  /** The bold beginning of the paragraph. `content` follows on the same line. */
  title?: string;
  content?: string;
  isContentBold?: boolean;
  subContent?: TermsSubEntry[];
}

export interface TermsSection {
  title?: string;
  content?: string;
  listContent?: TermsEntry[];
}

interface ServiceDescription {
  /** The name that users see, such as "zarvikbills". */
  name: string;
  /** What the service is for, such as "bill payment". */
  purpose: string;
  definitions: Record<string, string>;
  /** The section about the main function: its bold title and its text. */
  mainService: { title: string; content: string };
  email: string;
  telephone: string;
}

/** The terms and conditions that bills and load share, with the details of one of them. */
export function serviceTerms({ name, purpose, definitions, mainService, email, telephone }: ServiceDescription) {
  return {
    WM_PARAGRAPH_1: {
      content: `These Terms and Conditions govern your use of ${name}, the ${purpose} service of the Zarvik app.`,
    },
    WM_PARAGRAPH_2: {
      content: `Please read them before you use ${name}. By using the service you confirm that you have read and understood them and that you agree to them.`,
    },
    WM_PARAGRAPH_3: {
      content: 'If you do not agree to any part of these terms, please do not use the service.',
    },
    WM_PARAGRAPH_4: {
      content:
        'These terms apply together with the terms of your Zarvik account and, where you pay with it, of your wallet.',
    },
    WM_PARAGRAPH_5: {
      content: 'We keep the current version in the app, where you can read it at any time.',
    },
    DEFINITION_OF_TERMS: {
      title: 'DEFINITION OF TERMS',
      listContent: Object.entries(definitions).map(([term, meaning]) => ({
        title: `“${term}”`,
        content: ` - ${meaning}`,
      })),
    },
    // The terms of bills have this key too.
    ACCESS_TO_ZARVIKLOAD: {
      title: `ACCESS TO ${name}`,
      listContent: [
        { content: `You reach ${name} through the Zarvik app on a phone with an internet connection.` },
        { content: 'Your network provider may charge you for the data that the app uses. Those charges are yours.' },
      ],
    },
    REGISTRATION: {
      title: 'REGISTRATION',
      listContent: [
        { content: 'You need a Zarvik account under your own mobile number.' },
        { content: 'You agree to give true and complete details and to keep them up to date.' },
        { content: 'We may ask for proof of your identity where the law or the safety of your account calls for it.' },
      ],
    },
    OTHER_TERMS: {
      title: 'OTHER TERMS',
      listContent: [
        { content: 'You must be of legal age, or have the consent of a parent or guardian, to use the service.' },
        { content: 'Partners whose services you reach through the app may have terms of their own.' },
        { content: 'Promotions are subject to the mechanics that are published with them.' },
        { content: 'The service may be unavailable for a time while we maintain or improve it.' },
      ],
    },
    OBLIGATIONS_OF_THE_USER: {
      title: 'OBLIGATIONS OF THE USER',
      listContent: [
        { content: 'Use the service only for lawful purposes and for transactions of your own.' },
        {
          content:
            'Check every detail and the amount before you confirm. A confirmed transaction is processed as entered.',
        },
        {
          content: 'You agree that you will not:',
          subContent: [
            { title: '1.', content: 'use the account of another person without their consent;' },
            { title: '2.', content: 'use the service to hide where money comes from or to deceive anybody;' },
            { title: '3.', content: 'try to get around the security of the app or of our partners;' },
            { title: '4.', content: 'copy, change or resell any part of the service.' },
          ],
        },
        { content: 'Keep your phone, password and codes to yourself.' },
        { content: 'Tell us at once when your phone is lost or when you notice a transaction that is not yours.' },
      ],
    },
    SERVICES: {
      title: 'SERVICES',
      listContent: [
        { title: mainService.title, content: ` ${mainService.content}` },
        { content: 'We may add, change or end services. What you have paid for is completed or refunded.' },
      ],
    },
    LIMITS: {
      title: 'LIMITS',
      content:
        'Transactions are subject to the limits of your wallet and of the partner concerned. The app tells you when an amount is outside them.',
    },
    FEES_AND_OTHER_CHARGES: {
      title: 'FEES AND OTHER CHARGES',
      listContent: [
        {
          title: 'Fees, Rates and Other Charges.',
          content: ' The fees of a transaction are shown before you confirm it and are part of the total that you pay.',
        },
        { content: 'Fees may change. A change never applies to a transaction that you have already confirmed.' },
      ],
    },
    TRANSACTION_HISTORY: {
      title: 'TRANSACTION HISTORY',
      content: 'Your transactions and their status are listed under Activities. Please check them regularly.',
    },
    DISPUTE_AND_UNAUTHORIZED_TRANSACTIONS: {
      title: 'DISPUTE AND UNAUTHORIZED TRANSACTIONS',
      listContent: [
        { content: 'Report a transaction that you dispute within fifteen days, with its reference number.' },
        {
          content: 'We look into every report and tell you the outcome. Until then the transaction stands as recorded.',
        },
      ],
    },
    USERS_ACCOUNTABILITY: {
      title: 'USER’S ACCOUNTABILITY',
      listContent: [
        { content: 'You are accountable for the transactions that are confirmed with your password, PIN or code.' },
        { content: 'You are accountable for the details that you enter, such as account and mobile numbers.' },
        { content: 'You are accountable for paying in time, so that a payment can be posted before it is due.' },
        { content: 'You are accountable for charges of a partner that come from a late or wrong payment of yours.' },
        { content: 'Once you have reported a lost phone or a stolen code, later transactions are no longer on you.' },
      ],
    },
    PERSONAL_IDENTIFICATION_NUMBER: {
      title: 'PERSONAL IDENTIFICATION NUMBER (PIN)',
      listContent: [
        {
          content:
            'Payments from your wallet are confirmed with your PIN. Never give it to anybody: our staff will never ask for it.',
        },
      ],
    },
    TERMINATION_AND_SUSPENSION_OF_ACCOUNT: {
      title: 'TERMINATION AND SUSPENSION OF ACCOUNT',
      listContent: [
        { content: 'You may stop using the service and ask for your account to be deleted at any time.' },
        { content: 'We may suspend or close an account that is used against the law or against these terms.' },
      ],
    },
    LIMITATION_OF_LIABILITY: {
      title: 'LIMITATION OF LIABILITY',
      listContent: [
        { content: 'We answer for the service that we provide, with the care that the law asks of us.' },
        { content: 'We are not liable for details that were entered wrongly.' },
        { content: 'We are not liable for goods and services of partners.' },
        { content: 'We are not liable for delays of networks, banks or partners that we cannot control.' },
        { content: 'We are not liable for events such as disasters, power failures and acts of government.' },
        { content: 'We are not liable for losses that come from a shared password, PIN or code.' },
        {
          content:
            'Where we are liable, it is up to the amount of the transaction concerned, unless the law says otherwise.',
        },
      ],
    },
    DATA_PRIVACY_POLICY_AND_INFORMATION_COLLECTION: {
      title: 'DATA PRIVACY POLICY AND INFORMATION COLLECTION',
      listContent: [
        { content: 'We handle personal data under the Data Privacy Act of 2012 and our Privacy Policy.' },
        { content: 'We collect the details that you give us when you register and when you make a transaction.' },
        { content: 'We keep records of your transactions, such as amount, time, partner and reference number.' },
        { content: 'We collect technical details of your phone that we need to protect your account.' },
        { content: 'We read your contacts, camera or location only when you allow it and only for what you ask for.' },
        { content: 'We use your data to provide the service, to support you and to prevent fraud.' },
        { content: 'We keep your data only as long as we need it or the law requires it.' },
        { content: 'You may ask to see, correct or delete your data, and object to its use.' },
        { content: 'You may withdraw a consent at any time. Some services then no longer work.' },
      ],
    },
    DATA_SHARING: {
      title: 'DATA SHARING',
      listContent: [
        { content: 'We share with a partner what it needs to complete your transaction.' },
        { content: 'We share data with authorities where the law requires it.' },
        { content: 'We do not sell your personal data.' },
      ],
    },
    SECURITY: {
      title: 'SECURITY',
      content:
        'We protect your data and your transactions with technical and organisational measures and review them regularly.',
    },
    PUBLICITY: {
      title: 'PUBLICITY',
      content: 'Names, logos and designs in the app belong to their owners and may not be used without their consent.',
    },
    GOVERNING_LAW: {
      title: 'GOVERNING LAW',
      listContent: [
        { content: 'These terms are governed by the laws of the Republic of the Philippines.' },
        { content: 'Rules of the Bangko Sentral ng Pilipinas apply where a payment is subject to them.' },
      ],
    },
    VENUE: {
      title: 'VENUE',
      content: 'Disputes that cannot be settled between us are brought before the proper courts of Makati City.',
    },
    NON_WAIVER_OF_RIGHTS: {
      title: 'NON WAIVER OF RIGHTS',
      content: 'A right that one of us does not use at once is not given up.',
    },
    SEVERABILITY: {
      title: 'SEVERABILITY',
      content: 'If a part of these terms is found to be invalid, the other parts remain in force.',
    },
    AMENDMENT: {
      title: 'AMENDMENT',
      content: 'We may change these terms. We announce changes in the app before they take effect.',
    },
    AGREEMENT: {
      title: 'AGREEMENT',
      listContent: [
        { content: 'By confirming a transaction you agree to these terms in their current version.' },
        { content: 'These terms are the whole agreement between us about this service.' },
      ],
    },
    CUSTOMER_CARE: {
      title: 'CUSTOMER CARE',
      listContent: [
        { content: 'We are glad to help with questions, reports and complaints.' },
        { content: `Write to ${email} or call ${telephone}.` },
      ],
    },
  } satisfies Record<string, TermsSection>;
}
