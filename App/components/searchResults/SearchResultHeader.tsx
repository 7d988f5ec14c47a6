import { memo } from 'react';
import { View } from 'react-native';
import { LightButton } from '@/components/buttons/LightButton';
import { CheckToggle } from '@/components/choice/CheckToggle';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Touch } from '@/components/Touch';
import { TextDefault } from '@/components/typography/TextDefault';
import { type ListLayout, ListType } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import { commaSeparatedString } from '@/services/sharedHelpers';
import type { ShowroomData } from '@/store/search/searchValues';
import { Alignment } from '@/theme/alignment';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';
import { ShowroomDetail } from './ShowroomDetail';

type Props = {
  /** How many there are; unknown while they load. */
  count?: number;
  listType: ListLayout;
  /** Without a search there is nothing to count, sort or filter. */
  showHeader: boolean;
  hideSorting?: boolean;
  toggleModal: () => void;
  changeListType: () => void;
  filterAction: () => void;

  showSoldFilter?: boolean;
  showBrandNewFilter?: boolean;
  /** The search values `show_sold` and `brand_new`; each handler gets the flag that its value shall say. */
  isSold?: string;
  isBrandNew?: string;
  soldFilterToggle?: (showSold: boolean) => void;
  brandNewFilterToggle?: (brandNewOnly: boolean) => void;

  /** Offers for à la carte customers only. */
  isDorar?: boolean;
  dorarFilterToggle?: (only: boolean) => void;

  isShowRoom?: boolean;
  showroomData?: ShowroomData;
};

/** The glyph of the layout that the button leads to. */
const NEXT_LAYOUT = { [ListType.list]: 'grid', [ListType.grid]: 'list', [ListType.full]: 'single' };

/** What stands over every list of results. It only shows and asks; the list holds the values. */
export const SearchResultHeader = memo(function SearchResultHeader(props: Props) {
  const { isSold = '', isBrandNew = '', isDorar = false, dorarFilterToggle } = props;
  const styles = useStyle();
  const hidesSold = Number(isSold || '1') === 0;
  const newOnly = Number(isBrandNew || '0') !== 0;
  return (
    <View style={styles.header}>
      {props.isShowRoom && <ShowroomDetail showroomData={props.showroomData ?? {}} />}
      {props.showHeader && (
        <>
          <View style={styles.row}>
            <TextDefault medium link numberOfLines={1} aria-live="polite" style={styles.count}>
              {[t('searchScreen:results'), commaSeparatedString(String(props.count ?? ''))].join(' ')}
            </TextDefault>
            {!props.hideSorting && (
              <Touch aria-label={t('filters:sortBy')} dimmed={0.5} onPress={props.toggleModal} style={styles.button}>
                <VectorIcon name="sorting" size={Metrics.icons.tabIcon} />
              </Touch>
            )}
            <Touch
              aria-label={t('spoken:changeLayout')}
              dimmed={0.5}
              onPress={props.changeListType}
              style={styles.button}
            >
              <VectorIcon name={NEXT_LAYOUT[props.listType]} size={Metrics.icons.tabIcon} />
            </Touch>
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
                  selectedFilter={newOnly}
                  checkAction={() => props.brandNewFilterToggle?.(!newOnly)}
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

const useStyle = themedStyles(({ colors }) => ({
  header: { backgroundColor: colors.background, ...Alignment.PHmedium, ...Alignment.PBsmall },
  row: { flexDirection: 'row', alignItems: 'center', ...Alignment.PTsmall },
  count: { flex: 1 },
  button: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  filter: { height: 36, borderRadius: 18, ...Alignment.MLxSmall },
}));
