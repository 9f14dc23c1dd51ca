import { FOOD_HOTLINE, FOOD_OPERATOR, FOOD_PAYMENT_GATEWAY, FOOD_SUPPORT_EMAIL } from '@/environment';
import { bullets, type LegalSection, paragraphs } from './section';

export const SamplePolicy = paragraphs(
  `Welcome to zarvikfood, the food ordering platform that ${FOOD_OPERATOR} operates in the Zarvik app. These terms apply whenever you browse restaurants or place an order with us.`,
  'zarvikfood and zarvikfood revuzu are two separate services. With zarvikfood you order from a partner merchant. With zarvikfood revuzu a driver buys your order for you, for a service fee, at a restaurant that is not our partner, and prices there may differ from those shown.',
  'The vouchers and promotions of the two services are distinct. What is offered for one cannot be used with the other unless its mechanics say so.',
  'By using the platform you confirm that you are of legal age, or have the consent of a parent or guardian, and that you have read and accept these terms. If you do not accept them, please do not place an order.',
  'We may change these terms. The version in the app when you place an order is the one that applies to that order.',
);

export const TermsAndConditions = {
  DEFINITIONS: {
    title: 'DEFINITIONS',
    content:
      'zarvikfood, or the platform, is the part of the Zarvik app that connects you with merchants who prepare food and drinks, and with drivers who deliver them. We pass on your order and your payment. We do not prepare the food ourselves.',
  },
  USE_OF_THE_PLATFORM: {
    title: 'USE OF THE PLATFORM',
    content:
      'To order you need a zarvikfood account, which is made from your Zarvik account at your first visit, and a zarvikwallet account that is verified or awaiting verification. You agree to give true and complete details with every order, above all the name, mobile number and address of the person who receives it.',
  },
  RESTRICTIONS: {
    title: 'RESTRICTIONS',
    content: `${FOOD_OPERATOR} may suspend or close your account if you:`,
    listContent: bullets(
      'place orders that you do not mean to receive or pay for;',
      "use another person's account, wallet or details without their consent;",
      'misuse vouchers or promotions, for example through several accounts;',
      'threaten or harass a driver, a merchant or our staff, or interfere with the working of the platform.',
    ),
  },
  ORDERS: {
    title: 'ORDERS',
    content:
      'Please check the items, the address and the total before you place an order. It is confirmed when the merchant accepts it. Special instructions are passed on to the merchant, who may not be able to follow all of them; if you have an allergy, ask the merchant before you order. A receipt is sent to the e-mail address of your account.',
  },
  PRODUCT_POLICY: {
    title: 'PRODUCT POLICY',
    multiContent: [
      {
        content: 'The merchant answers for the following concerns, and we will take them up with the merchant for you:',
        listContent: bullets(
          'an item is missing;',
          'an item is not the one that you ordered;',
          'the quantity or size is wrong;',
          'the food is spoiled or past its date;',
          'the food is undercooked or burnt;',
          'the food contains something that does not belong in it.',
        ),
      },
      {
        content: 'We take it up with the driver when the food was mishandled on the way, that is, when:',
        listContent: bullets(
          'it was spilled or crushed;',
          'its seal or packaging was opened;',
          'a part of it was lost or left behind.',
        ),
      },
    ],
  },
  DELIVERY: {
    title: 'DELIVERY',
    content:
      'Delivery times are estimates. They depend on the merchant, the traffic and the weather. A delivery counts as missed, and the order may still be charged, when:',
    listContent: bullets(
      'nobody is at the address to receive it;',
      'the driver cannot reach you by phone within ten minutes of arriving;',
      'the address is wrong or incomplete;',
      'the driver is not let in, or the place cannot be reached safely.',
    ),
    extentedContent:
      'Please check your order when it arrives. Report a problem within 24 hours, with the reference number and a photo of the food.',
  },
  PICK_UP_ORDER: {
    title: 'PICK-UP ORDER',
    content: paragraphs(
      'Where a merchant offers pick-up, you collect the order yourself and pay no delivery fee. The app tells you when it is ready. Show its reference number at the counter.',
      'Merchants hold a ready order for one hour, or until they close if that is sooner. After that they may dispose of it, and it is not refunded.',
    ),
  },
  PAYMENT: {
    title: 'PAYMENT',
    content: 'Prices are in Philippine pesos and include tax. You can pay:',
    listContent: bullets(
      'with zarvikwallet, confirmed with your transaction PIN or a one-time code when you place the order;',
      'in cash on delivery, within the limits that the checkout shows for your account.',
    ),
    extentedContent:
      'The total in the checkout, with its delivery fee, service fee and discounts, is the amount that you pay. A driver will never ask you for your PIN or code.',
  },
  CANCELLATION: {
    title: 'CANCELLATION',
    content: paragraphs(
      'An order can be cancelled:',
      'a.) by you, free of charge, as long as the merchant has not accepted it;',
      'b.) by the merchant, the driver or us, when the merchant does not answer, an item has run out or no driver can be found.',
      'Once the merchant has begun to prepare an order, you can no longer cancel it.',
    ),
  },
  REFUND: {
    title: 'REFUND',
    content: 'What you have paid is refunded, in full or for the items concerned, when:',
    listContent: bullets(
      'the order is cancelled as described above;',
      'the merchant takes an item off the order;',
      'the order does not arrive, through no fault of yours;',
      'we confirm a product concern or that the food was mishandled.',
    ),
    extentedContent: 'Refunds go to your zarvikwallet. We tell you in the app when one has been made.',
  },
  COMPLAINTS: {
    title: 'COMPLAINTS',
    content: `Our customer service is glad to help. Call ${FOOD_HOTLINE}, write to ${FOOD_SUPPORT_EMAIL} or use Contact Us in the app, and have the reference number of your order at hand.`,
  },
  DISPUTES: {
    title: 'DISPUTES',
    content: `The sale of the food is between you and the merchant, and so is any dispute about it. ${FOOD_OPERATOR} is not a party to that sale, but will help both sides to settle the matter.`,
  },
  INDEMNIFICATION: {
    title: 'INDEMNIFICATION',
    content: `You agree to hold us and our card and online payment gateway, ${FOOD_PAYMENT_GATEWAY}, free from claims and costs that arise from:`,
    listContent: bullets(
      'your breach of these terms;',
      'your breach of the law or of the rights of others;',
      'the use of your account by somebody whom you allowed to use it.',
    ),
  },
  LIMITATION_OF_LIABILITY: {
    title: 'LIMITATION OF LIABILITY',
    content: `As far as the law allows, neither we nor ${FOOD_PAYMENT_GATEWAY} are liable for indirect losses, or for delays and failures beyond our control. Where we are liable, it is up to the amount of the order concerned. Your rights as a consumer remain as they are.`,
  },
  MERCHANT_LIABILITY: {
    title: 'MERCHANT LIABILITY',
    content:
      'Merchants are responsible for their goods: for their quality, safety, ingredients and packaging, for the descriptions and prices in their menus, and for the permits that their business needs.',
  },
  SEVERABILITY: {
    title: 'SEVERABILITY',
    content: 'If a part of these terms is found to be invalid, the other parts remain in force.',
  },
  GOVERNING_LAW: {
    title: 'GOVERNING LAW',
    content: 'These terms are governed by the laws of the Republic of the Philippines.',
  },
} satisfies Record<string, LegalSection>;
