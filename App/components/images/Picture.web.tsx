import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type * as phone from './Picture';

type PictureProps = Omit<phone.PictureProps, 'style'> & { style?: StyleProp<ViewStyle> };

/** The app's own pictures are numbers on a phone; here they have an address, too. */
const addressOf = (source: PictureProps['source']) => (typeof source === 'object' ? source.uri : String(source));

/** A browser keeps pictures and loads those that come near by itself. It sends no headers of ours with them. */
export function Picture({ alt = '', contentFit = 'cover', recyclingKey, onLoad, onError, ...props }: PictureProps) {
  const address = addressOf(props.source);
  const [arrived, setArrived] = useState<string>();
  const standIn = props.placeholder && addressOf(props.placeholder);
  const waits = !!standIn && standIn !== address && arrived !== address;
  return (
    <View style={[styles.frame, props.style]}>
      {waits && <img alt="" src={standIn} style={{ ...fill, objectFit: props.placeholderContentFit }} />}
      <img
        key={recyclingKey}
        alt={alt}
        src={address}
        loading="lazy"
        fetchPriority={props.priority === 'normal' ? 'auto' : (props.priority ?? 'auto')}
        onLoad={() => {
          if (standIn) setArrived(address);
          onLoad?.();
        }}
        onError={() => onError?.({ error: address })}
        style={{ ...fill, objectFit: contentFit, visibility: waits ? 'hidden' : undefined }}
      />
    </View>
  );
}

const fill = { position: 'absolute', width: '100%', height: '100%' } as const;
const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
