import { Suspense, useCallback } from 'react';
import { HtmlText } from '@/components/html/HtmlText';
import { TextDefault } from '@/components/typography/TextDefault';
import { t } from '@/i18n/translate';
import { fontFamily as FontFamily, Fonts } from '@/theme/fonts';
import { themedStyles } from '@/theme/themedStyles';
import { openTextLink } from '@/utils/openTextLink';
import { alertOptions } from './alertOptions';
import type { AlertHandle } from './ZelAlert';

type Props = { title: string; width: number; showAlert: AlertHandle['showAlert'] };

/** A title may be a server's message with links in it; one that starts with markup is an error page. */
export function AlertTitle({ title, width, showAlert }: Props) {
  const styles = useStyle();
  const follow = useCallback(
    (address: string) => openTextLink(address, (request) => showAlert(alertOptions(request))),
    [showAlert],
  );
  const plain = (text: string) => (
    <TextDefault semiBold link center forceRTL={false}>
      {text}
    </TextDefault>
  );
  if (title.trimStart().startsWith('<')) return plain(t('common:somethingWentWrong'));
  if (!/[<&]/.test(title)) return plain(title);
  return (
    <Suspense fallback={plain(title.replace(/<[^<>]*>/g, ''))}>
      <HtmlText html={title} width={width} textStyle={styles.title} onLinkPress={follow} />
    </Suspense>
  );
}

const useStyle = themedStyles(({ colors }) => ({
  title: { color: colors.mainFontColor, textAlign: 'center', ...Fonts.style.link, ...FontFamily.SemiBold },
}));
