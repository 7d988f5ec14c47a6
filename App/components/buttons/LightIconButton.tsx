import { memo } from 'react';
import { View } from 'react-native';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import { ICON_TYPES } from '@/config/CommonEnums';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { scaleByFontScale } from '@/theme/scaleByFontScale';
import { ButtonFrame, type ButtonProps, buttonStyles as frameStyles } from './ButtonFrame';

export const LightIconButton = memo(function LightIconButton(props: ButtonProps) {
  const { title, textProps: titleStyle } = props;
  const styles = useStyle();
  return (
    <ButtonFrame
      {...props}
      frameStyle={styles.frame}
      touchStyle={frameStyles.fillEven}
      spinnerColor={styles.spinner.color}
    >
      <View style={styles.row}>
        <TextDefault medium link center style={[styles.title, titleStyle, Alignment.PRxSmall]}>
          {title}
        </TextDefault>
        <VectorIcon iconType={ICON_TYPES.Ionicons} name="chevron-down" size={15} />
      </View>
    </ButtonFrame>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  frame: {
    height: scaleByFontScale(38),
    maxWidth: '100%',
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.lightButtonBackground,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly', ...Alignment.PHmedium },
  title: { flexShrink: 1, color: colors.primary },
  spinner: { color: colors.whiteFontColor },
}));
