import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { lazy } from 'react';
import { UnauthenticatedStack } from './account/routes';
import { Landing } from './account/screens/Landing';
import { createStack } from './common/navigation/createStack';
import { navigationRef } from './common/navigation/navigationRef';
import { openPendingProduct, useProductLinks } from './useProductLinks';
import { useBrowserBack } from './useBrowserBack';

const Root = createStack();

/** The drawer and all sub-apps: loaded once somebody is signed in. */
const RootDrawer = lazy(async () => ({ default: (await import('./SignedInApp')).SignedInApp }));

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: '#FFFFFF', card: '#FFFFFF' } };

export function NavigationRoot() {
  useBrowserBack();
  useProductLinks();
  return (
    <NavigationContainer
      ref={navigationRef.container}
      theme={theme}
      navigationInChildEnabled
      documentTitle={{ enabled: false }}
      onStateChange={openPendingProduct}
    >
      <Root.Navigator screenOptions={{ headerShown: false }}>
        <Root.Screen name="Landing" component={Landing} options={{ animation: 'none' }} />
        <Root.Screen name="UnauthenticatedStack" component={UnauthenticatedStack} options={{ animation: 'fade' }} />
        <Root.Screen name="RootDrawer" component={RootDrawer} options={{ animation: 'fade' }} />
      </Root.Navigator>
    </NavigationContainer>
  );
}
