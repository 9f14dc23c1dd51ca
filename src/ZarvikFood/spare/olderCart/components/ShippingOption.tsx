import { useState } from 'react';
import { Layer } from '@/common/kit/Layer';
import { manilaNow } from '@/utils/manilaTime';
import { Divider } from '@/ZarvikFood/components/dividers';
import { FoodSpinner } from '@/ZarvikFood/components/FoodSpinner';
import { FoodText } from '@/ZarvikFood/components/FoodText';
import { Heading, Link, Row, Section, sharedStyles } from '@/ZarvikFood/components/primitives';
import { RadioButton } from '@/ZarvikFood/components/RadioButton';
import type { OlderCheckout, OrderType } from '../hooks/useOlderCheckout';

export function ShippingOption({ checkout }: { checkout: OlderCheckout }) {
  const { orderType, validations } = checkout;
  const [isOpen, setOpen] = useState(false);

  function open() {
    checkout.beforeTypeChange();
    setOpen(true);
  }

  function choose(type: OrderType) {
    setOpen(false);
    checkout.changeOrderType(type);
  }

  if (!validations) return <FoodSpinner isLoading size="small" />;
  return (
    <Section style={{ gap: 4 }}>
      <Row spread>
        <Heading>{`Estimated ${orderType} time:`}</Heading>
        <Link text="Change" onPress={open} />
      </Row>
      <FoodText>ASAP</FoodText>
      <OrderTypeSheet
        visibility={isOpen}
        value={orderType}
        onValueChange={choose}
        shopname={checkout.order.cart.items[0]?.shopName}
        allowPickup={validations.allowPickup}
        handleModal={() => setOpen(false)}
      />
    </Section>
  );
}

interface OrderTypeSheetProps {
  visibility: boolean;
  value: OrderType;
  onValueChange: (type: OrderType) => void;
  shopname?: string;
  allowPickup: boolean;
  handleModal: () => void;
}

function OrderTypeSheet({ visibility, value, onValueChange, shopname, allowPickup, handleModal }: OrderTypeSheetProps) {
  return (
    <Layer visible={visibility} position="bottom" entrance="slide" onBack={handleModal} onPressOutside={handleModal}>
      <Section style={[sharedStyles.sheet, { paddingBottom: 32 }]}>
        <RadioButton title="Delivery" checked={value === 'Delivery'} onPress={() => onValueChange('Delivery')} />
        <Divider />
        <RadioButton
          title={allowPickup ? 'Pickup' : `${shopname} is not available for pickup`}
          checked={value === 'Pickup'}
          disabled={!allowPickup}
          onPress={() => onValueChange('Pickup')}
        />
        <Divider />
        <Row spread>
          <Heading>Date</Heading>
          <FoodText>{`Today, ${manilaNow().format('MMM DD, YYYY')}`}</FoodText>
        </Row>
        <Row spread>
          <Heading>Time</Heading>
          <FoodText>ASAP</FoodText>
        </Row>
      </Section>
    </Layer>
  );
}
