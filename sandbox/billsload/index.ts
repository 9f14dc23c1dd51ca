import type { Service } from '../service.ts';
import { REGULAR, recallBillsAndLoads, recallRegular } from './past.ts';
import { billsload } from './resolvers.ts';

export const bills: Service = {
  endpoints: [billsload],
  people: [
    { mobile: REGULAR, name: ['Dolores', 'Magsino'], wallet: {} },
    { mobile: '9170000081', name: ['Paolo', 'Reyes'], wallet: { balance: 52_00 } },
  ],
  past: recallBillsAndLoads,
  longPast: recallRegular,
};
