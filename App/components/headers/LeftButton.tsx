import { StackActions, useNavigation, useTheme } from '@react-navigation/native';
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { TextDefault } from '@/components/typography/TextDefault';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { type HeaderIcon as ButtonId, ICONS_NAME } from '@/config/ScreenConstants';
import { useTranslation } from '@/i18n/translate';
import { HeaderButton } from './HeaderButton';
import { HeaderIcon } from './HeaderIcon';

export type LeftButtonProps = {
  /** `LOGIN`, `CANCEL` and `CROSS`; any other draws the back arrow. */
  icon?: ButtonId;
  style?: StyleProp<ViewStyle>;
  /** In place of leaving the screen, for the arrow and the cross. */
  backAction?: () => void;
  /** For an arrow that goes back through the screen's own steps: how long after a tap it takes no other (ms). */
  debounceTime?: number;
  /** A shadow under the arrow, for headers over a picture. */
  shade?: boolean;
};

/** The button at the start of a header. */
export const LeftButton = memo(function LeftButton(props: LeftButtonProps) {
  const { icon, style, backAction, debounceTime, shade } = props;
  const navigation = useNavigation();
  const { colors } = useTheme();
  const { t } = useTranslation(['iconHeader', 'spoken']);
  const close = () => navigation.dispatch(StackActions.pop());

  const white = { color: colors.whiteFontColor };
  switch (icon) {
    case ICONS_NAME.LOGIN:
      return (
        <HeaderButton shape="pill" onPress={() => navigation.navigate(NAVIGATION_SCREENS.signIn)} style={style}>
          <TextDefault bold small upperCase maxFontSizeMultiplier={1.3} style={white}>
            {t('LOGIN')}
          </TextDefault>
        </HeaderButton>
      );
    case ICONS_NAME.CANCEL:
      return (
        <HeaderButton shape="pill" onPress={navigation.goBack} style={style}>
          <TextDefault medium terms maxFontSizeMultiplier={1.3} style={white}>
            {t('CANCEL')}
          </TextDefault>
        </HeaderButton>
      );
    case ICONS_NAME.CROSS:
      return (
        <HeaderButton shape="frame" fades label={t('close')} onPress={backAction ?? close} style={style}>
          <HeaderIcon icon={ICONS_NAME.CLOSE} iconColor={white.color} />
        </HeaderButton>
      );
    default:
      return (
        <HeaderButton
          shape="frame"
          label={t('back')}
          onPress={backAction ?? navigation.goBack}
          wait={debounceTime}
          style={style}
        >
          <HeaderIcon icon={ICONS_NAME.BACK} iconColor={white.color} shadow={shade} />
        </HeaderButton>
      );
  }
});
