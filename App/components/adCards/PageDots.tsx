import { StyleSheet, View } from 'react-native';
import { COLORS } from '@/theme';

/** One dot for each picture; many of them draw closer together. */
export function PageDots({ page, pages }: { page: number; pages: number }) {
  return (
    <View aria-hidden style={styles.row}>
      {Array.from({ length: pages }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place.
        <View key={index} style={[styles.place, index + 1 !== page && styles.other]}>
          <View style={styles.dot} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    bottom: 5,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    maxWidth: '55%',
    height: 30,
    pointerEvents: 'none',
  },
  place: { flexShrink: 1, width: 11, alignItems: 'center' },
  other: { opacity: 0.3 },
  dot: { width: '64%', aspectRatio: 1, borderRadius: 4, backgroundColor: COLORS.white },
});
