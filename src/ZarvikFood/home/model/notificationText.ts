import type { FoodNotification } from '@/graphql/food/messages';

const THANKS = 'Thank you for ordering using zarvikfood!';
const DELIVERY = 1;

export function notificationText(notification: Partial<FoodNotification>): { title: string; text: string } {
  const { referenceNum: order, declinedBy, shopname, refundTotal } = notification;
  const isDelivery = notification.orderIsfor === DELIVERY;
  const pickedUp = `Order ${order} has been picked up successfully. ${THANKS}`;
  switch (notification.orderStatus) {
    case 'lf':
      return {
        title: 'Looking for driver',
        text: `Your order ${order} has been confirmed.  We're now finding you a nearby driver!`,
      };
    case 'c':
      return {
        title: 'Cancelled Order',
        text: `${declinedBy === 2 ? 'Oh, snap! Your order' : 'Order'} ${order} has been cancelled`,
      };
    case 'p':
      return { title: 'Upcoming Order', text: `Ongoing order ${order}` };
    case 'po':
      return { title: 'Preparing Order', text: `Your order ${order} is being prepared` };
    case 'rp':
      return { title: 'Ready for Pickup', text: `Your order ${order} is ready for pickup` };
    case 'f':
      return {
        title: 'Item picked up',
        text: isDelivery
          ? `Almost there! Your order ${order} has been picked up by Rider and is on the way to you.`
          : pickedUp,
      };
    case 's':
      return isDelivery
        ? { title: 'Delivery Completed', text: `Order ${order} has been delivered successfully. ${THANKS}` }
        : { title: 'Order Completed', text: pickedUp };
    case 'r':
      return {
        title: 'zarvikfood Refund',
        text: `Your payment for zarvikfood through zarvikwallet amounting to PHP ${refundTotal} has been succesfully refunded.`,
      };
    case 'sm':
      return {
        title: 'Edited Order',
        text: `Heads-up, ka-zarvik! Your order ${order} from ${shopname} has been modified.`,
      };
    default:
      return { title: '', text: '' };
  }
}
