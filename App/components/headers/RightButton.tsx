import { useTheme } from '@react-navigation/native';
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import type { HeaderIcon as ButtonId } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import { Metrics } from '@/theme/metrics';
import { HeaderButton } from './HeaderButton';
import { HeaderIcon } from './HeaderIcon';

const TEXTS = {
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

/** The glyphs, and what a screen reader calls them. */
const GLYPHS = {
  PHONE: 'bottomTabs:call',
  SEARCH: 'common:search',
  WHATSAPP: 'bottomTabs:whatsApp',
  VERTICAL_DOTS: 'spoken:moreOptions',
  SHARE: 'spoken:share',
  REFRESH: 'alertZel:refresh',
} as const;

export type RightButtonProps = {
  rightButtonText?: ButtonId | '';
  nextScreen?: () => void;
  /** A shadow under the share and refresh glyphs, for headers over a picture. */
  shade?: boolean;
  /** For the text buttons. */
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

const isIn = <Table extends object>(table: Table, id: string): id is Extract<keyof Table, string> =>
  Object.hasOwn(table, id);

/** The button at the end of a header; an id that has none draws nothing. */
export const RightButton = memo(function RightButton(props: RightButtonProps) {
  const { rightButtonText: id = '', nextScreen, shade, disabled = false, style } = props;
  const { colors } = useTheme();
  if (isIn(TEXTS, id)) {
    return (
      <HeaderButton shape="pill" disabled={disabled} onPress={nextScreen} style={style}>
        <TextDefault medium terms maxFontSizeMultiplier={1.3} style={{ color: colors.whiteFontColor }}>
          {t(TEXTS[id])}
        </TextDefault>
      </HeaderButton>
    );
  }
  if (isIn(GLYPHS, id)) {
    return (
      <HeaderButton shape="slot" label={t(GLYPHS[id])} onPress={nextScreen} style={style}>
        <HeaderIcon icon={id} iconColor={colors.whiteFontColor} shadow={shade} />
      </HeaderButton>
    );
  }
  if (id === 'EDIT') {
    return (
      <HeaderButton shape="pill" label={t('iconHeader:EDIT')} onPress={nextScreen} style={style}>
        <VectorIcon name="pencil" size={Metrics.icons.small} color={colors.white} />
      </HeaderButton>
    );
  }
  if (id === 'SETTING') {
    return (
      <HeaderButton shape="plain" fades label={t('moreStack:settings')} onPress={nextScreen} style={style}>
        <VectorIcon name="settings" size={Metrics.icons.medium} />
      </HeaderButton>
    );
  }
  return null;
});
