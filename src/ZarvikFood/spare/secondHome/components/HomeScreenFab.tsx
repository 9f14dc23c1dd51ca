import { useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Layer } from '@/common/kit/Layer';
import { ICON_SET, VectorIcon } from '@/common/kit/VectorIcon';
import { useAppNavigation } from '@/common/navigation/hooks';
import { FoodText } from '@/ZarvikFood/components/FoodText';
import { FoodImages } from '@/ZarvikFood/images';
import { FOOD_COLOR } from '@/ZarvikFood/theme';

const ITEMS = [
  { label: 'Notifications', picture: FoodImages.fab_notification, route: 'ZarvikFoodNotif' },
  { label: 'Activities', picture: FoodImages.fab_activities, route: 'ZarvikFoodActivities' },
] as const;

/** The floating action button, and the menu that opens above it. */
export function HomeScreenFab() {
  const navigation = useAppNavigation();
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);
  const corner = [styles.corner, { bottom: 20 + useSafeAreaInsets().bottom }];

  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Open menu"
        onPress={() => setOpen(true)}
        style={[corner, styles.main]}
      >
        <Image source={FoodImages.fab_food} style={styles.picture} resizeMode="contain" aria-hidden />
      </Pressable>
      <Layer visible={open} position="fill" onBack={close} onPressOutside={close}>
        <View style={[corner, styles.menu]}>
          {ITEMS.map(({ label, picture, route }) => (
            <Pressable
              key={route}
              accessibilityRole="button"
              onPress={() => {
                close();
                navigation.navigate(route);
              }}
              style={styles.item}
            >
              <FoodText mode="semibold" fontSize={15} color={FOOD_COLOR.white}>
                {label}
              </FoodText>
              <View style={styles.disc}>
                <Image source={picture} style={styles.picture} resizeMode="contain" aria-hidden />
              </View>
            </Pressable>
          ))}
          <Pressable accessibilityRole="button" accessibilityLabel="Close menu" onPress={close} style={styles.main}>
            <VectorIcon iconSet={ICON_SET.Ionicon} name="close" size={28} color={FOOD_COLOR.white} />
          </Pressable>
        </View>
      </Layer>
    </>
  );
}

const ROUND = { borderRadius: 28, alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  corner: { position: 'absolute', right: 20 },
  main: { ...ROUND, width: 56, height: 56, backgroundColor: FOOD_COLOR.orange, boxShadow: '0 3px 8px rgba(0,0,0,0.3)' },
  menu: { alignItems: 'flex-end', gap: 14 },
  item: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingRight: 4 },
  disc: { ...ROUND, width: 48, height: 48, backgroundColor: FOOD_COLOR.white },
  picture: { width: 30, height: 25 },
});
