import type { GlyphComponent } from './GlyphComponent';

const LIBRARIES: Record<string, () => { default: GlyphComponent }> = {
  AntDesign: () => require('@expo/vector-icons/AntDesign'),
  Ionicons: () => require('@expo/vector-icons/Ionicons'),
  FontAwesome: () => require('@expo/vector-icons/FontAwesome'),
  FontAwesome5: () => require('@expo/vector-icons/FontAwesome5'),
  SimpleLineIcons: () => require('@expo/vector-icons/SimpleLineIcons'),
  MaterialIcons: () => require('@expo/vector-icons/MaterialIcons'),
  MaterialCommunityIcons: () => require('@expo/vector-icons/MaterialCommunityIcons'),
  Entypo: () => require('@expo/vector-icons/Entypo'),
  EvilIcons: () => require('@expo/vector-icons/EvilIcons'),
  FeatherIcons: () => require('@expo/vector-icons/Feather'),
  Octicons: () => require('@expo/vector-icons/Octicons'),
  Fontisto: () => require('@expo/vector-icons/Fontisto'),
};

export const isIconLibrary = (iconType: string) => Object.hasOwn(LIBRARIES, iconType);

/**
 * Returns the component that draws the icons of a library. The library is only loaded when its first icon is rendered.
 */
export const useGlyphComponent = (iconType: string): GlyphComponent | undefined => LIBRARIES[iconType]?.().default;
