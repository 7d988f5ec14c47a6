import type { Control } from 'react-hook-form';
import { View } from 'react-native';
import { CheckToggle } from '@/components/choice/CheckToggle';
import { FILTER_TYPE, SELECTION_OPTIONS } from '@/config/FilterConstants';
import { optionName } from '@/i18n/optionName';
import type { FilterOrderEntry, OptionTree } from '@/services/records/options';
import { type FilterBackEnd, getSearchParamName, usesParamKeys } from '@/store/search/filterModel';
import { getSubCategoryIdPath, type SearchValues } from '@/store/search/searchValues';
import { Alignment } from '@/theme/alignment';
import { FilterInput } from './FilterInput';
import { FilterOptionButton } from './FilterOptionButton';
import { FilterPill, FilterPills } from './FilterPills';
import { getFilterState } from './getFilterState';
import type { RangeInputValues } from './rangeFields';
import { SubCategoryPickerRows } from './SubCategoryPickerRows';

type Props = {
  entry: FilterOrderEntry;
  options?: OptionTree;
  source: FilterBackEnd;
  search: SearchValues;
  onChange: (search: SearchValues) => void;
  control: Control<RangeInputValues>;
  error?: string;
  reload: () => void;
  /** Removes the category from the search. Undefined if the search was opened in a category, which can't be removed. */
  clearCategory?: () => void;
};

/** Renders a filter according to its type, or nothing if the app doesn't know the type. */
export function FilterField(props: Props) {
  const { entry, options, source, search, onChange, control, error, reload, clearCategory } = props;
  const subCategoryIds = getSubCategoryIdPath(search).map(String);
  const isExcluded = entry.exclude_from?.some((id) => subCategoryIds.includes(String(id)));
  if (isExcluded) return null;
  switch (entry.type) {
    case FILTER_TYPE.BUTTON:
    case FILTER_TYPE.MULTI_TYPE:
      if (SELECTION_OPTIONS.includes(entry.name)) {
        const { labels } = getFilterState(entry, options, search);
        return (
          <FilterPills title={optionName(entry)}>
            {labels.map((label) => (
              <FilterPill key={label} title={label} onClear={clearCategory} />
            ))}
          </FilterPills>
        );
      }
      // The sub-category filter has a different name on each back end, but its English title is always "Type".
      if ((entry.translation?.en || entry.name) === 'Type') return <SubCategoryPickerRows search={search} />;
      return <FilterOptionButton entry={entry} options={options} search={search} error={error} reload={reload} />;

    case FILTER_TYPE.INPUT:
      if (entry.paramKey && usesParamKeys(source))
        return <FilterInput fieldName={entry.paramKey} zelNextCategory={source} control={control} />;
      return <FilterInput fieldName={entry.name} control={control} />;

    case FILTER_TYPE.CHECK_BOX: {
      const key = getSearchParamName(entry, source);
      const isChecked = search[key] === true || search[key] === 'true';
      if (!key) return null;
      return (
        <View style={Alignment.PVmedium}>
          <CheckToggle
            checkTitle={optionName(entry)}
            selectedFilter={isChecked}
            checkAction={() => onChange({ ...search, [key]: !isChecked })}
          />
        </View>
      );
    }
    default:
      return null;
  }
}
