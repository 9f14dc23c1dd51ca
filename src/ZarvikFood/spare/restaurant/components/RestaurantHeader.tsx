import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ShopDetails } from '@/graphql/food/shops';
import { FoodHeader } from '@/ZarvikFood/components/FoodHeader';
import { FoodText, ONE_LINE } from '@/ZarvikFood/components/FoodText';
import { ProgressiveImage } from '@/ZarvikFood/components/ProgressiveImage';
import { ShopFacts } from '@/ZarvikFood/components/ShopFacts';
import { SkeletonRows } from '@/ZarvikFood/components/Skeleton';
import { FoodImages } from '@/ZarvikFood/images';
import { pickupText } from '@/ZarvikFood/model/shopTexts';
import { FOOD_COLOR, moderateScale } from '@/ZarvikFood/theme';

/** The banner and the card. Only the back button reacts to touches. All other touches reach the menu. */
export function RestaurantHeader({ shop }: { shop?: ShopDetails | null }) {
  const { top } = useSafeAreaInsets();
  return (
    <>
      <View pointerEvents="none" style={styles.header}>
        <ProgressiveImage source={shop?.banner} placeholder={FoodImages.default_shop_banner} style={styles.banner} />
        <View style={styles.card}>
          {shop ? <Details shop={shop} /> : <SkeletonRows count={1} lineWidths={['40%', '80%', '30%', '60%']} />}
        </View>
      </View>
      <View style={[styles.back, { top }]}>
        <FoodHeader backOnly isFoodHome />
      </View>
    </>
  );
}

function Details({ shop }: { shop: ShopDetails }) {
  return (
    <View style={styles.details}>
      <ProgressiveImage source={shop.logo} style={styles.logo} />
      <View style={styles.texts}>
        <FoodText
          mode="bold"
          fontSize={15}
          textProps={{ numberOfLines: 2 }}
        >{`${shop.shopname} (${shop.address})`}</FoodText>
        <ShopFacts minutes={shop.estimatedDeliveryTime} distance={shop.estimatedDistance} />
        <FoodText fontSize={11} color={FOOD_COLOR.amber}>
          {pickupText(shop.allowPickup)}
        </FoodText>
        <View style={styles.contacts}>
          <Contact icon={FoodImages.call_ic} text={shop.mobile} />
          <Contact icon={FoodImages.email_ic} text={shop.email} />
        </View>
      </View>
    </View>
  );
}

function Contact({ icon, text }: { icon: ImageSourcePropType; text: string | null }) {
  return (
    <View style={styles.contact}>
      <Image source={icon} style={styles.icon} aria-hidden />
      <FoodText fontSize={11} color={FOOD_COLOR.darkgray} style={styles.contactText} textProps={ONE_LINE}>
        {text}
      </FoodText>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flex: 1 },
  banner: { flex: 1, width: '100%', height: 0, marginBottom: -24 },
  back: { position: 'absolute', left: 0 },
  card: { paddingTop: 8, borderTopLeftRadius: 24, borderTopRightRadius: 24, backgroundColor: FOOD_COLOR.white },
  details: { flexDirection: 'row', gap: 12, paddingHorizontal: 20, paddingTop: 10, paddingBottom: 4 },
  logo: { width: moderateScale(70), height: moderateScale(70), borderRadius: 5 },
  texts: { flex: 1, gap: 4 },
  contacts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, rowGap: 3 },
  contact: { flexDirection: 'row', alignItems: 'center', gap: 3, maxWidth: '100%' },
  contactText: { flexShrink: 1 },
  icon: { width: 12, height: 12 },
});
