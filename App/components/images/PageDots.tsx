import { StyleSheet, View } from 'react-native';
import { COLORS } from '@/theme/colors';

export function PageDots({ page, pages }: { page: number; pages: number }) {
  return (
    <View aria-hidden style={styles.row}>
      {Array.from({ length: pages }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: dots differ only by their position.
        <View key={index} style={[styles.dotContainer, index + 1 !== page && styles.other]}>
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
    // Puts the dots on the same line as the badge with the number of pictures.
    alignItems: 'flex-end',
    justifyContent: 'center',
    maxWidth: '55%',
    height: 30,
    paddingBottom: 3,
    pointerEvents: 'none',
  },
  dotContainer: { flexShrink: 1, width: 10, alignItems: 'center' },
  other: { opacity: 0.3 },
  dot: {
    width: '60%',
    aspectRatio: 1,
    borderRadius: 3,
    backgroundColor: COLORS.white,
    boxShadow: `0px 0px 2px ${COLORS.blackO6}`,
  },
});
