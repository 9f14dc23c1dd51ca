import { useRef, useState } from 'react';
import { Alert } from 'react-native';
import { useLater } from '@/common/hooks/useLater';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { useAlert } from '@/common/overlay/AlertProvider';
import { ZARVIK_FOOD_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { onErrorAlert } from '@/graphql/errorHandlers';
import { GET_ALL_TEMPORARY_CART, PATCH_TEMPORARY_CART_ITEM, POST_TEMPORARY_CART } from '@/graphql/food/cart';
import type { FoodProduct } from '@/graphql/food/products';
import { toRequestError } from '@/graphql/requestError';
import { showToast } from '@/platform/toast';
import { useRefocus } from '@/utils/useRefocus';
import { useFoodUserId } from '../../hooks/useFoodStore';
import { emptyCart, removeLine } from '../../model/cart';
import { makeRoom, readCart } from '../../model/cartClient';
import { isDone } from '../../model/money';
import { plainText } from '../../model/receiver';
import { afterRereading, ascending, type CartLine, type ReadCart, type Wanted, writeFor } from '../model/cartRules';
import { type Choice, orderInstructionsOf, wareOf } from '../model/choice';

/** Puts the choice into the cart on the server, and leaves the screen. */
export function useCartWrite(product: FoodProduct, lines: readonly CartLine[], choice: Choice) {
  const navigation = useAppNavigation();
  const params = useParams<'ZarvikFoodItemDetails'>();
  const { selectedItemId: id, selectedQty = 0 } = params;
  const quantity = lines.find((line) => line.id === id)?.quantity ?? selectedQty;
  const userId = useFoodUserId();
  const alert = useAlert();
  const { after } = useLater();
  const [cart, setCart] = useState<ReadCart>({ lines, edited: id === undefined ? undefined : { id, quantity } });
  const [isWriting, setWriting] = useState(false);
  const [asksToSwitch, askToSwitch] = useState(false);
  /**
   * Set if the cart on the server may have changed since it was read. `unanswered` is an addition that got no answer.
   */
  const doubt = useRef<{ unanswered?: Wanted }>(undefined);
  useRefocus(() => {
    doubt.current ??= {};
  });

  const tellFault = (fault: unknown) => onErrorAlert({ alert, error: toRequestError(fault) });

  function stop(tell: () => void): false {
    setWriting(false);
    after(100, tell);
    return false;
  }

  /** Gives whether the request has worked. If not, a message has said so. */
  async function send(request: Promise<{ status: number; message: string }>, onFault = tellFault) {
    setWriting(true);
    try {
      const answer = await request;
      doubt.current = isDone(answer) ? undefined : {};
      return isDone(answer) || stop(() => Alert.alert('', answer.message));
    } catch (fault) {
      return stop(() => onFault(fault));
    }
  }

  function wantedNow(): Wanted {
    const addons = Object.values(choice.selected).flat();
    return {
      productid: wareOf(product, choice)!.Id,
      quantity: choice.quantity,
      addons: ascending(addons.map(({ addon_id }) => addon_id)),
    };
  }

  async function currentCart() {
    const { updateid } = writeFor(wantedNow(), cart);
    // Another phone may have added to the line that this choice is added to.
    const growsLine = updateid !== undefined && updateid !== cart.edited?.id;
    if (!doubt.current && !growsLine) return cart;
    setWriting(true);
    try {
      const lines = (await readCart(userId))?.items ?? [];
      const current = afterRereading(cart, lines, doubt.current?.unanswered);
      doubt.current = undefined;
      setCart(current);
      return current;
    } catch (fault) {
      stop(() => tellFault(fault));
    }
  }

  async function write(current: ReadCart) {
    const wanted = wantedNow();
    const { updateid, deleteid, quantity } = writeFor(wanted, current);
    const input = {
      ...wanted,
      quantity,
      userid: userId!,
      shopid: Number(product.sysShop),
      branchid: 0,
      notes: plainText(choice.notes),
      order_instructions: orderInstructionsOf(product, params),
    };

    setWriting(true);
    await makeRoom(userId!, input.shopid);
    if (deleteid !== undefined) {
      if (!(await send(removeLine(userId, deleteid)))) return;
      // These pieces are now only on this screen, so another press has to add them.
      setCart({ lines: current.lines.filter((line) => line.id !== deleteid) });
    }
    const isNew = updateid === undefined;
    // A change sends the whole quantity, so sending it twice does no harm. An addition would count twice.
    if (isNew) doubt.current = { unanswered: wanted };
    const request = isNew
      ? client.request(POST_TEMPORARY_CART, { input }).then((data) => data.postTemporaryCart)
      : client
          .request(PATCH_TEMPORARY_CART_ITEM, { input: { ...input, updateid } })
          .then((data) => data.patchTemporaryCartItem);
    if (!(await send(request))) return;
    // The screen below this one shows the cart.
    client.askAhead(GET_ALL_TEMPORARY_CART, { input: { userId } });
    after(1000, () => {
      setWriting(false);
      showToast(isNew ? 'Added to cart' : 'Cart Updated');
      navigation.goBack();
    });
  }

  const submit = useOneAtATime(async () => {
    if (isWriting) return;
    const current = await currentCart();
    if (!current) return;
    const isOthers = current.lines.some(({ shopid }) => shopid !== Number(product.sysShop));
    if (!isOthers) return write(current);
    setWriting(false);
    askToSwitch(true);
  });

  const replaceOtherCart = useOneAtATime(async () => {
    askToSwitch(false);
    if (!(await send(emptyCart(userId!, cart.lines), () => Alert.alert('', 'Something went wrong.')))) return;
    setCart({ lines: [] });
    await write({ lines: [] });
  });

  return {
    cart,
    isWriting,
    submit,
    asksToSwitch,
    keepOtherCart: () => askToSwitch(false),
    replaceOtherCart,
  };
}
