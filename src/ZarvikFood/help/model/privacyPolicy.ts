import { FOOD_OPERATOR, FOOD_SUPPORT_EMAIL } from '@/environment';
import { bullets, type LegalSection, paragraphs } from './section';

export const PrivacyPolicy = {
  ACCOUNT_AND_DATA_PRIVACY: {
    title: 'ACCOUNT AND DATA PRIVACY',
    content: paragraphs(
      `${FOOD_OPERATOR} operates zarvikfood and is responsible for the personal data that you give us there. We handle it under the Data Privacy Act of 2012.`,
      'Your zarvikfood account belongs to your Zarvik account. Keep your password, PINs and one-time codes to yourself: our staff, merchants and drivers will never ask for them.',
      'Tell us at once when your phone is lost, or when you notice an order that is not yours.',
      'We share with the merchant and the driver what they need to prepare and deliver your order, and with authorities what the law requires. We do not sell your personal data.',
      'When you name somebody else to receive an order, make sure that they agree to your giving us their name, number and address.',
      'We protect your data with technical and organisational measures, and keep it only as long as we need it or the law requires it.',
      'You may ask to see, correct or delete your data, object to its use, and complain to the National Privacy Commission.',
    ),
  },
  DATA_COLLECTED: {
    title: 'DATA COLLECTED',
    content: 'When you use zarvikfood we collect:',
    listContent: bullets(
      'your name, mobile number and e-mail address;',
      'delivery addresses, landmarks and the details of the people who receive your orders;',
      'the location of your phone, if you allow it;',
      'your cart, your orders and the notes that you add to them;',
      'your payment method, the vouchers that you use and whether your wallet is verified;',
      'your ratings and your messages to our customer service;',
      'technical details of your phone and of how the app is used.',
    ),
  },
  USE_OF_INFORMATION: {
    title: 'USE OF INFORMATION',
    content: 'We use this information to:',
    listContent: bullets(
      'show you the restaurants that deliver to you;',
      'pass on, deliver and track your orders;',
      'take payments and make refunds;',
      'tell you how an order is going and send you its receipt;',
      'answer your questions and complaints;',
      'prevent fraud and meet our duties under the law;',
      'improve the service and tell you about promotions.',
    ),
  },
  WITHDRAWAL_OF_CONSENT: {
    title: 'WITHDRAWAL OF CONSENT',
    content:
      'You may withdraw your consent at any time by writing to us. We then stop using your data, except for records that the law requires us to keep. Without your name, number and address we can no longer deliver to you.',
  },
  CONTACT_US: {
    title: 'CONTACT US',
    content: `For questions about this policy or about your data, write to:\n${FOOD_SUPPORT_EMAIL}`,
  },
} satisfies Record<string, LegalSection>;
