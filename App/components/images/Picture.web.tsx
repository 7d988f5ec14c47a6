import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type * as phone from './Picture';

type PictureProps = Omit<phone.PictureProps, 'style'> & { style?: StyleProp<ViewStyle> };

/**
 * Returns the URL of a picture. For an image that is bundled with the app, `require` returns a number on phones, but a
 * URL in browsers.
 */
const getUrl = (source: PictureProps['source']) => (typeof source === 'object' ? source.uri : String(source));

/** The priorities of `expo-image`, with their names in HTML. */
const FETCH_PRIORITIES = { low: 'low', normal: 'auto', high: 'high' } as const;

/**
 * Uses a plain `<img>`, because browsers cache and lazy-load images themselves. The `headers` of a source are ignored,
 * because an `<img>` can't send request headers.
 */
export function Picture({ alt = '', contentFit = 'cover', recyclingKey, onLoad, onError, ...props }: PictureProps) {
  const url = getUrl(props.source);
  const [loadedUrl, setLoadedUrl] = useState<string>();
  const placeholderUrl = props.placeholder && getUrl(props.placeholder);
  const showsPlaceholder = !!placeholderUrl && placeholderUrl !== url && loadedUrl !== url;
  return (
    <View style={[styles.frame, props.style]}>
      {showsPlaceholder && (
        <img alt="" src={placeholderUrl} style={{ ...fillStyle, objectFit: props.placeholderContentFit }} />
      )}
      <img
        key={recyclingKey}
        alt={alt}
        src={url}
        loading="lazy"
        fetchPriority={FETCH_PRIORITIES[props.priority ?? 'normal']}
        onLoad={() => {
          if (placeholderUrl) setLoadedUrl(url);
          onLoad?.();
        }}
        onError={() => onError?.({ error: url })}
        style={{ ...fillStyle, objectFit: contentFit, visibility: showsPlaceholder ? 'hidden' : undefined }}
      />
    </View>
  );
}

const fillStyle = { position: 'absolute', width: '100%', height: '100%' } as const;
const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
