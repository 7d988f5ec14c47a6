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
import { ToggleContact } from './ToggleContact';
import { tame } from './tame';

type Props = {
  html: string;
  width: number;
  textStyle?: MixedStyleDeclaration;
  /** Gets the address of a tapped link as it stands in the markup. */
  onLinkPress?: (address: string) => void;
};

/** The styles allowed in others' markup: none that move or stretch the text. */
const ALLOWED_STYLES: ComponentProps<typeof RenderHTML>['allowedStyles'] = [
  'color',
  'backgroundColor',
  'fontStyle',
  'fontWeight',
  'textAlign',
  'textDecorationLine',
  'textDecorationColor',
];
/** Most colours that a text brings along are for black on white. */
const ALLOWED_IN_THE_DARK = ALLOWED_STYLES.filter((name) => !/color/i.test(name));
const IGNORED_TAGS = ['xml', 'img', 'iframe', 'video', 'audio', 'svg', 'object', 'embed', 'form', 'input', 'button'];
const VISITORS = { onDocument: tame };
const KNOWN_FONTS = [...defaultSystemFonts, ...Object.values(FONTS)];

/** Ads' texts hide phone numbers: `<contact-detail contact='5550 1234'>`. */
const ELEMENTS = {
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

const CELL = { flex: 1, paddingVertical: 4, paddingRight: 10 } as const;
const TAGS: Readonly<Record<string, MixedStyleDeclaration>> = {
  p: { marginTop: 0, marginBottom: 8 },
  ul: { marginTop: 0, marginBottom: 8 },
  ol: { marginTop: 0, marginBottom: 8 },
  li: { marginBottom: 3 },
  h1: { marginTop: -3, lineHeight: 30 },
  tr: { flexDirection: 'row' },
  th: CELL,
  td: CELL,
};

/** Short markup as native text in the app's own type. Use `HtmlText`: this brings an HTML parser along. */
export default memo(function HtmlView({ html, width, textStyle, onLinkPress }: Props) {
  // The renderer parses everything again whenever one of these is a new object.
  const source = useMemo(() => ({ html }), [html]);
  const renderersProps = useMemo<ComponentProps<typeof RenderHTML>['renderersProps']>(
    () => ({ a: { onPress: (_event, _address, { href }) => href && onLinkPress?.(href) } }),
    [onLinkPress],
  );
  const { colors, dark } = useTheme();
  const baseStyle = useMemo(() => ({ ...textStyle, writingDirection: 'auto' }) as const, [textStyle]);
  const tagsStyles = useMemo(
    () => ({
      ...TAGS,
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
      allowedStyles={dark ? ALLOWED_IN_THE_DARK : ALLOWED_STYLES}
      domVisitors={VISITORS}
      ignoredDomTags={IGNORED_TAGS}
      systemFonts={KNOWN_FONTS}
      customHTMLElementModels={ELEMENTS}
      renderers={RENDERERS}
      enableExperimentalMarginCollapsing
      renderersProps={renderersProps}
    />
  );
});
