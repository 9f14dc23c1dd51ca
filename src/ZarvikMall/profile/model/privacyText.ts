import { type LegalText, lettered } from './legalText';

export const PRIVACY_TEXT: LegalText = {
  'ACCOUNT AND DATA PRIVACY': [
    [
      'Brimvale runs zarvikmall. This policy tells you what we learn about you when you use the shop, why we need it and what you can ask of us.',
      'You shop with your Zarvik account. Keep its password and the PINs of your zarvikwallet to yourself: we will never ask you for them.',
      'Under the Data Privacy Act of 2012 you have the right to:',
    ],
    lettered(')', [
      'know what we keep about you, and get a copy of it;',
      'have it corrected;',
      'object to its use, and have it deleted where the law allows;',
      'complain to the National Privacy Commission.',
    ]),
    [
      'We do not sell your personal data.',
      'A store learns only what it needs to pack and deliver your order.',
      'We keep your data for as long as you have an account, and records of orders for as long as tax law asks.',
      'If you think that somebody else has used your account, please tell us at once.',
    ],
  ],
  'DATA COLLECTED': [
    ['When you use the shop, we collect:'],
    lettered('.)', [
      'your name;',
      'your mobile number and e-mail address;',
      'your delivery addresses, with their receivers and their places on the map;',
      'what you put into your cart and what you order;',
      'how you paid, but never your card number or bank password;',
      'the messages that you send us;',
      'the kind of phone and the version of the app that you use.',
    ]),
  ],
  'USE OF THE INFORMATION': [
    ['We use this information to:'],
    lettered('.)', [
      'keep your account;',
      'work out shipping fees and delivery dates;',
      'take your payments and make refunds;',
      'have your orders packed and delivered;',
      'tell you how your orders stand;',
      'answer your questions and settle complaints;',
      'detect fraud and the misuse of vouchers;',
      'find faults and make the shop better;',
      'do what the law requires of us.',
    ]),
  ],
  'WITHDRAWAL OF CONSENT (TO THE USE AND PROCESSING OF PERSONAL DATA)': [
    [
      'You can withdraw your consent at any time through Contact Us. We then stop using your data, except to finish open orders and where the law makes us keep it. Without it we cannot take new orders from you.',
    ],
  ],
  'UPDATE/CORRECTION OF DATA': [
    [
      'You can change your name and e-mail address in your Zarvik profile, and your addresses under My Addresses. For anything else, write to us and we will correct it.',
    ],
  ],
  'COOKIES AND USAGE DATA': [
    [
      'The app keeps a little data on your phone, such as your customer record and your searches. Payment pages may set cookies of their own, which they need to complete your payment.',
    ],
  ],
  'TRACKING AND USAGE DATA': [
    [
      'We count which screens are opened, to learn where people get stuck.',
      'Our servers note when a request came, and from which network address.',
      'We look at these figures in sums, unless we are looking into a fault or a fraud.',
      'We do not follow you into other apps or websites.',
    ],
  ],
  'SECURITY OF DATA': [
    [
      'Your data travels encrypted, and only staff who need it for their work can see it. No system is perfectly safe: if your data is ever exposed, we will tell you and the authorities as the law requires.',
    ],
  ],
  'SERVICE PROVIDERS': [
    [
      'Stores, couriers, the PayVorna gateway, a map service and the companies that host our systems help us run the shop.',
      'Each gets only the data that its task needs, and may not use it for anything else.',
    ],
  ],
  'CHILDREN’S PRIVACY': [
    [
      'The shop is not meant for people under 18, unless a parent or guardian shops with them.',
      'If you learn that a child has given us personal data without such consent, tell us and we will delete it.',
    ],
  ],
  AMENDMENTS: [
    [
      'We may change this policy. The version on this page is the one that applies.',
      'We will tell you in the app before an important change takes effect.',
    ],
  ],
};
