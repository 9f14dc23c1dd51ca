import type { Service } from '../service.ts';
import { vouchers } from './resolvers.ts';

export const promotions: Service = { endpoints: [vouchers] };
