import type { Icon } from '@expo/vector-icons/build/createIconSet';
import { useEffect, useState } from 'react';
import { fontScaling } from '@/platform/fontScaling';
import type { GlyphComponent } from './GlyphComponent';

/** Loads an icon library together with its font. Without the font, its glyphs would show as empty boxes. */
async function loadWithFont<G extends string>(loading: Promise<{ default: Icon<G, string> }>): Promise<GlyphComponent> {
  const { default: Glyph } = await loading;
  await Glyph.loadFont?.();
  const isGlyph = (name: string): name is G => name in Glyph.getRawGlyphMap();
  return ({ name, size = 12, style, ...props }) =>
    isGlyph(name) ? (
      <Glyph
        {...props}
        name={name}
        style={fontScaling.applyLimits([{ fontSize: size }, style], { allowFontScaling: false })}
      />
    ) : null;
}

const LIBRARIES: Record<string, () => Promise<GlyphComponent>> = {
  AntDesign: () => loadWithFont(import('@expo/vector-icons/AntDesign')),
  Ionicons: () => loadWithFont(import('@expo/vector-icons/Ionicons')),
  FontAwesome: () => loadWithFont(import('@expo/vector-icons/FontAwesome')),
  FontAwesome5: () => loadWithFont(import('@expo/vector-icons/FontAwesome5')),
  SimpleLineIcons: () => loadWithFont(import('@expo/vector-icons/SimpleLineIcons')),
  MaterialIcons: () => loadWithFont(import('@expo/vector-icons/MaterialIcons')),
  MaterialCommunityIcons: () => loadWithFont(import('@expo/vector-icons/MaterialCommunityIcons')),
  Entypo: () => loadWithFont(import('@expo/vector-icons/Entypo')),
  EvilIcons: () => loadWithFont(import('@expo/vector-icons/EvilIcons')),
  FeatherIcons: () => loadWithFont(import('@expo/vector-icons/Feather')),
  Octicons: () => loadWithFont(import('@expo/vector-icons/Octicons')),
  Fontisto: () => loadWithFont(import('@expo/vector-icons/Fontisto')),
};
const loadedLibraries = new Map<string, GlyphComponent>();
const pendingLibraries = new Map<string, Promise<GlyphComponent>>();

export const isIconLibrary = (iconType: string) => Object.hasOwn(LIBRARIES, iconType);

/**
 * Returns the component that draws the icons of a library, or `undefined` while the browser is downloading the library.
 */
export function useGlyphComponent(iconType: string): GlyphComponent | undefined {
  const [, setLoadedType] = useState('');
  const library = loadedLibraries.get(iconType);
  useEffect(() => {
    if (library) return;
    let isMounted = true;
    const request = pendingLibraries.get(iconType) ?? LIBRARIES[iconType]?.();
    if (!request) return;
    pendingLibraries.set(iconType, request);
    request.then(
      (loadedLibrary) => {
        loadedLibraries.set(iconType, loadedLibrary);
        if (isMounted) setLoadedType(iconType);
      },
      // If the download fails, this icon stays empty, and the next icon from the same library starts a new download.
      () => pendingLibraries.delete(iconType),
    );
    return () => {
      isMounted = false;
    };
  }, [iconType, library]);
  return library;
}
