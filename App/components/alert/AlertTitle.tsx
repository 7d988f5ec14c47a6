import { Suspense, useCallback } from 'react';
import { HtmlText } from '@/components/html/HtmlText';
import { TextDefault } from '@/components/typography/TextDefault';
import { t } from '@/i18n/translate';
import { fontFamily as FontFamily, Fonts } from '@/theme/fonts';
import { themedStyles } from '@/theme/themedStyles';
import { openSafeLink } from '@/utils/openSafeLink';
import { toAlertOptions } from './toAlertOptions';
import type { AlertHandle } from './ZelAlert';

type Props = { title: string; width: number; showAlert: AlertHandle['showAlert'] };

/**
 * The title of an alert, which can be a server message with HTML links. If it starts with a tag, it is a server's error
 * page, and a general error message is shown instead.
 */
export function AlertTitle({ title, width, showAlert }: Props) {
  const styles = useStyle();
  const openLink = useCallback(
    (url: string) => openSafeLink(url, (request) => showAlert(toAlertOptions(request))),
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

const useStyle = themedStyles(({ colors }) => ({
  title: { color: colors.mainFontColor, textAlign: 'center', ...Fonts.style.link, ...FontFamily.SemiBold },
}));
