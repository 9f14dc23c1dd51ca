import { merge, watchedValue } from '@/common/hooks/sharedValue';
import type { DeliveryPriceAndDirections } from '@/graphql/main/booking';
import {
  type Amount,
  type OrderData,
  type Payer,
  type PricedOrder,
  type QuotationInput,
  routeInput,
  type SetOrderData,
} from './draft';
import { cargoOf, FIRST_ITEM_LISTS, FOOD, type ItemLists, itemValueNote, listsAfter, OTHERS } from './entryRules';
import { createPricing, type PricingPorts } from './pricing';

export interface ParcelPorts extends PricingPorts {
  quoteProtection: (amount: number) => Promise<{ hash: string | null; data: { insuranceFee: number } | null }>;
}

export interface ParcelChoices extends ItemLists {
  collectPaymentFrom: Payer;
  itemDescription: string;
  otherItem: string;
  notes: string;
  isExpress: boolean;
  isCashOnDelivery: boolean;
  cashOnDelivery: Amount;
  insuranceCheck: boolean;
  insuItemValue: Amount;
  insuranceFee: number;
  insuranceHash: string | null;
  insuranceLoading: boolean;
  insuError: boolean;
  /** No policy covers the item value that was last asked for. */
  noQuotation: boolean;
}

export interface ParcelDraft {
  orderData: OrderData;
  setOrderData: SetOrderData;
  /** The one that the vehicle was chosen with. */
  quotation: DeliveryPriceAndDirections;
}

export type ParcelForm = ReturnType<typeof createParcelForm>;

/** The choices of a parcel and their price. What `confirm` gives is what was priced. */
export function createParcelForm({ orderData, setOrderData, quotation }: ParcelDraft, ports: ParcelPorts) {
  const pricing = createPricing(ports, quotation.pricing.price);
  const choices = watchedValue<ParcelChoices>({
    collectPaymentFrom: orderData.collectPaymentFrom,
    itemDescription: orderData.cargo,
    otherItem: '',
    notes: orderData.notes,
    isExpress: orderData.isExpress,
    isCashOnDelivery: orderData.isCashOnDelivery,
    cashOnDelivery: orderData.cashOnDelivery,
    insuranceCheck: true,
    insuItemValue: 2000,
    insuranceFee: 0,
    insuranceHash: null,
    insuranceLoading: false,
    insuError: false,
    noQuotation: false,
    ...FIRST_ITEM_LISTS,
  });
  const choose = (changes: Partial<ParcelChoices>) => merge(choices, changes);
  /** The protection quotation whose answer counts. */
  let asked: { amount: number; answered: Promise<void> } | undefined;

  const isProtected = () => choices.get().insuranceCheck && choices.get().itemDescription !== FOOD;
  const itemValue = () => Number(choices.get().insuItemValue) || 0;

  function input(): QuotationInput {
    const { isExpress, isCashOnDelivery, insuranceHash } = choices.get();
    return {
      ...routeInput(orderData),
      quotationHash: quotation.hash,
      vehicleTypeId: orderData.vehicleTypeId,
      isExpress,
      isCashOnDelivery,
      insuranceHash,
      paymentMethod: pricing.state.get().paymentMethod,
    };
  }

  function chooseAndPrice(changes: Partial<ParcelChoices>) {
    choose(changes);
    pricing.reprice(input());
  }

  function recomputeInsuranceDelivery(insuranceHash: string | null) {
    if (!insuranceHash) asked = undefined;
    chooseAndPrice({ insuranceHash, insuranceLoading: false });
  }

  function fetchInsuranceFee() {
    if (!isProtected()) return;
    const amount = itemValue();
    const answered: Promise<void> = ports.quoteProtection(amount).then(
      ({ data, hash }) => {
        if (answered !== asked?.answered) return;
        if (!data) return choose({ noQuotation: true, insuranceLoading: false });
        choose({ insuranceFee: data.insuranceFee, insuError: false, noQuotation: false });
        recomputeInsuranceDelivery(hash);
      },
      () => {
        if (answered !== asked?.answered) return;
        choose({ insuranceCheck: false, insuError: true });
        recomputeInsuranceDelivery(null);
      },
    );
    asked = { amount, answered };
    choose({ insuranceLoading: true });
  }

  /** Waits for protection and total; false when either changed a choice, which the person has to see first. */
  async function settle(): Promise<boolean> {
    const wasProtected = isProtected();
    const { paymentMethod } = pricing.state.get();
    // On a phone, a press of the button doesn't take the focus from the item value.
    if (asked?.amount !== itemValue()) fetchInsuranceFee();
    while (choices.get().insuranceLoading || pricing.state.get().quoting) {
      await asked?.answered;
      await pricing.settled();
    }
    return isProtected() === wasProtected && pricing.state.get().paymentMethod === paymentMethod;
  }

  return {
    pricing,
    choices,
    choose,
    fetchInsuranceFee,

    open() {
      pricing.getWalletBalance();
      fetchInsuranceFee();
    },

    setCollectPaymentFrom(collectPaymentFrom: Payer) {
      if (collectPaymentFrom === 'SENDER' && choices.get().isCashOnDelivery) {
        ports.alert({ message: 'Cannot collect payment from sender on cash on deliveries.' });
      } else choose({ collectPaymentFrom });
    },

    setItemDescription(itemDescription: string) {
      choose({ itemDescription, ...listsAfter(itemDescription, choices.get()) });
      if (itemDescription === FOOD) recomputeInsuranceDelivery(null);
      else fetchInsuranceFee();
    },

    setInsuranceCheck(insuranceCheck: boolean) {
      choose({ insuranceCheck });
      if (insuranceCheck) fetchInsuranceFee();
      else recomputeInsuranceDelivery(null);
    },

    setExpress: (isExpress: boolean) => chooseAndPrice({ isExpress }),

    setCashOnDelivery: (isCashOnDelivery: boolean) =>
      chooseAndPrice({
        isCashOnDelivery,
        cashOnDelivery: 0,
        ...(isCashOnDelivery && { collectPaymentFrom: 'RECIPIENT' }),
      }),

    /** The summary's copy of the draft; nothing when the person has to look again. */
    async confirm(): Promise<PricedOrder | undefined> {
      if (!(await settle())) return;
      const problem = (isProtected() && protectionProblem(choices.get())) || parcelProblem(choices.get());
      if (problem) return void ports.alert({ message: problem });

      const { collectPaymentFrom, notes, isExpress, isCashOnDelivery, cashOnDelivery } = choices.get();
      const { paymentMethod } = pricing.state.get();
      const cargo = cargoOf(choices.get());
      const chosen = { ...orderData, collectPaymentFrom, notes, isExpress, isCashOnDelivery, cashOnDelivery };
      setOrderData({ ...chosen, paymentMethod, itemDescription: cargo });
      const final = await pricing.finalQuotation(input());
      return final && { ...chosen, ...final.priced, cargo, directions: quotation.directions };
    },
  };
}

function protectionProblem({ noQuotation, insuItemValue }: ParcelChoices) {
  return noQuotation && (itemValueNote(insuItemValue)?.trim() ?? 'Insurance is currently unavailable.');
}

function parcelProblem({ itemDescription, otherItem, isCashOnDelivery, cashOnDelivery }: ParcelChoices) {
  if (!itemDescription) return 'Please select item description';
  if (itemDescription === OTHERS && !otherItem.trim()) return 'Please describe your item.';
  if (!isCashOnDelivery) return undefined;
  if (Number(cashOnDelivery) === 0) return 'Please input Cash on Delivery amount.';
  if (Number(cashOnDelivery) < 1) return 'Cash on Delivery amount must be greater than or equal to PHP 1.00';
}
