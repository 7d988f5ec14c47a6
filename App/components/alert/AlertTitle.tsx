import { Suspense, useCallback } from 'react';
import { HtmlText } from '@/components/html/HtmlText';
import { TextDefault } from '@/components/typography/TextDefault';
import { t } from '@/i18n/translate';
import { createStyleHook } from '@/theme/createStyleHook';
import { fontFamily as FontFamily, Fonts } from '@/theme/fonts';
import { openLinkIfSafe } from '@/utils/openLinkIfSafe';
import { toAlertOptions } from './toAlertOptions';
import type { AlertHandle } from './ZelAlert';

type Props = { title: string; width: number; showAlert: AlertHandle['showAlert'] };

/**
 * The title can be a server message with HTML links. A title that starts with a tag is an HTML error page from a
 * server, and is replaced with a general error message.
 */
export function AlertTitle({ title, width, showAlert }: Props) {
  const styles = useStyle();
  const openLink = useCallback(
    (url: string) => openLinkIfSafe(url, (request) => showAlert(toAlertOptions(request))),
    [showAlert],
  );
  const renderPlainText = (text: string) => (
    <TextDefault semiBold link center forceRTL={false}>
      {text}
    </TextDefault>
  );
  if (title.trimStart().startsWith('<')) return renderPlainText(t('common:somethingWentWrong'));
  if (!/[<&]/.test(title)) return renderPlainText(title);
  return (
    <Suspense fallback={renderPlainText(title.replace(/<[^<>]*>/g, ''))}>
      <HtmlText html={title} width={width} textStyle={styles.title} onLinkPress={openLink} />
    </Suspense>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  title: { color: colors.mainFontColor, textAlign: 'center', ...Fonts.style.link, ...FontFamily.SemiBold },
}));
