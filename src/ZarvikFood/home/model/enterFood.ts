import { CLIENT, ZARVIK_FOOD_GRAPHQL_CLIENT as food } from '@/graphql/clients';
import {
  CREATE_ACCOUNT,
  type FoodAccount,
  GET_ACCOUNT,
  GET_CONSUMER_TYPE,
  GET_KYC_STATUS,
} from '@/graphql/food/account';
import { PATCH_PERSON_HAS_ZARVIKFOOD } from '@/graphql/main/foodAccount';
import { removeItem } from '@/platform/storage';
import { store } from '@/store';
import { emptyCart, readCart } from '../../model/cart';
import { isInReach, restoreUserLocation } from '../../model/location';
import { defaultReceiver } from '../../model/receiver';
import { needsOnboarding, setNewInstall } from '../../model/storage';

const user = () => store.getState().session.user;

/** Puts into the store all that Food needs to know of the person, and says which screen comes next. */
export async function enterFood(): Promise<'ZarvikFoodOnBoarding' | 'ZarvikFoodLanding'> {
  const [onboarding] = await Promise.all([
    needsOnboarding(),
    restoreUserLocation(),
    removeItem('zarvikWalletEnterpriseToken'),
  ]);
  const isLinked = user().zarvikfoodUserId != null;
  const account = await readAccount(isLinked);
  store.dispatch({ type: 'SET_ZARVIKFOOD_CUSTOMER_INFO', payload: account });

  // Without the first, a reseller's orders would be booked as a customer's.
  await Promise.all([readReseller(), isLinked || link(account), finish(account, isLinked)]);
  return onboarding ? 'ZarvikFoodOnBoarding' : 'ZarvikFoodLanding';
}

async function readAccount(isLinked: boolean): Promise<FoodAccount> {
  const { id } = user();
  // The session learns of a new account only when it is next loaded.
  const isKnown = isLinked || store.getState().zarvikFood.customerInfo.zarvikUserid === id;
  // A refusal may mean that the account is there already, so the look-up decides.
  if (!isKnown) await createAccount();
  const { getAccount } = await food.request(GET_ACCOUNT, { input: { zarvikUserId: id } });
  if (!getAccount) throw new Error('The food service has no account for this person');
  return getAccount;
}

function createAccount() {
  const { id, username, person } = user();
  return food.request(CREATE_ACCOUNT, {
    input: {
      firstname: person.firstName,
      lastname: person.lastName,
      zarvikid: id,
      contactnumber: username.slice(1),
      email: person.emailAddress,
      address: store.getState().zarvikFood.location.address,
      birthday: '',
      gender: '',
      postal_code: '',
      region_id: '',
      province_id: '',
      city_id: '',
      brgy_id: '',
    },
  });
}

async function link({ userId }: FoodAccount) {
  const input = { zarvikUserId: Number(user().id), zarvikfoodUserId: Number(userId) };
  const { status, message } = (await CLIENT.request(PATCH_PERSON_HAS_ZARVIKFOOD, { input })).patchZarvikFoodUserId;
  if (Number(status) !== 200) throw new Error(message);
}

async function readReseller() {
  const { getConsumer } = await food.request(GET_CONSUMER_TYPE);
  store.dispatch({ type: 'SET_ZARVIKFOOD_CUSTOMER_FRANCHISEE', payload: getConsumer ?? {} });
}

async function finish(account: FoodAccount, mayHaveCart: boolean) {
  const { userId } = account;
  const [wallet, cart] = await Promise.all([
    food.request(GET_KYC_STATUS, { input: { referenceNumber: user().id } }),
    mayHaveCart ? readCart(userId) : undefined,
  ]);
  store.dispatch({ type: 'SET_ZARVIKFOOD_CUSTOMER_WALLET_ACCOUNT', payload: wallet.getKycStatus });
  store.dispatch({ type: 'SET_ZARVIKFOOD_ORDER_RECEIVER', payload: defaultReceiver(account) });

  // The delivery place may have changed since the cart was filled, here or on another phone.
  const line = cart?.items[0];
  if (!line || isInReach(line, store.getState().zarvikFood.location)) return;
  await emptyCart(userId, line.shopid);
  setNewInstall();
}
