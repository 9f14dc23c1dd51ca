import { StackActions } from '@react-navigation/native';
import { Image, ImageBackground, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NETWORK_ERROR } from '@/common/errors/errorAlerts';
import { Button } from '@/common/kit/Button';
import { Text } from '@/common/kit/Text';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { openHome } from '@/common/navigation/navigationRef';
import { ThrottledOpacity } from '@/common/presets/superapp/touchables';
import { FONT, FONT_SIZE } from '@/common/theme/standard';

type ServiceImages = [logo: ImageSourcePropType, picture: ImageSourcePropType];

const SERVICE_IMAGES: Record<string, ServiceImages> = {
  DELIVERY: [
    require('@/assets/superapp/service-logo/zarvikdelivery.png'),
    require('@/assets/superapp/service-image/maintenance-delivery.png'),
  ],
  GO: [
    require('@/assets/superapp/service-logo/zarvikgo.png'),
    require('@/assets/superapp/service-image/maintenance-go.png'),
  ],
  FOOD: [
    require('@/assets/superapp/service-logo/zarvikfood.png'),
    require('@/assets/superapp/service-image/maintenance-food.png'),
  ],
  WALLET: [
    require('@/assets/superapp/service-logo/zarvikwallet.png'),
    require('@/assets/superapp/service-image/maintenance-wallet.png'),
  ],
  MALL: [
    require('@/assets/superapp/service-logo/zarvikmall.png'),
    require('@/assets/superapp/service-image/maintenance-mall.png'),
  ],
  BILLS: [
    require('@/assets/superapp/service-logo/zarvikbills.png'),
    require('@/assets/superapp/service-image/maintenance-bills.png'),
  ],
  LOAD: [
    require('@/assets/superapp/service-logo/zarvikload.png'),
    require('@/assets/superapp/service-image/maintenance-load.png'),
  ],
};
const DEFAULT_IMAGES: ServiceImages = [
  require('@/assets/superapp/service-logo/maintenance-default-logo.png'),
  require('@/assets/superapp/service-image/maintenance-default.png'),
];

const OFFLINE_PICTURE = require('@/assets/images/NoNetworkConnection.png');

export function SuperAppServiceMaintenance() {
  const navigation = useAppNavigation();
  const { service, entry } = useParams<'SuperAppServiceMaintenance'>();
  return (
    <ServiceMaintenance
      service={service}
      onRetry={entry && (() => navigation.dispatch(StackActions.replace(entry.name, entry.params)))}
    />
  );
}

interface ServiceMaintenanceProps {
  service?: string;
  /** Set if the service couldn't be reached. Without it, the service is under maintenance. */
  onRetry?: () => void;
}

/** Shows that a service is under maintenance, or that it couldn't be reached. */
export function ServiceMaintenance({ service = '', onRetry }: ServiceMaintenanceProps) {
  const navigation = useAppNavigation();
  const { top } = useSafeAreaInsets();
  const [logo, picture] = SERVICE_IMAGES[service] ?? DEFAULT_IMAGES;
  return (
    <ImageBackground
      source={require('@/assets/zarvikgo/zarvikgo-gradient-background.png')}
      style={styles.screen}
      resizeMode="cover"
    >
      <ThrottledOpacity
        style={[styles.back, { top }]}
        onPress={() => (onRetry && navigation.canGoBack() ? navigation.goBack() : openHome())}
        accessibilityLabel="Back"
      >
        <Image
          source={require('@/assets/icons/arrow-left-icon.png')}
          style={styles.arrow}
          resizeMode="contain"
          aria-hidden
        />
      </ThrottledOpacity>
      <View style={styles.message}>
        <Image source={logo} style={styles.logo} resizeMode="contain" aria-hidden />
        <Image source={onRetry ? OFFLINE_PICTURE : picture} style={styles.picture} resizeMode="contain" aria-hidden />
        {onRetry ? (
          <>
            <Text style={styles.text}>{NETWORK_ERROR}</Text>
            <Button label="Retry" onPress={onRetry} touchableStyle={styles.retry} />
          </>
        ) : (
          <>
            <Text style={styles.title}>Katok ka ulit mamaya!</Text>
            <Text style={styles.text}>
              We are performing some maintenance to serve you better. We will be right back. Thank you.
            </Text>
          </>
        )}
      </View>
    </ImageBackground>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  back: {
    position: 'absolute',
    left: 8,
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    zIndex: 1,
  },
  arrow: { width: 20, height: 20 },
  message: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  logo: { width: 180, height: 56 },
  picture: { width: 260, height: 220, marginVertical: 16 },
  title: { fontFamily: FONT.BOLD, fontSize: 20, lineHeight: 26, textAlign: 'center', marginBottom: 8 },
  text: { fontSize: FONT_SIZE.L, lineHeight: 22, textAlign: 'center', maxWidth: 300 },
  retry: { minWidth: 160, marginTop: 24 },
});
