import { watchedValue } from '@/common/hooks/sharedValue';
import type { DeliveryPriceAndDirections } from '@/graphql/main/booking';
import { type RequestError, toRequestError } from '@/graphql/requestError';
import { toCentavos, toPesos } from '@/utils/amounts';
import { type PaymentMethod, pricedBy, type QuotationInput } from './draft';

/** What the details of a booking need of the world around them. */
export interface PricingPorts {
  quote: (input: QuotationInput) => Promise<DeliveryPriceAndDirections>;
  readBalance: () => Promise<{ hasWallet: boolean; balance: number }>;
  /** A quotation failed. */
  onError: (error: RequestError) => void;
  alert: (content: { message: string }) => void;
}

interface PriceState {
  paymentMethod: PaymentMethod;
  /** In pesos, with the protection's fee. */
  total?: number;
  /** Of the quotation that gave the total. */
  hash: string | null;
  quoting: boolean;
  /** Null until the balance is known. */
  hasWallet: boolean | null;
  walletBalance: number;
  /** It couldn't be read, and the last one may be from before a payment. */
  hasBalanceFailed: boolean;
  /** The payment has just turned back to cash. */
  insufficientFunds: boolean;
}

export const covers = (balance: number, price: number | undefined) => toCentavos(balance) >= toCentavos(price);

export type Pricing = ReturnType<typeof createPricing>;

/** The running total of a parcel or an errand, and whether the wallet can pay it. Answers may come in any order. */
export function createPricing(ports: PricingPorts, total?: number) {
  const state = watchedValue<PriceState>({
    paymentMethod: 'CASH',
    total,
    hash: null,
    quoting: false,
    hasWallet: null,
    walletBalance: 0,
    hasBalanceFailed: false,
    insufficientFunds: false,
  });
  let latest: Promise<unknown> | undefined;
  let balanceReads = 0;

  function update(changes: Partial<PriceState>) {
    const next = { ...state.get(), ...changes };
    const short = next.paymentMethod === 'ZARVIKWALLET' && !covers(next.walletBalance, next.total);
    state.set(short ? { ...next, paymentMethod: 'CASH', insufficientFunds: true } : next);
  }

  /** Gives nothing when the quotation failed, or when a later one was asked for meanwhile. */
  function ask(input: QuotationInput): Promise<DeliveryPriceAndDirections | undefined> {
    update({ quoting: true });
    const run: Promise<DeliveryPriceAndDirections | undefined> = ports.quote(input).then(
      (answer) => {
        if (run !== latest) return undefined;
        const { price, insuranceFee } = answer.pricing;
        update({ total: toPesos(toCentavos(price) + toCentavos(insuranceFee)), hash: answer.hash, quoting: false });
        return answer;
      },
      (fault) => {
        if (run !== latest) return undefined;
        update({ quoting: false });
        ports.onError(toRequestError(fault));
        return undefined;
      },
    );
    latest = run;
    return run;
  }

  return {
    state,
    setPaymentMethod: (paymentMethod: PaymentMethod) => update({ paymentMethod }),
    closeNotice: () => update({ insufficientFunds: false }),

    async getWalletBalance() {
      const read = ++balanceReads;
      update({ hasBalanceFailed: false });
      try {
        const { hasWallet, balance } = await ports.readBalance();
        if (read === balanceReads) update({ hasWallet, walletBalance: balance });
      } catch (fault) {
        console.log('[Delivery] Balance:', fault);
        if (read === balanceReads) update({ hasWallet: null, hasBalanceFailed: true });
      }
    },

    reprice: (input: QuotationInput) => void ask(input),

    /** Resolves once no quotation is under way. */
    async settled() {
      while (state.get().quoting) await latest;
    },

    /**
     * The quotation that is booked, with the total to pay: prices may have changed since the last one. If the wallet
     * then falls short, there is nothing to book yet.
     */
    async finalQuotation(input: QuotationInput) {
      const answer = await ask(input);
      const { total, paymentMethod } = state.get();
      if (!answer || total === undefined || paymentMethod !== input.paymentMethod) return undefined;
      return { answer, priced: { ...pricedBy(answer), paymentMethod, initialPrice: total } };
    },
  };
}
