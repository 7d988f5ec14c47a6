import type { RouteProp } from '@react-navigation/native';
import type { FilterScreenParams, RootStackParams, ScreenProps } from './params';

type PickerRoute = 'FilterOptionListScreen' | 'FormSubCategoryListScreen';

const isFilterScreen = (route: { name: string }): route is RouteProp<RootStackParams, 'FilterScreen'> =>
  route.name === 'FilterScreen';

/**
 * Goes back from an option picker to the filter screen, and merges the result of `change` into its route parameters.
 */
export function goBackAndUpdateFilters(
  { navigation }: Pick<ScreenProps<PickerRoute>, 'navigation'>,
  change: (filters: FilterScreenParams) => Partial<FilterScreenParams>,
) {
  const filterRoute = navigation.getState().routes.find(isFilterScreen);
  // Ignore a second tap while this screen is closing.
  if (!filterRoute || !navigation.isFocused()) return;
  navigation.popTo('FilterScreen', { ...filterRoute.params, ...change(filterRoute.params) });
}
