import { StatusBar } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { AppProviders } from './common/overlay/AppProviders';
import { ToastHost } from './platform/toast';
import { StartupGate } from './StartupGate';
import { StoreProvider } from './store';

export function AppRoot() {
  return (
    <SafeAreaProvider>
      <StatusBar barStyle="dark-content" translucent backgroundColor="transparent" />
      <StoreProvider>
        <AppProviders>
          <StartupGate />
        </AppProviders>
      </StoreProvider>
      <ToastHost />
    </SafeAreaProvider>
  );
}
