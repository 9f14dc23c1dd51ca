import type { ResultOf } from 'gql.tada';
import { merge, watchedValue } from '@/common/hooks/sharedValue';
import type { GET_PARTNER_BRANCH_ORDERS, GET_PARTNER_BRANCHES } from '@/graphql/main/partners';
import {
  type Amount,
  type OrderData,
  type PricedOrder,
  type QuotationInput,
  routeInput,
  type SetOrderData,
} from '../../booking/model/draft';
import { cargoOf, OTHERS } from '../../booking/model/entryRules';
import { createPricing, type PricingPorts } from '../../booking/model/pricing';
import type { ShownDelivery } from '../../model/delivery';
import { descriptionOf, filledRows, type ItemRow, rowsOf } from './itemRows';

/** A kind of errand that a partner's branch offers, with the stores that serve it. */
export type PartnerOrder = ResultOf<typeof GET_PARTNER_BRANCH_ORDERS>['getPartnerBranchOrders'][number];
export type Tenant = PartnerOrder['cargo']['tenants'][number];
export type PartnerBranch = ResultOf<typeof GET_PARTNER_BRANCHES>['getPartnerBranches'][number] & {
  orders: PartnerOrder[];
};

export interface ErrandDraft {
  orderData: OrderData;
  setOrderData: SetOrderData;
  partnerBranch?: PartnerBranch;
  rebookDeliveryData?: ShownDelivery;
}

interface ErrandChoices {
  itemDescription: string;
  otherItem: string;
  notes: string;
  isExpress: boolean;
  /** What the rider will pay at the store, and collect at the door. */
  estimatedPrice: Amount;
  rows: ItemRow[];
  partnerOrder?: PartnerOrder;
  tenant?: Tenant;
}

/** The choices of an errand and their price. Cash on delivery is always part of it. */
export function createErrandForm(draft: ErrandDraft, ports: PricingPorts) {
  const { orderData, setOrderData, partnerBranch, rebookDeliveryData } = draft;
  const pricing = createPricing(ports);
  const choices = watchedValue<ErrandChoices>({
    itemDescription: orderData.cargo,
    otherItem: '',
    notes: orderData.notes,
    isExpress: orderData.isExpress,
    estimatedPrice: orderData.cashOnDelivery,
    rows: rowsOf(orderData.description ?? rebookDeliveryData?.description),
  });
  const choose = (changes: Partial<ErrandChoices>) => merge(choices, changes);

  function input(): QuotationInput {
    const { isExpress, partnerOrder, tenant } = choices.get();
    return {
      ...routeInput(orderData),
      isExpress,
      isCashOnDelivery: true,
      paymentMethod: pricing.state.get().paymentMethod,
      partnerBranchOrderId: partnerOrder?.id ?? null,
      ...(tenant && { partnerBranchTenantId: tenant.id }),
    };
  }

  return {
    pricing,
    choices,
    choose,
    partnerOrders: partnerBranch?.orders.filter(({ cargo }) => cargo.tenants.length > 0),

    open() {
      pricing.getWalletBalance();
      pricing.reprice(input());
    },

    setExpress(isExpress: boolean) {
      choose({ isExpress });
      pricing.reprice(input());
    },

    setPartnerOrder(partnerOrder: PartnerOrder) {
      const { type } = partnerOrder.cargo;
      // The stores of another kind of errand are others.
      const isAnother = type !== choices.get().partnerOrder?.cargo.type;
      choose({ partnerOrder, ...(isAnother && { itemDescription: type, tenant: undefined }) });
      pricing.reprice({ ...input(), quotationHash: pricing.state.get().hash });
    },

    /** The summary's copy of the draft; nothing when the person has to look again. */
    async confirm(): Promise<PricedOrder | undefined> {
      const problem = errandProblem(choices.get(), Boolean(partnerBranch));
      if (problem) return void ports.alert({ message: problem });
      const { paymentMethod } = pricing.state.get();
      await pricing.settled();
      if (pricing.state.get().paymentMethod !== paymentMethod) return;

      const { notes, isExpress, estimatedPrice: cashOnDelivery, rows, partnerOrder } = choices.get();
      const cargo = partnerOrder?.cargo.type ?? cargoOf(choices.get());
      const description = descriptionOf(filledRows(rows));
      const chosen = { ...orderData, notes, isExpress, isCashOnDelivery: true, cashOnDelivery, description };
      setOrderData({ ...chosen, paymentMethod, itemDescription: cargo });
      const final = await pricing.finalQuotation(input());
      return final && { ...chosen, ...final.priced, cargo, directions: final.answer.directions };
    },
  };
}

function errandProblem(choices: ErrandChoices, atPartner: boolean): string | undefined {
  const { itemDescription, otherItem, partnerOrder, tenant, estimatedPrice } = choices;
  if (atPartner) {
    if (!partnerOrder) return 'Select service type.';
    if (!tenant) return 'Select store.';
  } else {
    if (!itemDescription) return 'Select item description.';
    if (itemDescription === OTHERS && !otherItem.trim()) return 'Describe your item.';
  }
  const rows = filledRows(choices.rows);
  if (rows.length === 0) return 'Add item to purchase.';
  if (rows.some(({ description, quantity }) => !description || !quantity)) {
    return 'Complete item to purchase information.';
  }
  if (!estimatedPrice) return 'Enter estimated price of items.';
  if (Number(estimatedPrice) < 1) return 'Enter estimated price of items must be greater than or equal to PHP 1.00';
}
