import { ORDER_FILTERS } from '@/ZarvikFood/model/knownOrders';

export const ORDER_TABS = [
  { name: 'AllOrdersTab', title: 'All', filter: ORDER_FILTERS.all },
  { name: 'OngoingOrdersTab', title: 'Ongoing', filter: ORDER_FILTERS.ongoing },
  { name: 'CompletedOrdersTab', title: 'Completed', filter: ORDER_FILTERS.completed },
  { name: 'CancelledOrdersTab', title: 'Cancelled', filter: ORDER_FILTERS.cancelled },
];
