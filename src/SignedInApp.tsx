import { ThemeContext } from './common/theme/ThemeContext';
import { LIGHT_THEME } from './common/theme/light';
import { createDrawer } from './common/navigation/createDrawer';
import { createStack } from './common/navigation/createStack';
import { AccountRoutes } from './account/routes';
import { SuperAppRoutes } from './superapp/routes';

const Drawer = createDrawer();
const Stack = createStack();

/** Everything behind the sign-in. Each sub-app contributes its route group. */
const ROUTE_GROUPS = [SuperAppRoutes, AccountRoutes];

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
    <Drawer.Navigator renderPanel={() => null}>
      <Drawer.Screen name="AuthenticatedStack" component={AuthenticatedStack} />
    </Drawer.Navigator>
  );
}
