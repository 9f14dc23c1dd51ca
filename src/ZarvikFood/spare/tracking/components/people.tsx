import { Image, StyleSheet } from 'react-native';
import type { FoodDeliveryDetails, FoodTransaction } from '@/graphql/food/orders';
import { openUrl } from '@/platform/links';
import { fullName } from '@/utils/fullName';
import { FoodText } from '@/ZarvikFood/components/FoodText';
import { Fill, Heading, PictureIcon, Row, Section, Small } from '@/ZarvikFood/components/primitives';
import { FoodImages } from '@/ZarvikFood/images';
import { isDelivery } from '@/ZarvikFood/model/orders';
import { IconLine } from '@/ZarvikFood/spare/components/IconLine';
import { FOOD_COLOR } from '@/ZarvikFood/theme';
import { Route } from './route';

export function OrderAddress({ order, hasRider }: { order: FoodTransaction; hasRider: boolean }) {
  const { shopDetails: shop, conno, landmark } = order;
  const from = (
    <>
      <Heading>Restaurant</Heading>
      <IconLine icon="locationOutline" text={shop.address} />
      <IconLine icon="store" text={shop.shopname} />
    </>
  );
  const receiver = (
    <>
      <IconLine icon="user" text={order.name} />
      {conno ? <IconLine icon="phoneBlack" text={conno.startsWith('+') ? conno : `+63${conno}`} /> : null}
    </>
  );
  if (!isDelivery(order)) {
    return (
      <Section>
        {from}
        {receiver}
      </Section>
    );
  }
  const to = (
    <>
      <Heading>Deliver to</Heading>
      <IconLine icon="locationOutline" text={order.address} lines={1} />
      {landmark ? <IconLine icon="locationOutline" text={`Landmark: ${landmark}`} color={FOOD_COLOR.darkgray} /> : null}
      {receiver}
    </>
  );
  return (
    <Section>
      <Route order={order} hasRider={hasRider} from={from} to={to} />
    </Section>
  );
}

export function OrderRider({ driver }: { driver: NonNullable<FoodDeliveryDetails['driver']> }) {
  const { username, person } = driver.user;
  const { plateNumber, brand, model } = driver.vehicle ?? {};
  return (
    <Section>
      <Row gap={10}>
        <Image
          source={person.avatar ? { uri: person.avatar } : FoodImages.riderAvatar}
          style={styles.avatar}
          aria-hidden
        />
        <Fill>
          <FoodText mode="semibold">{fullName(person)}</FoodText>
          <Small>{username}</Small>
          <Small>{plateNumber}</Small>
          <Small>{[brand?.brand, model?.model].filter(Boolean).join(' ')}</Small>
        </Fill>
        <Row label="Message the rider" onPress={() => openUrl(`sms:${username}`)} style={styles.button}>
          <PictureIcon source={FoodImages.chat} size={24} />
        </Row>
        <Row label="Call the rider" onPress={() => openUrl(`tel:${username}`)} style={styles.button}>
          <PictureIcon source={FoodImages.phoneBlack} size={22} tint={FOOD_COLOR.amber} />
        </Row>
      </Row>
    </Section>
  );
}

const styles = StyleSheet.create({
  avatar: { width: 55, height: 55, borderRadius: 28 },
  button: { width: 40, height: 44, justifyContent: 'center' },
});
