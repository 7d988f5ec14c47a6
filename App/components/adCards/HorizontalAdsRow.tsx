import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
import { HORIZONTAL_AD } from '@/components/skeletons/SkeletonLayouts';
import { SkeletonPlaceholder } from '@/components/skeletons/SkeletonPlaceholder';
import { TextDefault } from '@/components/typography/TextDefault';
import type { ListingName } from '@/config/CommonEnums';
import type { AdCardRecord } from '@/services/records/adCards';
import { isEqual } from '@/store/selectors/isEqual';
import { Alignment } from '@/theme/alignment';
import { themedStyles } from '@/theme/themedStyles';
import { AdStrip } from './AdStrip';

type Props = {
  data?: readonly AdCardRecord[];
  title?: string;
  fetching?: boolean;
  hideFavourite?: boolean;
  /** The list that the cards stand in; the ad's page gets to know it. */
  listingName?: ListingName;
  /** Room for what stands under the cards. */
  additionalMinHeight?: number;
  bottomButtonView?: ReactNode;
};

const HEIGHT = 283;

/** A titled row of ads. While they load for the first time their shapes stand in; without any ads there is no row. */
export const HorizontalAdsRow = memo(function HorizontalAdsRow(props: Props) {
  const { data = [], title, fetching = false, additionalMinHeight = 0 } = props;
  const styles = useStyle();
  if (!data.length) return fetching && <SkeletonPlaceholder>{HORIZONTAL_AD}</SkeletonPlaceholder>;
  return (
    <View style={[styles.row, { minHeight: HEIGHT + additionalMinHeight }]}>
      {!!title && (
        <TextDefault H5 semiBold role="heading" style={styles.title}>
          {title}
        </TextDefault>
      )}
      {/* The cards keep their height in a row that is higher. */}
      <View>
        <AdStrip ads={data} hideFavourite={props.hideFavourite} listingName={props.listingName} />
      </View>
      {props.bottomButtonView}
    </View>
  );
}, isEqual);

const useStyle = themedStyles(({ colors }) => ({
  row: { backgroundColor: colors.background },
  title: { ...Alignment.PHmedium, ...Alignment.MTlarge, ...Alignment.MBsmall },
}));
