import type { RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

/** Every sub-app adds its routes and their parameters to `ReactNavigation.RootParamList` in its `routes.tsx`. */
type Routes = { [Name in keyof ReactNavigation.RootParamList]: ReactNavigation.RootParamList[Name] };

export type RouteName = Extract<keyof Routes, string>;
export type RouteParams<Name extends RouteName> = Routes[Name];

export type AppNavigation = NativeStackNavigationProp<Routes>;
export type AppRoute<Name extends RouteName> = RouteProp<Routes, Name>;
