import type { FilterOption } from '@/services/records/options';
import type { Id } from '@/services/records/schema';
import { PropertiesPermissionDetailSelector } from '../posting/selectors';
import type { RootState } from '../RootReducers';
import {
  createLRUArgMemoizeSelector,
  createLRUMemoizeSelector,
  createResultWeakMapMemoizeSelector,
} from '../selectors/factories';
import type { OptionListsByField } from './slice';

const isOptionList = (options: OptionListsByField[string] | undefined): options is readonly FilterOption[] =>
  Array.isArray(options);

/** The options of a posting form: for cars, for properties or, by default, for ads of the main site. */
export const AdOptionsListSelector = createLRUArgMemoizeSelector(
  [
    (state: RootState) => state.optionsList,
    (_: RootState, forCar = false) => forCar,
    (_: RootState, _forCar = false, forProperty = false) => forProperty,
  ],
  ({ fetching, error, ...lists }, forCar, forProperty) => ({
    fetching,
    error,
    options: selectFormOptions(lists, forCar, forProperty),
  }),
);

type OptionLists = Pick<
  RootState['optionsList'],
  'carFilters' | 'propertiesFilters' | 'propertyAgents' | 'filterValues' | 'options'
>;

function selectFormOptions(
  lists: OptionLists,
  forCar: boolean,
  forProperty: boolean,
): Partial<OptionListsByField> | undefined {
  if (forCar) return lists.carFilters;
  if (!forProperty) return { ...lists.filterValues, ...lists.options };
  if (!lists.propertiesFilters) return undefined;
  if (!lists.propertyAgents) return lists.propertiesFilters;
  const agent = lists.propertyAgents.map(({ user_id, name }) => ({ id: user_id ?? '', name: name ?? '' }));
  return { ...lists.propertiesFilters, agent };
}

/** Finds an agent of the user's property company. The default is the agent in the user's posting permission. */
export function GetPropertiesAgentDetail(state: RootState, userId?: Id) {
  const agentId = userId || PropertiesPermissionDetailSelector(state)?.agent?.userId;
  return (
    state.optionsList.propertyAgents?.find(({ user_id }) => user_id && String(user_id) === String(agentId)) ?? null
  );
}

export const GenderOptionsSelector = createLRUMemoizeSelector(
  [(state: RootState) => state.optionsList.filterValues?.gender],
  (gender) => (isOptionList(gender) ? gender.filter(({ id }) => String(id).toLowerCase() !== 'any') : []),
);

const selectNationalities = ({ optionsList: { options } }: RootState) =>
  isOptionList(options?.nationality) ? options.nationality : undefined;

export const CountryPickerSelector = createResultWeakMapMemoizeSelector([selectNationalities], (countries = []) =>
  countries.map(({ id, name, translation }) => ({ value: name, key: String(id), translation })),
);

export const CountryObjSelector = (state: RootState, countryId?: Id) =>
  selectNationalities(state)?.find(({ id }) => String(id) === String(countryId));
