import { ScrollView } from 'react-native';
import { Page } from '@/common/kit/Page';
import { Divider, SectionDivider } from '@/ZarvikFood/components/dividers';
import { FoodScreenHeader } from '@/ZarvikFood/components/FoodScreenHeader';
import { OrderSummary } from '@/ZarvikFood/components/OrderSummary';
import { isModified } from '@/ZarvikFood/model/orders';
import type { Progress } from '../model/progress';
import { OrderAmount } from './OrderAmount';
import { OrderDeliveryLogs } from './OrderDeliveryLogs';
import {
  OrderAddresses,
  OrderDriverDetails,
  OrderInformation,
  OrderNote,
  OrderNotice,
  OrderReferenceNumber,
} from './sections';

interface OrderDetailsViewProps {
  progress: Progress;
  onBack: () => void;
  onTerms: () => void;
}

export function OrderDetailsView({ progress, onBack, onTerms }: OrderDetailsViewProps) {
  const order = progress.order ?? undefined;
  const driver = progress.riderDetails?.driver;
  return (
    <Page>
      <FoodScreenHeader hasBack title="Order Details" titleStyle={{ fontSize: 17 }} backButtonFn={onBack} />
      <ScrollView contentContainerStyle={{ paddingBottom: 24 }}>
        <OrderReferenceNumber order={order} />
        {driver && <OrderDriverDetails driver={driver} />}
        <OrderNotice order={order} onTerms={onTerms} />
        {!(order && isModified(order)) && <SectionDivider />}
        <OrderInformation order={order} progress={progress} />
        {order && <OrderSummary placement="OrderDetails" state={order.orderDetails} />}
        {order?.notes ? <OrderNote notes={order.notes} /> : null}
        <OrderAddresses order={order} />
        <Divider />
        <OrderAmount state={order} />
        <SectionDivider />
        {order && <OrderDeliveryLogs order={order} />}
      </ScrollView>
    </Page>
  );
}
