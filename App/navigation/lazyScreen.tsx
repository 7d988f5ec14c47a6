import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType, ReactElement } from 'react';
import { lazyComponent } from './lazyComponent';
import type { RootStackParams, ScreenProps } from './params';
import type { ScreenOptionsArgs } from './screenOptions';

const { Screen } = createStackNavigator<RootStackParams>();

export type LazyScreenOptions<Name extends keyof RootStackParams> = {
  layout?: (screen: { children: ReactElement }) => ReactElement;
  options?: StackNavigationOptions | ((screen: ScreenOptionsArgs) => StackNavigationOptions);
  initialParams?: Partial<RootStackParams[Name]>;
};

/** Defines a route. The code of its screen is loaded when it is first opened. */
export function lazyScreen<Name extends keyof RootStackParams>(
  name: Name,
  load: () => Promise<{ default: ComponentType<ScreenProps<Name>> }>,
  settings?: LazyScreenOptions<Name>,
) {
  return <Screen key={name} name={name} component={lazyComponent(load)} {...settings} />;
}
