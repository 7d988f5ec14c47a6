import { StackActions, useNavigation, useTheme } from '@react-navigation/native';
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { TextDefault } from '@/components/typography/TextDefault';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { type HeaderButtonId, ICONS_NAME } from '@/config/ScreenConstants';
import { useTranslation } from '@/i18n/translate';
import { HeaderButton } from './HeaderButton';
import { HeaderIcon } from './HeaderIcon';

export type LeftButtonProps = {
  /** `LOGIN`, `CANCEL` or `CROSS`. Any other value draws the back arrow. */
  icon?: HeaderButtonId;
  style?: StyleProp<ViewStyle>;
  /** Called by the back arrow and the cross instead of closing the screen. */
  backAction?: () => void;
  /** Minimum time in ms since the last tap on any header button. The back arrow ignores taps that come sooner. */
  debounceTime?: number;
  /** Adds a shadow to the back arrow, for headers over a picture. */
  shade?: boolean;
};

/** The button at the start of a header: on the left in English, on the right in Arabic. */
export const LeftButton = memo(function LeftButton(props: LeftButtonProps) {
  const { icon, style, backAction, debounceTime, shade } = props;
  const navigation = useNavigation();
  const { colors } = useTheme();
  const { t } = useTranslation(['iconHeader', 'spoken']);
  const close = () => navigation.dispatch(StackActions.pop());

  const whiteText = { color: colors.whiteFontColor };
  switch (icon) {
    case ICONS_NAME.LOGIN:
      return (
        <HeaderButton shape="pill" onPress={() => navigation.navigate(NAVIGATION_SCREENS.signIn)} style={style}>
          <TextDefault bold small upperCase maxFontSizeMultiplier={1.3} style={whiteText}>
            {t('LOGIN')}
          </TextDefault>
        </HeaderButton>
      );
    case ICONS_NAME.CANCEL:
      return (
        <HeaderButton shape="pill" onPress={navigation.goBack} style={style}>
          <TextDefault medium terms maxFontSizeMultiplier={1.3} style={whiteText}>
            {t('CANCEL')}
          </TextDefault>
        </HeaderButton>
      );
    case ICONS_NAME.CROSS:
      return (
        <HeaderButton shape="frame" fadesOnAndroid label={t('close')} onPress={backAction ?? close} style={style}>
          <HeaderIcon icon={ICONS_NAME.CLOSE} iconColor={whiteText.color} />
        </HeaderButton>
      );
    default:
      return (
        <HeaderButton
          shape="frame"
          label={t('back')}
          onPress={backAction ?? navigation.goBack}
          minTapInterval={debounceTime}
          style={style}
        >
          <HeaderIcon icon={ICONS_NAME.BACK} iconColor={whiteText.color} shadow={shade} />
        </HeaderButton>
      );
  }
});
