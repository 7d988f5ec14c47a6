import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType, ReactElement } from 'react';
import { later } from './later';
import type { Place } from './options';
import type { RootStackParams, ScreenProps } from './params';

const { Screen } = createStackNavigator<RootStackParams>();

export type Settings<Name extends keyof RootStackParams> = {
  layout?: (screen: { children: ReactElement }) => ReactElement;
  options?: StackNavigationOptions | ((screen: Place) => StackNavigationOptions);
  initialParams?: Partial<RootStackParams[Name]>;
};

/** Defines a route. The code of its screen is loaded when it is first opened. */
export function page<Name extends keyof RootStackParams>(
  name: Name,
  load: () => Promise<{ default: ComponentType<ScreenProps<Name>> }>,
  settings?: Settings<Name>,
) {
  return <Screen key={name} name={name} component={later(load)} {...settings} />;
}
