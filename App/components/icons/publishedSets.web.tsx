import type { Icon } from '@expo/vector-icons/build/createIconSet';
import { useEffect, useState } from 'react';
import { textSize } from '@/platform/textSize';
import type { IconSet } from './iconSet';

/** The set for any name, once its font is here: the glyph then never shows as an empty box. */
async function ready<G extends string>(loading: Promise<{ default: Icon<G, string> }>): Promise<IconSet> {
  const { default: Glyph } = await loading;
  await Glyph.loadFont?.();
  const isGlyph = (name: string): name is G => name in Glyph.getRawGlyphMap();
  return ({ name, size = 12, style, ...props }) =>
    isGlyph(name) ? (
      <Glyph {...props} name={name} style={textSize.within([{ fontSize: size }, style], { allowFontScaling: false })} />
    ) : null;
}

const SETS: Record<string, () => Promise<IconSet>> = {
  AntDesign: () => ready(import('@expo/vector-icons/AntDesign')),
  Ionicons: () => ready(import('@expo/vector-icons/Ionicons')),
  FontAwesome: () => ready(import('@expo/vector-icons/FontAwesome')),
  FontAwesome5: () => ready(import('@expo/vector-icons/FontAwesome5')),
  SimpleLineIcons: () => ready(import('@expo/vector-icons/SimpleLineIcons')),
  MaterialIcons: () => ready(import('@expo/vector-icons/MaterialIcons')),
  MaterialCommunityIcons: () => ready(import('@expo/vector-icons/MaterialCommunityIcons')),
  Entypo: () => ready(import('@expo/vector-icons/Entypo')),
  EvilIcons: () => ready(import('@expo/vector-icons/EvilIcons')),
  FeatherIcons: () => ready(import('@expo/vector-icons/Feather')),
  Octicons: () => ready(import('@expo/vector-icons/Octicons')),
  Fontisto: () => ready(import('@expo/vector-icons/Fontisto')),
};
const here = new Map<string, IconSet>();
const coming = new Map<string, Promise<IconSet>>();

export const isPublished = (iconType: string) => Object.hasOwn(SETS, iconType);

/** A browser fetches a set, names and font, when its first glyph is drawn. */
export function usePublishedSet(iconType: string): IconSet | undefined {
  const [, setArrived] = useState('');
  const set = here.get(iconType);
  useEffect(() => {
    if (set) return;
    let open = true;
    const request = coming.get(iconType) ?? SETS[iconType]?.();
    if (!request) return;
    coming.set(iconType, request);
    request.then(
      (arrived) => {
        here.set(iconType, arrived);
        if (open) setArrived(iconType);
      },
      // Without network the glyph stays away; the next one drawn asks again.
      () => coming.delete(iconType),
    );
    return () => {
      open = false;
    };
  }, [iconType, set]);
  return set;
}
