import { routeGroup } from '@/common/navigation/routeGroup';
import type { AddonGroups } from '../model/lines';

export interface DishParams {
  /** Of the dish, or of the variant in a line of the cart. */
  Id: string;
  parentProductId?: string | null;
  /** The line of the cart that is being changed. The other `selected` ones are what it holds. */
  selectedItemId?: number;
  selectedAddons?: AddonGroups;
  selectedPrice?: number;
  selectedQty?: number;
  selectedNotes?: string | null;
  action?: 'edit';
  hasOrderInstruction?: string | null;
  shopHasOrderInstruction?: number | null;
  shopDetails?: { id: string; orderOnOff?: number | null } | null;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikFoodItemDetails: DishParams;
    }
  }
}

export const DishRoutes = routeGroup(() => import('./screens'), { ZarvikFoodItemDetails: {} });
