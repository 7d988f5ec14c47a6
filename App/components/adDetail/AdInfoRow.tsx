import dayjs from 'dayjs';
import { memo } from 'react';
import { View } from 'react-native';
import { mirroredInRTL } from '@/components/icons/mirroredInRTL';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import { ICON_TYPES } from '@/config/CommonEnums';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import '@/i18n/DateLocaleSetup';

type Props = {
  data: { category?: string; subcategory?: string; updated_time?: string };
  /** Set for ads of the newer back ends (ZelNext), whose timestamps include a time zone. */
  isNextCategory?: boolean;
};

/** Many timestamps of the main site have no time zone. They are in the site's local time (UTC+3). */
const MAIN_SITE_UTC_OFFSET_HOURS = 3;
const TIME_ZONE_SUFFIX = /(Z|[+-]\d\d:?\d\d)$/i;

/**
 * Returns a relative time such as "2 hours ago", or an empty string if `time` is invalid. A `time` without a time zone
 * is the main site's local time.
 */
function formatTimeAgo(time: string | undefined, hasTimeZone: boolean) {
  if (!time) return '';
  const moment =
    hasTimeZone || TIME_ZONE_SUFFIX.test(time)
      ? dayjs(time)
      : dayjs.utc(time).subtract(MAIN_SITE_UTC_OFFSET_HOURS, 'hours');
  return moment.isValid() ? moment.fromNow().trim() : '';
}

export const AdInfoRow = memo(function AdInfoRow({ data, isNextCategory: isFromNewerBackEnd = false }: Props) {
  const { category, subcategory, updated_time } = data;
  const styles = useStyle();
  const hasTimeZone = isFromNewerBackEnd;
  const timeAgo = formatTimeAgo(updated_time, hasTimeZone);
  return (
    <View style={styles.row}>
      <View style={styles.path}>
        {!!category && (
          <>
            <TextDefault small medium numberOfLines={1} style={styles.step}>
              {category}
            </TextDefault>
            {!!subcategory && (
              <VectorIcon
                iconType={ICON_TYPES.Ionicons}
                name="chevron-forward"
                size={12}
                color={styles.time.color}
                style={mirroredInRTL}
              />
            )}
            <TextDefault small medium numberOfLines={1} style={styles.step}>
              {subcategory}
            </TextDefault>
          </>
        )}
      </View>
      {!!timeAgo && (
        <View style={styles.dateRow}>
          <VectorIcon name="calendar" size={Metrics.icons.tiny} color={styles.time.color} />
          <TextDefault small numberOfLines={1} style={styles.time}>
            {timeAgo}
          </TextDefault>
        </View>
      )}
    </View>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    flexWrap: 'wrap',
    columnGap: 10,
    borderBottomWidth: Metrics.thinHorizontalLineHeight,
    borderColor: colors.horizontalLineLight,
    ...Alignment.PHmedium,
    ...Alignment.PVsmall,
  },
  path: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  step: { flexShrink: 1 },
  dateRow: { flexDirection: 'row', alignItems: 'center', columnGap: 5 },
  time: { color: colors.lightFontColor },
}));
