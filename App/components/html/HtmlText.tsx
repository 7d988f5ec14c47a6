import RenderHTML, { defaultSystemFonts, type MixedStyleDeclaration } from '@native-html/render';
import type { ComponentProps } from 'react';
import { FONTS } from '@/theme/fonts';

type Props = {
  html: string;
  width: number;
  textStyle?: MixedStyleDeclaration;
  onLinkPress?: (address: string) => void;
};

const IGNORED_STYLES: ComponentProps<typeof RenderHTML>['ignoredStyles'] = ['fontSize', 'fontFamily'];
const IGNORED_TAGS = ['img', 'iframe', 'video', 'audio', 'svg', 'object', 'embed', 'form', 'input', 'button'];
const KNOWN_FONTS = [...defaultSystemFonts, ...Object.values(FONTS)];

/** Short markup as native text in the app's own type. Load it with `lazy`: it brings an HTML parser along. */
export default function HtmlText({ html, width, textStyle, onLinkPress }: Props) {
  return (
    <RenderHTML
      source={{ html }}
      contentWidth={width}
      baseStyle={textStyle}
      ignoredStyles={IGNORED_STYLES}
      ignoredDomTags={IGNORED_TAGS}
      systemFonts={KNOWN_FONTS}
      enableExperimentalMarginCollapsing
      renderersProps={{ a: { onPress: (_event, _address, { href }) => href && onLinkPress?.(href) } }}
    />
  );
}
