import { memo } from 'react';
import { View } from 'react-native';
import { LightButton } from '@/components/buttons/LightButton';
import { CheckToggle } from '@/components/choice/CheckToggle';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { type ListLayout, ListType } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import { commaSeparatedString } from '@/services/sharedHelpers';
import type { ShowroomData } from '@/store/search/searchValues';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { ShowroomDetail } from './ShowroomDetail';

type Props = {
  /** Number of results, or `undefined` while they load. */
  count?: number;
  listType: ListLayout;
  /** Set if there is a search text or a category. Otherwise, the number of results and all buttons are hidden. */
  showHeader: boolean;
  hideSorting?: boolean;
  toggleModal: () => void;
  changeListType: () => void;
  filterAction: () => void;

  showSoldFilter?: boolean;
  showBrandNewFilter?: boolean;
  /** Current values of the search parameters `show_sold` and `brand_new`: "0" or "1". */
  isSold?: string;
  isBrandNew?: string;
  soldFilterToggle?: (showSold: boolean) => void;
  brandNewFilterToggle?: (brandNewOnly: boolean) => void;

  /** Whether only offers with the plan "Dorar" are shown. */
  isDorar?: boolean;
  dorarFilterToggle?: (isOn: boolean) => void;

  isShowRoom?: boolean;
  showroomData?: ShowroomData;
};

const LAYOUT_BUTTON_ICONS = { [ListType.list]: 'grid', [ListType.grid]: 'list', [ListType.full]: 'single' };

export const SearchResultHeader = memo(function SearchResultHeader(props: Props) {
  const { isSold = '', isBrandNew = '', isDorar = false, dorarFilterToggle } = props;
  const styles = useStyle();
  const hidesSold = Number(isSold || '1') === 0;
  const showsBrandNewOnly = Number(isBrandNew || '0') !== 0;
  return (
    <View style={styles.header}>
      {props.isShowRoom && <ShowroomDetail showroomData={props.showroomData ?? {}} />}
      {props.showHeader && (
        <>
          <View style={styles.row}>
            <TextDefault
              medium
              link
              numberOfLines={1}
              aria-live={props.count === undefined ? undefined : 'polite'}
              style={styles.count}
            >
              {[t('searchScreen:results'), commaSeparatedString(String(props.count ?? ''))].join(' ')}
            </TextDefault>
            {!props.hideSorting && (
              <Touchable
                aria-label={t('filters:sortBy')}
                pressedOpacity={0.5}
                onPress={props.toggleModal}
                style={styles.button}
              >
                <VectorIcon name="sorting" size={Metrics.icons.tabIcon} />
              </Touchable>
            )}
            <Touchable
              aria-label={t('spoken:changeLayout')}
              pressedOpacity={0.5}
              onPress={props.changeListType}
              style={styles.button}
            >
              <VectorIcon name={LAYOUT_BUTTON_ICONS[props.listType]} size={Metrics.icons.tabIcon} />
            </Touchable>
            <LightButton title={t('searchScreen:filter')} onPress={props.filterAction} viewProps={styles.filter} />
          </View>
          {(props.showSoldFilter || props.showBrandNewFilter) && (
            <View style={styles.row}>
              {props.showSoldFilter && (
                <CheckToggle
                  checkTitle={t('searchScreen:hideSold')}
                  selectedFilter={hidesSold}
                  checkAction={() => props.soldFilterToggle?.(hidesSold)}
                />
              )}
              {props.showBrandNewFilter && (
                <CheckToggle
                  checkTitle={t('searchScreen:showBrandNew')}
                  selectedFilter={showsBrandNewOnly}
                  checkAction={() => props.brandNewFilterToggle?.(!showsBrandNewOnly)}
                />
              )}
            </View>
          )}
          {dorarFilterToggle && (
            <View style={styles.row}>
              <CheckToggle
                checkTitle={t('searchScreen:showDorar')}
                selectedFilter={isDorar}
                checkAction={() => dorarFilterToggle(!isDorar)}
              />
            </View>
          )}
        </>
      )}
    </View>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  header: { backgroundColor: colors.background, ...Alignment.PHmedium, ...Alignment.PBsmall },
  row: { flexDirection: 'row', alignItems: 'center', ...Alignment.PTsmall },
  count: { flex: 1 },
  button: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  filter: { height: 36, borderRadius: 18, ...Alignment.MLxSmall },
}));
