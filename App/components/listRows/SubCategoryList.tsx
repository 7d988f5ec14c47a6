import { memo } from 'react';
import { View } from 'react-native';
import { useAppDispatch } from '@/components/hooks/storeHooks';
import { SUB_CATEGORY_FEATURED_LIST, SUB_CATEGORY_LIST } from '@/components/skeletons/SkeletonLayouts';
import { SkeletonPlaceholder } from '@/components/skeletons/SkeletonPlaceholder';
import { TextDefault } from '@/components/typography/TextDefault';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { isPropertyCategory } from '@/config/PropertiesConstants';
import { optionName } from '@/i18n/optionName';
import { t } from '@/i18n/translate';
import type { Id } from '@/services/records/schema';
import { SearchItemsActions } from '@/store/search/slice';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { AccordionListGroup } from './AccordionListGroup';
import { ListItemRow } from './ListItemRow';
import type { PressHandlerFactory, SubCategoryItem } from './subCategoryTypes';

type Props = {
  navigate?: PressHandlerFactory;
  categoryId?: Id;
  subCategories?: readonly SubCategoryItem[];
  /** IDs of the selected categories, from the top level down. */
  subCategoryArray?: readonly Id[];
  /** Shows the number of ads in each row. Set while browsing, but not while selecting the category of a new ad. */
  showCount?: boolean;
  fetching?: boolean;
  /** Set if the screen has no row of featured ads. `featuredFetching` is then ignored. */
  hideTopRow?: boolean;
  featuredFetching?: boolean;
};

export const SubCategoryList = memo(function SubCategoryList(props: Props) {
  const { categoryId, subCategories = [], subCategoryArray = [], showCount = true } = props;
  const { fetching = false, hideTopRow = false, featuredFetching = false, navigate: createPressHandler } = props;
  const styles = useStyle();
  const dispatch = useAppDispatch();

  if ((fetching && !subCategories.length) || (featuredFetching && !hideTopRow)) {
    return (
      <SkeletonPlaceholder>{featuredFetching ? SUB_CATEGORY_FEATURED_LIST : SUB_CATEGORY_LIST}</SkeletonPlaceholder>
    );
  }
  if (!subCategories.length) {
    return (
      <View style={styles.empty}>
        <TextDefault H6 medium>
          {t('common:noData')}
        </TextDefault>
      </View>
    );
  }
  if (!showCount && isPropertyCategory(categoryId)) {
    return (
      <View style={styles.list}>
        <AccordionListGroup subCategoryArray={subCategories} navigate={createPressHandler} categoryId={categoryId} />
      </View>
    );
  }
  const isJobSeekerCategory = categoryId === CATEGORIES_IDS.JobSeeker;
  const showsAllJobsRow = showCount && (isJobSeekerCategory || categoryId === CATEGORIES_IDS.Jobs);
  // For a new ad, the selected category and its parent aren't offered again.
  const visibleSubCategories = showCount
    ? subCategories
    : subCategories.filter(({ subCategoryId: id }) => id !== subCategoryArray.at(-1) && id !== categoryId);
  return (
    <View style={styles.list}>
      {showsAllJobsRow && (
        <ListItemRow
          keyItem="ALL_JOBS"
          title={t(isJobSeekerCategory ? 'subCategory:seekerJobs' : 'subCategory:allJobs')}
          btnStyle={Alignment.PLmedium}
          onTapped={() => {
            dispatch(SearchItemsActions.searchItemsClear());
            // The ID 0 stands for all sub-categories.
            const openAllJobs = createPressHandler?.(0, '', false);
            openAllJobs?.();
          }}
        />
      )}
      {visibleSubCategories.map(({ subCategoryId, subCategoryName, translation, count, children }, index) => {
        const title = optionName({ name: subCategoryName, translation });
        return (
          <ListItemRow
            key={subCategoryId}
            keyItem={`SUB_CATEGORY_LIST_${index}`}
            title={title}
            showCount={showCount}
            countText={String(count ?? 0)}
            btnStyle={showCount ? Alignment.PLmedium : Alignment.PLlarge}
            onTapped={createPressHandler?.(subCategoryId, title, children)}
          />
        );
      })}
    </View>
  );
});

const useStyle = createStyleHook(() => ({
  empty: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  list: { flex: 1 },
}));
