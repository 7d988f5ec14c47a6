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
import { FONTS, Fonts } from '@/theme/fonts';
import { themedStyles } from '@/theme/themedStyles';
import { flashAlert } from '@/utils/alertRequest';
import { checkArabic } from '@/utils/checks';
import { openTextLink } from '@/utils/openTextLink';
import { descriptionMarkup } from './descriptionMarkup';
import { SectionTitle } from './Expandable';

type Props = {
  html: string;
  title?: string;
  /** The text stands at the right edge, in an English app too. */
  isAllArabic?: boolean;
  /** Lines break where the text has line feeds. */
  parseNewLine?: boolean;
};

const LINE = 21;
/** A text that is higher than this begins with its first four lines. */
const SHORT = 90;
const CLIPPED = 4 * LINE;
const SIDES = 30;

const followLink = (address: string) => openTextLink(address, flashAlert);

/** A text that others wrote, as native text. It hides phone numbers until they are asked for. */
export const HTMLViewer = memo(function HTMLViewer(props: Props) {
  const { html, title = '', isAllArabic = false, parseNewLine = true } = props;
  const [height, setHeight] = useState(0);
  const [isOpen, setOpen] = useState(false);
  const { width } = useWindowDimensions();
  const styles = useStyle();

  const isLong = height > SHORT;
  const isClipped = isLong && !isOpen;
  const look = checkArabic(html) ? styles.arabic : styles.latin;
  const textStyle = isAllArabic && !isRTL ? ({ ...look, textAlign: 'right' } as const) : look;
  return (
    <View>
      <SectionTitle>{title}</SectionTitle>
      <View style={[styles.box, !isOpen && { maxHeight: isLong ? CLIPPED : SHORT }]}>
        <Suspense fallback={<Bars html={html} textStyle={textStyle} />}>
          {/* The text itself is measured, not the part of it that shows. */}
          <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
            <HtmlText
              html={descriptionMarkup(html.trim(), parseNewLine)}
              width={width - SIDES}
              textStyle={textStyle}
              onLinkPress={followLink}
            />
          </View>
        </Suspense>
        {isClipped && <View style={[styles.fade, fadeTo(styles.ground.backgroundColor)]} />}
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

/** Grey bars in the place of the text, as high as its words are. */
const Bars = ({ html, textStyle }: { html: string; textStyle: TextStyle }) => (
  <View>
    <Text aria-hidden numberOfLines={4} style={[textStyle, { opacity: 0 }]}>
      {removeHtmlTags(html).slice(0, 400)}
    </Text>
    <View style={[StyleSheet.absoluteFill, { overflow: 'hidden' }]}>
      <SkeletonPlaceholder>{DETAIL_MORE}</SkeletonPlaceholder>
    </View>
  </View>
);

/** Both themes write the ground in six hexadecimal digits. */
function fadeTo(ground: string) {
  const gradient = `linear-gradient(${ground}00, ${ground})`;
  return Platform.select({ web: { backgroundImage: gradient }, default: { experimental_backgroundImage: gradient } });
}

const text = { ...Fonts.style.description, lineHeight: LINE };

const useStyle = themedStyles(({ colors }) => ({
  box: { overflow: 'hidden', ...Alignment.MHmedium },
  ground: { backgroundColor: colors.background },
  fade: { position: 'absolute', start: 0, end: 0, bottom: 0, height: 1.5 * LINE, pointerEvents: 'none' },
  more: { width: 'auto', minWidth: 160, alignSelf: 'center' },
  latin: { ...text, color: colors.lightFontColor, fontFamily: FONTS.PublicSans },
  arabic: { ...text, color: colors.lightFontColor, fontFamily: FONTS.IBMArabic },
}));
