import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { Image, StyleSheet } from 'react-native';
import { lazyScreen } from '@/common/navigation/lazyScreen';
import { useTabBar } from '@/common/navigation/useTabBar';
import { FONT } from '@/common/theme/standard';
import { FoodImages } from '@/ZarvikFood/images';
import { ZarvikFoodHome } from './Home';
import { ZarvikFoodMe } from './Me';
import { ZarvikFoodNotifications } from './Notifications';

const Tabs = createBottomTabNavigator();

const ZarvikFoodActivities = lazyScreen(async () => (await import('@/ZarvikFood/orders/screens')).ZarvikFoodActivities);

const TABS = [
  { name: 'ZarvikFoodHome', label: 'Home', icon: 'home', screen: ZarvikFoodHome },
  { name: 'ZarvikFoodActivities', label: 'Activities', icon: 'history', screen: ZarvikFoodActivities },
  { name: 'ZarvikFoodNotifications', label: 'Notifications', icon: 'notifications', screen: ZarvikFoodNotifications },
  { name: 'ZarvikFoodMe', label: 'Me', icon: 'me', screen: ZarvikFoodMe },
] as const;

export function FoodLandingTabs() {
  const tabBar = useTabBar({ paddingTop: 2, tabBarLabelStyle: styles.label });
  return (
    <Tabs.Navigator {...tabBar}>
      {TABS.map(({ name, label, icon, screen }) => (
        <Tabs.Screen
          key={name}
          name={name}
          component={screen}
          options={{
            tabBarLabel: label,
            tabBarIcon: ({ focused }) => (
              <Image
                source={FoodImages[focused ? (`${icon}_fill` as const) : icon]}
                style={styles.icon}
                resizeMode="contain"
                aria-hidden
              />
            ),
          }}
        />
      ))}
    </Tabs.Navigator>
  );
}

const styles = StyleSheet.create({
  label: { fontFamily: FONT.REGULAR, fontSize: 12, marginTop: 1 },
  icon: { width: 25, height: 23 },
});
