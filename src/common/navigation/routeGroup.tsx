import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType, ReactElement } from 'react';
import { lazyScreens } from './lazyScreen';
import type { RouteName } from './types';

interface Route {
  /** Whether the stack draws its header; the screen then sets the title and buttons. Off by default. */
  header?: boolean;
  options?: NativeStackNavigationOptions;
}

type RouteGroup = (stack: { Navigator: { Screen: ComponentType<any> } }) => ReactElement[];

/**
 * The routes of one area. `load` brings all its screens, each exported under the name of its route, when the first
 * of them is opened.
 */
export function routeGroup<Name extends RouteName>(
  load: () => Promise<NoInfer<Record<Name, ComponentType<any>>>>,
  table: Record<Name, Route>,
): RouteGroup {
  const screenOf = lazyScreens(load);
  const screens = Object.entries<Route>(table).map(([name, { header = false, options }]) => ({
    name,
    component: screenOf((code) => code[name as Name]),
    options: { headerShown: header, ...options },
  }));
  return ({ Navigator }) => screens.map((screen) => <Navigator.Screen key={screen.name} {...screen} />);
}

export function joinGroups(...groups: RouteGroup[]): RouteGroup {
  return (stack) => groups.flatMap((group) => group(stack));
}
