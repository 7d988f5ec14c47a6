import type { ComponentType } from 'react';
import type { TextProps } from 'react-native';

export type GlyphProps = TextProps & { name: string; size?: number; color?: string };
export type GlyphComponent = ComponentType<GlyphProps>;
