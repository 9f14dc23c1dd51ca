import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ComponentType, lazy } from 'react';
import type { RouteName } from './types';

interface Route {
  /** Loads the screen when it is first opened. */
  load: () => Promise<ComponentType<any>>;
  /** Whether the stack draws its header; the screen then sets the title and buttons. Off by default. */
  header?: boolean;
  options?: NativeStackNavigationOptions;
}

export type RouteTable = { [Name in RouteName]?: Route };

interface Group {
  Navigator: { Screen: ComponentType<any> };
}

/** Turns a room's table of routes into the registrations for the stack that it is mounted on. */
export function routeGroup(table: RouteTable) {
  const screens = Object.entries(table).map(([name, { load, header = false, options }]) => ({
    name,
    component: lazy(async () => ({ default: await load() })),
    options: { headerShown: header, ...options },
  }));
  return ({ Navigator }: Group) => screens.map((screen) => <Navigator.Screen key={screen.name} {...screen} />);
}
