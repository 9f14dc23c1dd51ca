import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { lazyScreen } from './lazyScreen';
import type { RouteName } from './types';

interface RouteOptions {
  /** Whether the stack draws its header; the screen then sets the title and buttons. Off by default. */
  header?: boolean;
  options?: NativeStackNavigationOptions;
}

/** A screen loads when it is first opened, unless it is one that everybody starts with. */
type Route = RouteOptions & ({ load: () => Promise<ComponentType<any>> } | { screen: ComponentType<any> });

export type RouteTable = { [Name in RouteName]?: Route };

interface Group {
  Navigator: { Screen: ComponentType<any> };
}

/** Turns a room's table of routes into the registrations for the stack that it is mounted on. */
export function routeGroup(table: RouteTable) {
  const screens = Object.entries(table).map(([name, { header = false, options, ...route }]) => ({
    name,
    component: 'screen' in route ? route.screen : lazyScreen(route.load),
    options: { headerShown: header, ...options },
  }));
  return ({ Navigator }: Group) => screens.map((screen) => <Navigator.Screen key={screen.name} {...screen} />);
}
