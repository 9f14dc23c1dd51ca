import { readSchema, type Service } from '../service.ts';
import type { World } from '../world/index.ts';
import { MARIA, seeded } from '../world/people.ts';
import { accountLink, accounts, openAccount } from './accounts.ts';
import { cart } from './cart.ts';
import { checkout } from './checkout.ts';
import { picture } from './lists.ts';
import { menus } from './menus.ts';
import { messages, recallNotices } from './messages.ts';
import { orders } from './orderViews.ts';
import { recallManyOrders, recallOrders } from './pastOrders.ts';
import { NEVER_LINKED, PEOPLE, WITHOUT_ACCOUNT } from './people.ts';
import { shops } from './shops.ts';
import { vouchers } from './vouchers.ts';

function recallFood(world: World) {
  for (const mobile of [MARIA, ...PEOPLE.map((each) => each.mobile)]) {
    if (mobile === WITHOUT_ACCOUNT) continue;
    const person = seeded(world, mobile);
    const { userId } = openAccount(world, person);
    if (mobile !== NEVER_LINKED) person.foodUserId = userId;
  }
  recallNotices(world, seeded(world, MARIA));
  recallOrders(world);
}

export const food: Service = {
  endpoints: [
    {
      path: '/food/graphql',
      schema: readSchema('food'),
      resolvers: { ...accounts, ...messages, ...shops, ...menus, ...cart, ...vouchers, ...checkout, ...orders },
    },
  ],
  adds: { '/main/graphql': accountLink },
  settings: {
    foodAdsImages: JSON.stringify(['free-delivery', 'merienda', 'wallet'].map((name) => picture('ad', name))),
  },
  people: PEOPLE,
  past: recallFood,
  longPast: recallManyOrders,
};
