import type { Service } from '../service.ts';
import { recallBills } from './past.ts';
import { billsload } from './resolvers.ts';

export const bills: Service = { endpoints: [billsload], opens: ['BILLS'], past: recallBills };
