import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
import { HORIZONTAL_AD } from '@/components/skeletons/SkeletonLayouts';
import { SkeletonPlaceholder } from '@/components/skeletons/SkeletonPlaceholder';
import { TextDefault } from '@/components/typography/TextDefault';
import type { AdListKind } from '@/config/CommonEnums';
import type { AdCardRecord } from '@/services/records/adCards';
import { isDeepEqual } from '@/store/selectors/isDeepEqual';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { AdCarousel } from './AdCarousel';

type Props = {
  data?: readonly AdCardRecord[];
  title?: string;
  fetching?: boolean;
  hideFavourite?: boolean;
  listingName?: AdListKind;
  /** Extra height for `bottomButtonView`. */
  additionalMinHeight?: number;
  bottomButtonView?: ReactNode;
};

const MIN_HEIGHT = 283;

/** Titled row of ad cards. Shows a skeleton during the first load, and nothing if there are no ads. */
export const HorizontalAdsRow = memo(function HorizontalAdsRow(props: Props) {
  const { data = [], title, fetching = false, additionalMinHeight = 0 } = props;
  const styles = useStyle();
  if (!data.length) return fetching ? <SkeletonPlaceholder>{HORIZONTAL_AD}</SkeletonPlaceholder> : null;
  return (
    <View style={[styles.row, { minHeight: MIN_HEIGHT + additionalMinHeight }]}>
      {!!title && (
        <TextDefault H5 semiBold role="heading" style={styles.title}>
          {title}
        </TextDefault>
      )}
      {/* This wrapper keeps the cards from stretching to the row's minimum height. */}
      <View>
        <AdCarousel ads={data} hideFavourite={props.hideFavourite} listingName={props.listingName} />
      </View>
      {props.bottomButtonView}
    </View>
  );
}, isDeepEqual);

const useStyle = createStyleHook(({ colors }) => ({
  row: { backgroundColor: colors.background },
  title: { ...Alignment.PHmedium, ...Alignment.MTlarge, ...Alignment.MBsmall },
}));
