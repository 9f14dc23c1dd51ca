import { type Endpoint, readSchema } from '../service.ts';
import { inDays } from '../world/dates.ts';
import { billerResolvers } from './billers.ts';
import { favoriteResolvers } from './favorites.ts';
import { fundResolvers } from './funds.ts';
import { paymentResolvers } from './payments.ts';
import { transactionResolvers } from './transactions.ts';

const BANNERS = [
  ['Never miss a due date', '/pictures/bills-ad-reminder.png'],
  ['Receipts you can keep', '/pictures/bills-ad-receipts.png'],
];

export const billsload: Endpoint = {
  path: '/billsload/graphql',
  schema: readSchema('billsload'),
  resolvers: {
    ...billerResolvers,
    ...favoriteResolvers,
    ...fundResolvers,
    ...paymentResolvers,
    ...transactionResolvers,

    getAdvertisements: ({ input }) =>
      (input?.service === 'BILLS' ? BANNERS : []).map(([title, filename], index) => ({
        id: String(index + 1),
        title,
        description: title,
        type: '2',
        postingStartDate: inDays(-30),
        postingEndDate: inDays(60),
        filename,
        displayOrder: index + 1,
      })),
  },
};
