import { useFeaturedOffers } from '@rewards/forScreens';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { HorizontalAdsRow } from '@/components/adCards/HorizontalAdsRow';
import { CollapsingHeaderScrollView } from '@/components/headers/CollapsingHeaderScrollView';
import { MainHeader } from '@/components/headers/MainHeader';
import { SearchHeaderInline } from '@/components/headers/SearchHeaderInline';
import { SimpleHeader } from '@/components/headers/SimpleHeader';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useAnimatedScrollView } from '@/components/hooks/useAnimatedScrollView';
import { useSafeAreaTop } from '@/components/hooks/useSafeAreaTop';
import { ZelImage } from '@/components/images/ZelImage';
import { SubCategoryList } from '@/components/listRows/SubCategoryList';
import { EmptyView } from '@/components/lists/EmptyView';
import { SearchHistoryModal, type SearchHistoryModalHandle } from '@/components/searchHistory/SearchHistoryModal';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { isShowroomCategory } from '@/config/FilterConstants';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { raffleValueSelector } from '@/store/auth/selectors';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { ShowroomList } from './ShowroomList';
import {
  type CategoryLevel,
  isJobCategory,
  isRewardsCategory,
  useCreateRowPressHandler,
} from './useCreateRowPressHandler';
import { useSubCategoriesAndFeaturedAds } from './useSubCategoriesAndFeaturedAds';

const EMPTY: readonly never[] = [];

/** If a fling ends above this scroll offset, the header opens again. Otherwise, it collapses. */
const HEADER_SNAP_OFFSET = 20;

/** One level of the category tree. Its rows open the next level or a search. */
export default function SubCategory({ route: { params } }: ScreenProps<'SubCategoryScreen'>) {
  const { categoryId, categoryName = '', subCategoryId: path = EMPTY, subCategoryName: names = EMPTY } = params;
  const { hideTopRow = false } = params;
  // The key resets the page when a link opens another level on the same screen.
  const key = [categoryId, ...path].join('/');
  return <LevelPage key={key} level={{ categoryId, categoryName, path, names }} hasTopRow={!hideTopRow} />;
}

function LevelPage({ level, hasTopRow }: { level: CategoryLevel; hasTopRow: boolean }) {
  const { categoryId, categoryName, path } = level;
  const styles = useStyle();
  const raffle = useAppSelector((state) => raffleValueSelector(state, categoryId));
  const scroll = useAnimatedScrollView(undefined, HEADER_SNAP_OFFSET);
  const createRowHandler = useCreateRowPressHandler(level);
  const list = useSubCategoriesAndFeaturedAds(level, hasTopRow);
  const featuredOffers = useFeaturedOffers(level, hasTopRow);
  const featured = isRewardsCategory(categoryId) ? featuredOffers.offers : list.featured;
  const isLoadingFeatured = list.isLoadingFeatured || featuredOffers.isLoading;

  const renderContent = () => {
    if (list.error) return <EmptyView error={list.error} onRetry={() => list.load()} />;
    if (isShowroomCategory(path.at(-1)))
      return (
        <ShowroomList showrooms={list.showrooms} isLoading={list.isLoading} createPressHandler={createRowHandler} />
      );
    return (
      <SubCategoryList
        categoryId={categoryId}
        subCategories={list.subCategories}
        subCategoryArray={path}
        fetching={list.isLoading}
        featuredFetching={isLoadingFeatured && list.isLoading}
        navigate={createRowHandler}
      />
    );
  };
  return (
    <CollapsingHeaderScrollView
      scroll={scroll}
      header={<LevelHeader level={level} scrollOffset={scroll.scrollOffset} searchShowrooms={list.searchShowrooms} />}
      refreshing={list.refreshing}
      onRefresh={() => {
        list.refresh();
        featuredOffers.refresh();
      }}
    >
      {hasTopRow && !!raffle && <ZelImage imgSource={raffle} imgStyle={styles.raffle} />}
      <View style={featured.length > 0 && styles.featured}>
        <HorizontalAdsRow
          data={featured}
          title={`${t(isJobCategory(categoryId) ? 'subCategory:promoted' : 'subCategory:featured')} ${categoryName}`}
          fetching={isLoadingFeatured && !list.isLoading}
        />
      </View>
      {renderContent()}
    </CollapsingHeaderScrollView>
  );
}

type HeaderProps = {
  level: CategoryLevel;
  scrollOffset: ReturnType<typeof useAnimatedScrollView>['scrollOffset'];
  searchShowrooms: (keyword: string) => void;
};

function LevelHeader({ level, scrollOffset, searchShowrooms }: HeaderProps) {
  const { categoryId, categoryName, path, names } = level;
  const searchHistoryRef = useRef<SearchHistoryModalHandle>(null);
  const styles = useStyle();
  const statusBarHeight = useSafeAreaTop();
  const [searchText, setSearchText] = useState('');

  if (isShowroomCategory(path.at(-1))) {
    return (
      <View style={[styles.top, { paddingTop: statusBarHeight }]}>
        <SearchHeaderInline
          headerTitle={names.at(-1)}
          setSearchText={(search) => searchShowrooms(search.searchText.trim())}
          clearAction={() => searchShowrooms('')}
          leftButtonStyle={Alignment.MRxSmall}
        />
      </View>
    );
  }
  if (categoryId === CATEGORIES_IDS.Vehicles) {
    return (
      <MainHeader
        onlyVehicleOptions
        leftIcon={ICONS_NAME.BACK}
        headerTitle={categoryName}
        animatedValue={scrollOffset}
        inputText={searchText}
        inputProps={{ RNInputProps: { onChange: ({ nativeEvent }) => setSearchText(nativeEvent.text) } }}
        clearAction={() => setSearchText('')}
      />
    );
  }
  return (
    <>
      <SimpleHeader
        showSearch
        leftIcon={ICONS_NAME.BACK}
        headerTitle={categoryName}
        animatedValue={scrollOffset}
        searchBtnAction={() => searchHistoryRef.current?.showModal()}
      />
      <SearchHistoryModal
        ref={searchHistoryRef}
        categoryId={categoryId}
        categoryName={categoryName}
        subCategoryId={path}
        subCategoryArray={names}
      />
    </>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  top: { backgroundColor: colors.headerBackground },
  featured: { borderBottomWidth: 0.3, borderColor: colors.horizontalLineSame, ...Alignment.PBmedium },
  raffle: { width: '100%', aspectRatio: 4 },
}));
