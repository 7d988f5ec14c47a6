import dayjs from 'dayjs';
import { memo } from 'react';
import { View } from 'react-native';
import { mirrored } from '@/components/icons/mirrored';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import { ICON_TYPES } from '@/config/CommonEnums';
import { Alignment } from '@/theme/alignment';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';
import '@/i18n/DateLocaleSetup';

type Props = {
  data: { category?: string; subcategory?: string; updated_time?: string };
  /** The ad comes from a newer back end, whose times carry their zone. */
  isNextCategory?: boolean;
};

/** Where the main site names no zone, it writes the time of its own country, which is so far ahead. */
const HOURS_AHEAD = 3;
const ZONE = /(Z|[+-]\d\d:?\d\d)$/i;

/** "2 hours ago", wherever the phone is; nothing for what is no time. */
function timeSince(time: string | undefined, hasZone: boolean) {
  if (!time) return '';
  const moment = hasZone || ZONE.test(time) ? dayjs(time) : dayjs.utc(time).subtract(HOURS_AHEAD, 'hours');
  return moment.isValid() ? moment.fromNow().trim() : '';
}

/** Where an ad is filed, and how long ago it was brought up to date. */
export const AdInfoRow = memo(function AdInfoRow({ data, isNextCategory = false }: Props) {
  const { category, subcategory, updated_time } = data;
  const styles = useStyle();
  const since = timeSince(updated_time, isNextCategory);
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
                style={mirrored}
              />
            )}
            <TextDefault small medium numberOfLines={1} style={styles.step}>
              {subcategory}
            </TextDefault>
          </>
        )}
      </View>
      {!!since && (
        <View style={styles.since}>
          <VectorIcon name="calendar" size={Metrics.icons.tiny} color={styles.time.color} />
          <TextDefault small numberOfLines={1} style={styles.time}>
            {since}
          </TextDefault>
        </View>
      )}
    </View>
  );
});

const useStyle = themedStyles(({ colors }) => ({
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
  since: { flexDirection: 'row', alignItems: 'center', columnGap: 5 },
  time: { color: colors.lightFontColor },
}));
