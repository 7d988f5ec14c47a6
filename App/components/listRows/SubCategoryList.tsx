import { memo } from 'react';
import { View } from 'react-native';
import { useAppDispatch } from '@/components/hooks/storeHooks';
import { SUB_CATEGORY_FEATURED_LIST, SUB_CATEGORY_LIST } from '@/components/skeletons/SkeletonLayouts';
import { SkeletonPlaceholder } from '@/components/skeletons/SkeletonPlaceholder';
import { TextDefault } from '@/components/typography/TextDefault';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { isProperty } from '@/config/PropertiesConstants';
import { optionName } from '@/i18n/optionName';
import { t } from '@/i18n/translate';
import type { Id } from '@/services/records/readers';
import { SearchItemsActions } from '@/store/search/slice';
import { Alignment } from '@/theme/alignment';
import { themedStyles } from '@/theme/themedStyles';
import { AccordionListGroup } from './AccordionListGroup';
import { ListItemRow } from './ListItemRow';
import type { NavigateFactory, SubCategoryItem } from './subCategories';

type Props = {
  navigate?: NavigateFactory;
  categoryId?: Id;
  subCategories?: readonly SubCategoryItem[];
  /** The levels already chosen, the outermost first. */
  subCategoryArray?: readonly Id[];
  /** On while browsing, off while posting. */
  showCount?: boolean;
  fetching?: boolean;
  /** The screen shows no row of featured ads, so the list need not wait for one. */
  hideTopRow?: boolean;
  featuredFetching?: boolean;
};

export const SubCategoryList = memo(function SubCategoryList(props: Props) {
  const { navigate, categoryId, subCategories = [], subCategoryArray = [], showCount = true } = props;
  const { fetching = false, hideTopRow = false, featuredFetching = false } = props;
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
  if (!showCount && isProperty(categoryId)) {
    return (
      <View style={styles.list}>
        <AccordionListGroup subCategoryArray={subCategories} navigate={navigate} categoryId={categoryId} />
      </View>
    );
  }
  const isSeeker = categoryId === CATEGORIES_IDS.JobSeeker;
  const hasAllJobs = showCount && (isSeeker || categoryId === CATEGORIES_IDS.Jobs);
  const shown = showCount
    ? subCategories
    : subCategories.filter(({ subCategoryId: id }) => id !== subCategoryArray.at(-1) && id !== categoryId);
  return (
    <View style={styles.list}>
      {hasAllJobs && (
        <ListItemRow
          keyItem="ALL_JOBS"
          title={t(isSeeker ? 'subCategory:seekerJobs' : 'subCategory:allJobs')}
          btnStyle={Alignment.PLmedium}
          onTapped={() => {
            dispatch(SearchItemsActions.searchItemsClear());
            navigate?.(0, '', false)?.();
          }}
        />
      )}
      {shown.map(({ subCategoryId, subCategoryName, translation, count, children }, index) => {
        const title = optionName({ name: subCategoryName, translation });
        return (
          <ListItemRow
            key={subCategoryId}
            keyItem={`SUB_CATEGORY_LIST_${index}`}
            title={title}
            showCount={showCount}
            countText={String(count ?? 0)}
            btnStyle={showCount ? Alignment.PLmedium : Alignment.PLlarge}
            onTapped={navigate?.(subCategoryId, title, children)}
          />
        );
      })}
    </View>
  );
});

const useStyle = themedStyles(() => ({
  empty: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  list: { flex: 1 },
}));
