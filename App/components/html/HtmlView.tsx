import RenderHTML, {
  type CustomTextualRenderer,
  defaultSystemFonts,
  getNativePropsForTNode,
  HTMLContentModel,
  HTMLElementModel,
  type MixedStyleDeclaration,
} from '@native-html/render';
import { useTheme } from '@react-navigation/native';
import { type ComponentProps, memo, useMemo } from 'react';
import { FONTS } from '@/theme/fonts';
import { sanitizeHtmlDocument } from './sanitizeHtmlDocument';
import { ToggleContact } from './ToggleContact';

type Props = {
  html: string;
  width: number;
  textStyle?: MixedStyleDeclaration;
  /** Called with the `href` attribute of a tapped link, which can be a relative URL. */
  onLinkPress?: (address: string) => void;
};

/** Allowed CSS properties. The HTML comes from sellers and servers, so it must not be able to change the layout. */
const ALLOWED_STYLES: ComponentProps<typeof RenderHTML>['allowedStyles'] = [
  'color',
  'backgroundColor',
  'fontStyle',
  'fontWeight',
  'textAlign',
  'textDecorationLine',
  'textDecorationColor',
];
/** In dark mode, colours in the HTML are ignored, because most were chosen for a white background. */
const ALLOWED_DARK_MODE_STYLES = ALLOWED_STYLES.filter((name) => !/color/i.test(name));
const IGNORED_TAGS = ['xml', 'img', 'iframe', 'video', 'audio', 'svg', 'object', 'embed', 'form', 'input', 'button'];
const DOM_VISITORS = { onDocument: sanitizeHtmlDocument };
const KNOWN_FONTS = [...defaultSystemFonts, ...Object.values(FONTS)];

/** `<contact-detail contact='5550 1234'>` is a phone number that stays hidden until the user taps it. */
const CUSTOM_ELEMENTS = {
  'contact-detail': HTMLElementModel.fromCustomModel({
    tagName: 'contact-detail',
    contentModel: HTMLContentModel.textual,
  }),
};
const HiddenNumber: CustomTextualRenderer = (props) => {
  const { contact } = props.tnode.attributes;
  return contact ? <ToggleContact contactDetails={contact} textProps={getNativePropsForTNode(props)} /> : null;
};
const RENDERERS = { 'contact-detail': HiddenNumber };

const CELL_STYLE = { flex: 1, paddingVertical: 4, paddingRight: 10 } as const;
const TAG_STYLES: Readonly<Record<string, MixedStyleDeclaration>> = {
  p: { marginTop: 0, marginBottom: 8 },
  ul: { marginTop: 0, marginBottom: 8 },
  ol: { marginTop: 0, marginBottom: 8 },
  li: { marginBottom: 3 },
  h1: { marginTop: -3, lineHeight: 30 },
  tr: { flexDirection: 'row' },
  th: CELL_STYLE,
  td: CELL_STYLE,
};

/**
 * Renders short HTML as native text. Import `HtmlText` instead, which loads this component and its HTML parser on
 * demand.
 */
export default memo(function HtmlView({ html, width, textStyle, onLinkPress }: Props) {
  // The props of `RenderHTML` are memoized, because it parses the HTML again whenever one of them is a new object.
  const source = useMemo(() => ({ html }), [html]);
  const renderersProps = useMemo<ComponentProps<typeof RenderHTML>['renderersProps']>(
    () => ({ a: { onPress: (_event, _address, { href }) => href && onLinkPress?.(href) } }),
    [onLinkPress],
  );
  const { colors, dark } = useTheme();
  const baseStyle = useMemo(() => ({ ...textStyle, writingDirection: 'auto' }) as const, [textStyle]);
  const tagsStyles = useMemo(
    () => ({
      ...TAG_STYLES,
      a: { color: colors.primary, textDecorationColor: colors.primary },
      'contact-detail': { color: colors.priceColor, fontWeight: 'bold' } as const,
    }),
    [colors],
  );
  return (
    <RenderHTML
      source={source}
      contentWidth={width}
      baseStyle={baseStyle}
      tagsStyles={tagsStyles}
      allowedStyles={dark ? ALLOWED_DARK_MODE_STYLES : ALLOWED_STYLES}
      domVisitors={DOM_VISITORS}
      ignoredDomTags={IGNORED_TAGS}
      systemFonts={KNOWN_FONTS}
      customHTMLElementModels={CUSTOM_ELEMENTS}
      renderers={RENDERERS}
      enableExperimentalMarginCollapsing
      renderersProps={renderersProps}
    />
  );
});
