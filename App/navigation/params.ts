import type { StackScreenProps } from '@react-navigation/stack';
import type { AdDetailParams } from '@/components/hooks/useAdNavigation';
import type { RouteName } from '@/config/RouteConstants';

export type WebScreenParams = { externalUrl?: string; title?: string };

/** What each route is given. A route that is not named here takes nothing. */
type Given = {
  DetailedScreen: AdDetailParams;
  WebScreen: WebScreenParams | undefined;
};

export type RootStackParams = { [Name in RouteName]: Name extends keyof Given ? Given[Name] : undefined };

export type ScreenProps<Name extends RouteName> = StackScreenProps<RootStackParams, Name>;

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RootStackParams {}
  }
}
