import { CommonActions } from '@react-navigation/native';
import { type ComponentRef, useEffect, useEffectEvent, useRef } from 'react';
import { useForm } from 'react-hook-form';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ColoredButton } from '@/components/buttons/ColoredButton';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useSearchAnalytics } from '@/components/hooks/useSearchAnalytics';
import { useThrottledCallback } from '@/components/hooks/useThrottledCallback';
import { EmptyView } from '@/components/lists/EmptyView';
import { ScreenLayout } from '@/components/ScreenLayout';
import { useSearchCategoryNames } from '@/components/searchResults/useSearchCategoryNames';
import { FILTER_FORM } from '@/components/skeletons/SkeletonLayouts';
import { SkeletonPlaceholder } from '@/components/skeletons/SkeletonPlaceholder';
import { ANALYTICS_EVENT } from '@/config/AnalyticsConstants';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { isShowroomCategory } from '@/config/FilterConstants';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { optionName } from '@/i18n/optionName';
import { t } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { CategorySelector } from '@/store/categories/selectors';
import { getCategoryIdPath, getSearchParamName } from '@/store/search/filterModel';
import { getSubCategoryIdPath, type SearchValues } from '@/store/search/searchValues';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { FilterField } from './FilterField';
import { FilterPill, FilterPills } from './FilterPills';
import { getYearFilterState } from './getYearFilterState';
import { parseRangeInputValues, type RangeInputValues, toRangeInputValues } from './rangeFields';
import { useFilters } from './useFilters';

/** Edits the filters of a search. The results don't change until the user presses "Apply". */
export default function FilterScreen({ navigation, route: { params } }: ScreenProps<'FilterScreen'>) {
  const { searchValues: search, isGlobalSearch = true, opener } = params;
  const styles = useStyle();
  const { bottom } = useSafeAreaInsets();
  const scrollRef = useRef<ComponentRef<typeof ScrollView>>(null);
  const sendEvent = useSearchAnalytics();
  const { subcategoryName } = useSearchCategoryNames(search);
  const { categoryField } = useAppSelector(CategorySelector);
  const filters = useFilters(search);
  const { control, handleSubmit, reset } = useForm<RangeInputValues>({ defaultValues: toRangeInputValues(search) });
  const years = getYearFilterState(search, filters.source);
  const category = Number(search.im_cl_category);

  const change = (searchValues: SearchValues) => navigation.setParams({ searchValues });
  const resetInputs = useEffectEvent(() => reset(toRangeInputValues(search)));
  const scope = getCategoryIdPath(search).join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the inputs are reset whenever the sub-category changes.
  useEffect(() => resetInputs(), [scope]);

  const clearAll = () => {
    const { im_cl_category, showroomData, pricesort, createsort, keyword, isDorarOnly } = search;
    // The category of a showroom stays, because it can't be selected on this screen.
    const cl_category = isShowroomCategory(getSubCategoryIdPath(search).at(-1)) ? search.cl_category : [];
    change({ im_cl_category, cl_category, showroomData, pricesort, createsort, keyword, isDorarOnly });
    reset(toRangeInputValues({}));
  };
  const apply = useThrottledCallback(
    handleSubmit((inputValues) => {
      const subCategoryId = search.job_role || getSubCategoryIdPath(search).at(-1);
      // Analytics events always contain the English name.
      const categoryName = categoryField.find(({ id }) => id === category)?.name;
      const eventCategory = {
        categoryId: category,
        categoryName,
        subCategoryId,
        subCategoryName: subcategoryName.at(-1),
      };
      sendEvent(ANALYTICS_EVENT.APPLIED_FILTERS, eventCategory, { isGlobalSearch: String(isGlobalSearch) });
      // Scroll up to the year filters, which show the error.
      if (years.error) return scrollRef.current?.scrollTo({ y: 0 });
      const searchValues: SearchValues = { ...search, ...parseRangeInputValues(inputValues) };
      // Searches for vehicles always contain a minimum year. 0 means any year.
      if (category === CATEGORIES_IDS.Vehicles && !years.minYear) searchValues[years.minKey] = '0';
      // `opener` directs the action to the search screen that has opened this one.
      const setSearch = CommonActions.setParams({ searchValues, globalSearch: isGlobalSearch });
      navigation.dispatch({ ...setSearch, ...opener });
      navigation.goBack();
    }),
  );

  const isEmpty = !!category && !filters.filterOrder?.length;
  return (
    <ScreenLayout
      header={{
        headerTitle: t('filterScreen:headerTitle'),
        leftIcon: ICONS_NAME.CROSS,
        rightButtonText: ICONS_NAME.CLEAR_ALL,
        rightButtonStyle: Alignment.MRsmall,
        nextScreen: clearAll,
      }}
    >
      <ScrollView ref={scrollRef} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {!category && (
          <FilterPills title={t('filterScreen:category')}>
            {categoryField.map((topCategory) => (
              <FilterPill
                key={topCategory.id}
                title={optionName(topCategory)}
                onPress={() =>
                  change({ im_cl_category: topCategory.id, keyword: search.keyword, pricesort: search.pricesort })
                }
              />
            ))}
          </FilterPills>
        )}
        {!!category &&
          filters.filterOrder?.map((entry) => (
            <FilterField
              key={entry.name}
              entry={entry}
              options={filters.filterValues[entry.name]}
              source={filters.source}
              search={search}
              onChange={change}
              control={control}
              error={getSearchParamName(entry, filters.source) === years.maxKey ? years.error : undefined}
              reload={filters.reload}
              clearCategory={isGlobalSearch ? () => change({ keyword: search.keyword }) : undefined}
            />
          ))}
        {isEmpty && filters.isLoading && <SkeletonPlaceholder>{FILTER_FORM}</SkeletonPlaceholder>}
        {isEmpty && !filters.isLoading && <EmptyView error={filters.error} onRetry={filters.reload} />}
      </ScrollView>
      {!!category && (
        <View style={[styles.bottom, { paddingBottom: bottom + 15 }]}>
          <ColoredButton title={t('filterScreen:apply')} onPress={() => apply()} />
        </View>
      )}
    </ScreenLayout>
  );
}

const useStyle = createStyleHook(() => ({
  content: { flexGrow: 1, ...Alignment.PHlarge, ...Alignment.PBlarge },
  bottom: { ...Alignment.PHlarge, ...Alignment.PTsmall },
}));
