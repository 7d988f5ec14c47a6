import type { FilterOption } from '@/services/records/options';
import type { Id } from '@/services/records/readers';
import { PropertiesPermissionDetailSelector } from '../posting/selectors';
import type { RootState } from '../RootReducers';
import {
  createLRUArgMemoizeSelector,
  createLRUMemoizeSelector,
  createResultWeakMapMemoizeSelector,
} from '../selectors/factories';
import type { FormOptions } from './slice';

const isList = (options: FormOptions[string] | undefined): options is readonly FilterOption[] => Array.isArray(options);

/** The option lists of a form: a car's, a property's with the agents of the user's company, or the main site's. */
export const AdOptionsListSelector = createLRUArgMemoizeSelector(
  [
    (state: RootState) => state.optionsList,
    (_: RootState, forCar = false) => forCar,
    (_: RootState, _forCar = false, forProperty = false) => forProperty,
  ],
  ({ fetching, error, ...lists }, forCar, forProperty) => ({
    fetching,
    error,
    options: pick(lists, forCar, forProperty),
  }),
);

type Lists = Pick<
  RootState['optionsList'],
  'carFilters' | 'propertiesFilters' | 'propertyAgents' | 'filterValues' | 'options'
>;

function pick(lists: Lists, forCar: boolean, forProperty: boolean): Partial<FormOptions> | undefined {
  if (forCar) return lists.carFilters;
  if (!forProperty) return { ...lists.filterValues, ...lists.options };
  if (!lists.propertiesFilters || !lists.propertyAgents) return lists.propertiesFilters;
  const agent = lists.propertyAgents.map(({ user_id, name }) => ({ id: user_id ?? '', name: name ?? '' }));
  return { ...lists.propertiesFilters, agent };
}

/** An agent of the user's company; without an id, the one as whom the user may post. */
export function GetPropertiesAgentDetail(state: RootState, userId?: Id) {
  const wanted = userId || PropertiesPermissionDetailSelector(state)?.agent?.userId;
  return state.optionsList.propertyAgents?.find(({ user_id }) => user_id && String(user_id) === String(wanted)) ?? null;
}

export const GenderOptionsSelector = createLRUMemoizeSelector(
  [(state: RootState) => state.optionsList.filterValues?.gender],
  (gender) => (isList(gender) ? gender.filter(({ id }) => String(id).toLowerCase() !== 'any') : []),
);

const nationalities = ({ optionsList: { options } }: RootState) =>
  isList(options?.nationality) ? options.nationality : undefined;

export const CountryPickerSelector = createResultWeakMapMemoizeSelector([nationalities], (countries = []) =>
  countries.map(({ id, name, translation }) => ({ value: name, key: String(id), translation })),
);

export const CountryObjSelector = (state: RootState, countryId?: Id) =>
  nationalities(state)?.find(({ id }) => String(id) === String(countryId));
