import { initGraphQLTada } from 'gql.tada';
import type { introspection } from '../schemas/mall';

/** The shop sends ids and pesos as numbers or as strings. */
export type Key = string | number;
export type Amount = string | number;

/** 0 is placed, 1 confirmed, 2 to ship, 3 to receive, 4 delivered and 5 cancelled. */
export type MallOrderStatus = 0 | 1 | 2 | 3 | 4 | 5;

/** A `franchiseeCode` marks a reseller. */
export interface MallCheckoutConsumer {
  franchiseeCode?: string | null;
  franchiseeAccountType?: string | null;
  referralCode?: string | null;
}

interface Stop {
  name: string;
  address: string;
}

export const graphql = initGraphQLTada<{
  introspection: introspection;
  disableMasking: true;
  scalars: {
    Key: Key;
    Amount: Amount;
    JSON: unknown;
    ConsumerJSON: MallCheckoutConsumer;
    OrderStatusJSON: { status: MallOrderStatus; date: string; description?: string };
    PaymentsJSON: { grandTotal: Amount; shippingFee: Amount };
    LocationJSON: { origin: Stop; destination: Stop };
    /** Steps that haven't happened yet have an empty date. */
    LogsJSON: { key: string; date: string }[];
    DiscountsJSON: { totalDiscount: Amount };
    CartEntryJSON: { userid: Key; branchid: Key; productid: Key; quantity: number };
  };
}>();
