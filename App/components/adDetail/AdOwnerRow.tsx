import { memo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { mirroredInRTL } from '@/components/icons/mirroredInRTL';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Avatar } from '@/components/images/Avatar';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';

type Props = {
  ownerName?: string;
  pic?: string;
  btnProps?: { style?: StyleProp<ViewStyle>; onPress?: () => void; disabled?: boolean };
};

export const AdOwnerRow = memo(function AdOwnerRow({ ownerName, pic, btnProps = {} }: Props) {
  const { style, onPress, disabled = !onPress } = btnProps;
  const styles = useStyle();
  if (!ownerName) return null;
  const owner = (
    <>
      <Avatar picture={pic} />
      <View style={styles.names}>
        <TextDefault small numberOfLines={1} style={styles.postedBy}>
          {t('common:postedBy')}
        </TextDefault>
        <TextDefault medium forceRTL={false} style={styles.name}>
          {ownerName}
        </TextDefault>
      </View>
    </>
  );
  return (
    <View style={[styles.frame, style]}>
      {disabled ? (
        <View style={styles.row}>{owner}</View>
      ) : (
        <Touchable onPress={onPress} style={styles.row}>
          {owner}
          <VectorIcon
            name="arrow_right"
            size={Metrics.icons.tiny}
            color={styles.postedBy.color}
            style={mirroredInRTL}
          />
        </Touchable>
      )}
    </View>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  frame: { overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 12, ...Alignment.PHmedium, ...Alignment.PVxMedium },
  names: { flex: 1 },
  postedBy: { color: colors.lightFontColor },
  name: { color: colors.priceColor },
}));
