import { SHOP_SUPPORT_EMAIL } from '@/environment';
import type { LegalText } from './legalText';

export const TERMS_TEXT: LegalText = {
  'GENERAL TERMS': [
    [
      'Brimvale runs zarvikmall, a marketplace in which independent stores sell their products. By using it you agree to these terms.',
      'You must be at least 18 years old, or shop with the consent of a parent or guardian.',
      'Each store is responsible for its products, their descriptions and their prices. What you buy, you buy from that store.',
      'Prices are in Philippine pesos. An order stands once it is paid. If a store cannot fill it, you get your money back.',
      'We may change these terms. An order keeps the terms under which it was placed.',
    ],
  ],
  PAYMENT: [
    ['You can pay in these ways:'],
    {
      bullets: [
        'Credit card',
        'The PayVorna gateway',
        'Bank transfer, or over the counter at banks and non-banks',
        'Your zarvikwallet',
      ],
    },
  ],
  DELIVERY: [
    [
      'Each store sends its own parcel and charges its own shipping fee, which you see before you order. Not every store delivers everywhere.',
      'Delivery dates are estimates. Weather, holidays and pre-orders can delay a parcel.',
      'Please check the address and the contact number, and see that somebody is there to receive the parcel.',
    ],
  ],
  RETURNS: [
    [
      'If a product is damaged, faulty or not what you ordered, tell us within seven days of its delivery and keep its packaging. The store will replace it or refund you. Your rights under the Consumer Act of the Philippines remain.',
    ],
  ],
  DISPUTES: [
    [
      'If you and a store disagree, write to us with your order ID. We will hear both sides and propose a solution. You may also turn to the Department of Trade and Industry.',
    ],
  ],
  VOUCHERS: [
    [
      'A voucher holds only for the stores, products and days that it names, and only until its limit is reached.',
      'It cannot be exchanged for money. A refund covers what you paid, without the value of the voucher.',
      'We may cancel a voucher that was obtained or used dishonestly.',
    ],
  ],
  'INTELLECTUAL PROPERTY': [
    [
      'The name zarvikmall, the app and its design belong to Brimvale. The pictures and brands of products belong to the stores or their makers.',
      'You may use the shop for your own shopping and share links to its products.',
      'Without our written consent you may not:',
    ],
    {
      bullets: [
        'Republish what the shop shows',
        'Sell or rent out its content',
        'Copy its design or its software',
        'Collect its data with programs',
        'Use our name or marks as your own',
        'Remove notices of ownership',
      ],
    },
  ],
  'WARRANTIES ON THE USE OF PLATFORM': [
    [
      'You promise that what you tell us is true, that you pay only with means that are yours, and that you use the shop lawfully.',
      'We work to keep the shop running and correct, but cannot promise that it is always available or free of errors.',
    ],
  ],
  'LINKS TO OTHER WEBSITES': [
    [
      'The shop can lead you to the pages of others, such as your bank. Their own terms apply there, and we are not responsible for them.',
      'RECEIVING OF EMAIL FOR UPDATES AND OTHER PURPOSES',
      'We may send you e-mails about your orders, your account and our offers. You can ask us to stop the offers at any time.',
    ],
  ],
  TERMINATION: [
    [
      'You can stop using the shop whenever you like. We may suspend or close an account that breaks these terms. Orders that are paid will still be delivered or refunded.',
    ],
  ],
  'LIMITATION OF LIABILITY': [
    [
      'As far as the law allows, Brimvale is liable for no more than what you paid for the order concerned, and not for indirect losses. This limit does not cover fraud or gross negligence.',
    ],
  ],
  SEVERABILITY: [['If a court finds one of these terms invalid, the others still apply.']],
  'GOVERNING LAW': [['These terms are governed by the laws of the Republic of the Philippines.']],
  'CONTACT US': [[`If you have a question about these terms, write to ${SHOP_SUPPORT_EMAIL}`]],
};
