import RenderHTML, { defaultSystemFonts, type MixedStyleDeclaration } from '@native-html/render';
import { useTheme } from '@react-navigation/native';
import { type ComponentProps, memo, useMemo } from 'react';
import { FONTS } from '@/theme/fonts';

type Props = {
  html: string;
  width: number;
  textStyle?: MixedStyleDeclaration;
  /** Gets the address of a tapped link as it stands in the markup. */
  onLinkPress?: (address: string) => void;
};

const IGNORED_STYLES: ComponentProps<typeof RenderHTML>['ignoredStyles'] = ['fontSize', 'fontFamily'];
const IGNORED_TAGS = ['img', 'iframe', 'video', 'audio', 'svg', 'object', 'embed', 'form', 'input', 'button'];
const KNOWN_FONTS = [...defaultSystemFonts, ...Object.values(FONTS)];

/** Short markup as native text in the app's own type. Use `HtmlText`: this brings an HTML parser along. */
export default memo(function HtmlView({ html, width, textStyle, onLinkPress }: Props) {
  // The renderer parses everything again whenever one of these is a new object.
  const source = useMemo(() => ({ html }), [html]);
  const renderersProps = useMemo<ComponentProps<typeof RenderHTML>['renderersProps']>(
    () => ({ a: { onPress: (_event, _address, { href }) => href && onLinkPress?.(href) } }),
    [onLinkPress],
  );
  const { colors } = useTheme();
  const baseStyle = useMemo(() => ({ ...textStyle, writingDirection: 'auto' }) as const, [textStyle]);
  const tagsStyles = useMemo(() => ({ a: { color: colors.primary } }), [colors]);
  return (
    <RenderHTML
      source={source}
      contentWidth={width}
      baseStyle={baseStyle}
      tagsStyles={tagsStyles}
      ignoredStyles={IGNORED_STYLES}
      ignoredDomTags={IGNORED_TAGS}
      systemFonts={KNOWN_FONTS}
      enableExperimentalMarginCollapsing
      renderersProps={renderersProps}
    />
  );
});
