import { useTheme } from '@react-navigation/native';
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import type { HeaderButtonId } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import { Metrics } from '@/theme/metrics';
import { HeaderButton } from './HeaderButton';
import { HeaderIcon } from './HeaderIcon';

const TEXT_KEYS = {
  NEXT: 'iconHeader:NEXT',
  DONE: 'iconHeader:DONE',
  APPLY: 'iconHeader:APPLY',
  CANCEL: 'iconHeader:CANCEL',
  UPDATE: 'iconHeader:UPDATE',
  CONTACT: 'iconHeader:CONTACT',
  REGISTER: 'iconHeader:REGISTER',
  CLEAR_ALL: 'iconHeader:CLEAR_ALL',
  SAVE_DRAFT: 'iconHeader:SAVE_DRAFT',
  SEND: 'iconHeader:SEND',
} as const;

const ICON_LABEL_KEYS = {
  PHONE: 'bottomTabs:call',
  SEARCH: 'common:search',
  WHATSAPP: 'bottomTabs:whatsApp',
  VERTICAL_DOTS: 'spoken:moreOptions',
  SHARE: 'spoken:share',
  REFRESH: 'alertZel:refresh',
} as const;

export type RightButtonProps = {
  rightButtonText?: HeaderButtonId | '';
  nextScreen?: () => void;
  /** Adds a shadow to the share and refresh icons, for headers over a picture. */
  shade?: boolean;
  /** Only applies to text buttons. */
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

function hasKey<Table extends object>(table: Table, id: string): id is Extract<keyof Table, string> {
  return Object.hasOwn(table, id);
}

/** The button at the end of a header. Renders nothing if `rightButtonText` isn't the ID of a button. */
export const RightButton = memo(function RightButton(props: RightButtonProps) {
  const { rightButtonText: id = '', nextScreen: onPress, shade, disabled = false, style } = props;
  const { colors } = useTheme();
  if (hasKey(TEXT_KEYS, id)) {
    return (
      <HeaderButton shape="pill" disabled={disabled} onPress={onPress} style={style}>
        <TextDefault medium terms maxFontSizeMultiplier={1.3} style={{ color: colors.whiteFontColor }}>
          {t(TEXT_KEYS[id])}
        </TextDefault>
      </HeaderButton>
    );
  }
  if (hasKey(ICON_LABEL_KEYS, id)) {
    return (
      <HeaderButton shape="slot" label={t(ICON_LABEL_KEYS[id])} onPress={onPress} style={style}>
        <HeaderIcon icon={id} iconColor={colors.whiteFontColor} shadow={shade} />
      </HeaderButton>
    );
  }
  if (id === 'EDIT') {
    return (
      <HeaderButton shape="pill" label={t('iconHeader:EDIT')} onPress={onPress} style={style}>
        <VectorIcon name="pencil" size={Metrics.icons.small} color={colors.white} />
      </HeaderButton>
    );
  }
  if (id === 'SETTING') {
    return (
      <HeaderButton shape="plain" fadesOnAndroid label={t('moreStack:settings')} onPress={onPress} style={style}>
        <VectorIcon name="settings" size={Metrics.icons.medium} />
      </HeaderButton>
    );
  }
  return null;
});
