import { address } from './address/resolvers.ts';
import { auth } from './auth/resolvers.ts';
import { billsload } from './billsload/resolvers.ts';
import { enterprise } from './enterprise/resolvers.ts';
import { main } from './main/resolvers.ts';
import { maps } from './maps/resolvers.ts';
import { quotation } from './quotation/resolvers.ts';
import type { Endpoint } from './service.ts';
import { vouchers } from './vouchers/resolvers.ts';
import { wallet } from './wallet/resolvers.ts';

/** Every service of the sandbox. A service is a folder with its schema and its resolvers. */
export const endpoints: Endpoint[] = [main, auth, address, maps, quotation, vouchers, wallet, enterprise, billsload];
