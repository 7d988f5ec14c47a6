import type { RouteProp } from '@react-navigation/native';
import type { FilterParams, RootStackParams, ScreenProps } from './params';

type Pickers = 'FilterOptionListScreen' | 'FormSubCategoryListScreen';

const isFilterScreen = (route: { name: string }): route is RouteProp<RootStackParams, 'FilterScreen'> =>
  route.name === 'FilterScreen';

/** Goes back from a picker to the filters below it, which are given what `change` makes of their parameters. */
export function backToFilters(
  { navigation }: Pick<ScreenProps<Pickers>, 'navigation'>,
  change: (filters: FilterParams) => Partial<FilterParams>,
) {
  const filters = navigation.getState().routes.find(isFilterScreen);
  // On a second tap this screen is closing already.
  if (!filters || !navigation.isFocused()) return;
  navigation.popTo('FilterScreen', { ...filters.params, ...change(filters.params) });
}
