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

type Screens<Name extends RouteName> = NoInfer<Record<Name, ComponentType<any>>>;

/**
 * The routes of one area. `code` is all its screens, each exported under the name of its route, or what brings them
 * when the first of them is opened.
 */
export function routeGroup<Name extends RouteName>(
  code: Screens<Name> | (() => Promise<Screens<Name>>),
  table: Record<Name, Route>,
): RouteGroup {
  const screenOf =
    typeof code === 'function'
      ? lazyScreens(code).screenOf
      : <Screen,>(pick: (all: Screens<Name>) => Screen) => pick(code);
  const screens = Object.entries<Route>(table).map(([name, { header = false, options }]) => ({
    name,
    component: screenOf((all) => all[name as Name]),
    options: { headerShown: header, ...options },
  }));
  return ({ Navigator }) => screens.map((screen) => <Navigator.Screen key={screen.name} {...screen} />);
}

export function joinGroups(...groups: RouteGroup[]): RouteGroup {
  return (stack) => groups.flatMap((group) => group(stack));
}
