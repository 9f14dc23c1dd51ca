import { AccountRoutes, DrawerContent } from './account/routes';
import { createDrawer } from './common/navigation/createDrawer';
import { createStack } from './common/navigation/createStack';
import { LIGHT_THEME } from './common/theme/light';
import { ThemeContext } from './common/theme/ThemeContext';
import { SuperAppRoutes } from './superapp/routes';
import { ZarvikBillsRoutes } from './ZarvikBills/routes';

const Drawer = createDrawer();
const Stack = createStack();

/** Everything behind the sign-in. Each sub-app contributes its route group. */
const ROUTE_GROUPS = [SuperAppRoutes, AccountRoutes, ZarvikBillsRoutes];

function AuthenticatedStack() {
  return (
    <ThemeContext.Provider value={LIGHT_THEME}>
      <Stack.Navigator screenOptions={{ headerTitle: '', headerTitleAlign: 'center', headerShadowVisible: false }}>
        {ROUTE_GROUPS.map((routes) => routes({ Navigator: Stack }))}
      </Stack.Navigator>
    </ThemeContext.Provider>
  );
}

export function SignedInApp() {
  return (
    <Drawer.Navigator renderPanel={(close: () => void) => <DrawerContent close={close} />}>
      <Drawer.Screen name="AuthenticatedStack" component={AuthenticatedStack} />
    </Drawer.Navigator>
  );
}
