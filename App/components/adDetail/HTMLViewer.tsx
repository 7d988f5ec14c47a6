import { memo, Suspense, useState } from 'react';
import { Platform, StyleSheet, Text, type TextStyle, useWindowDimensions, View } from 'react-native';
import { TransparentButton } from '@/components/buttons/TransparentButton';
import { HtmlText } from '@/components/html/HtmlText';
import { DETAIL_MORE } from '@/components/skeletons/SkeletonLayouts';
import { SkeletonPlaceholder } from '@/components/skeletons/SkeletonPlaceholder';
import { t } from '@/i18n/translate';
import { isRTL } from '@/platform/flags';
import { removeHtmlTags } from '@/services/sharedHelpers';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { FONTS, Fonts } from '@/theme/fonts';
import { showAlertAsFlashMessage } from '@/utils/alertRequest';
import { checkArabic } from '@/utils/checks';
import { openLinkIfSafe } from '@/utils/openLinkIfSafe';
import { SectionTitle } from './ExpandableSection';
import { formatDescriptionHtml } from './formatDescriptionHtml';

type Props = {
  html: string;
  title?: string;
  /** Aligns the text to the right even if the app is in English. */
  isAllArabic?: boolean;
  /** Renders line feeds as line breaks. */
  parseNewLine?: boolean;
};

const LINE_HEIGHT = 21;
const MAX_UNCLIPPED_HEIGHT = 90;
const CLIPPED_HEIGHT = 4 * LINE_HEIGHT;
const HORIZONTAL_MARGINS = 30;

const followLink = (address: string) => openLinkIfSafe(address, showAlertAsFlashMessage);

/**
 * Text section of an ad's page, written in HTML by the seller. Long texts are clipped until the user taps "Read more",
 * and phone numbers stay hidden until they are tapped.
 */
export const HTMLViewer = memo(function HTMLViewer(props: Props) {
  const { html, title = '', isAllArabic = false, parseNewLine = true } = props;
  const [height, setHeight] = useState(0);
  const [isOpen, setOpen] = useState(false);
  const { width } = useWindowDimensions();
  const styles = useStyle();

  const isLong = height > MAX_UNCLIPPED_HEIGHT;
  const isClipped = isLong && !isOpen;
  const fontStyle = checkArabic(html) ? styles.arabic : styles.latinText;
  const textStyle = isAllArabic && !isRTL ? ({ ...fontStyle, textAlign: 'right' } as const) : fontStyle;
  return (
    <View>
      <SectionTitle>{title}</SectionTitle>
      <View style={[styles.box, !isOpen && { maxHeight: isLong ? CLIPPED_HEIGHT : MAX_UNCLIPPED_HEIGHT }]}>
        <Suspense fallback={<TextSkeleton html={html} textStyle={textStyle} />}>
          {/* The inner view measures the full height of the text, even while the text is clipped. */}
          <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
            <HtmlText
              html={formatDescriptionHtml(html.trim(), parseNewLine)}
              width={width - HORIZONTAL_MARGINS}
              textStyle={textStyle}
              onLinkPress={followLink}
            />
          </View>
        </Suspense>
        {isClipped && <View style={[styles.fadeOut, createFadeStyle(styles.background.backgroundColor)]} />}
      </View>
      {isLong && (
        <TransparentButton
          title={t(isOpen ? 'detailedScreen:readLess' : 'detailedScreen:readMore')}
          viewProps={styles.more}
          onPress={() => setOpen(!isOpen)}
        />
      )}
    </View>
  );
});

/** Skeleton for the text while the HTML parser loads. An invisible copy of the text gives it the right height. */
const TextSkeleton = ({ html, textStyle }: { html: string; textStyle: TextStyle }) => (
  <View>
    <Text aria-hidden numberOfLines={4} style={[textStyle, { opacity: 0 }]}>
      {removeHtmlTags(html).slice(0, 400)}
    </Text>
    <View style={[StyleSheet.absoluteFill, { overflow: 'hidden' }]}>
      <SkeletonPlaceholder>{DETAIL_MORE}</SkeletonPlaceholder>
    </View>
  </View>
);

/** A gradient from transparent to `color`, which must have six hexadecimal digits. */
function createFadeStyle(color: string) {
  const gradient = `linear-gradient(${color}00, ${color})`;
  return Platform.select({ web: { backgroundImage: gradient }, default: { experimental_backgroundImage: gradient } });
}

const baseText = { ...Fonts.style.description, lineHeight: LINE_HEIGHT };

const useStyle = createStyleHook(({ colors }) => ({
  box: { overflow: 'hidden', ...Alignment.MHmedium },
  background: { backgroundColor: colors.background },
  fadeOut: { position: 'absolute', start: 0, end: 0, bottom: 0, height: 1.5 * LINE_HEIGHT, pointerEvents: 'none' },
  more: { width: 'auto', minWidth: 160, alignSelf: 'center' },
  latinText: { ...baseText, color: colors.lightFontColor, fontFamily: FONTS.PublicSans },
  arabic: { ...baseText, color: colors.lightFontColor, fontFamily: FONTS.IBMArabic },
}));
