import type { ReactNode } from 'react';
import { View } from 'react-native';
import { TextDefault } from '@/components/typography/TextDefault';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';

export function GallerySection({ title, children }: { title: string; children: ReactNode }) {
  const styles = useStyle();
  return (
    <View style={styles.section}>
      <TextDefault H6 semiBold role="heading">
        {title}
      </TextDefault>
      {children}
    </View>
  );
}

export function GalleryRow({ children }: { children: ReactNode }) {
  const styles = useStyle();
  return <View style={styles.row}>{children}</View>;
}

const useStyle = createStyleHook(({ colors }) => ({
  section: { ...Alignment.Pmedium, gap: 15, borderBottomWidth: 1, borderColor: colors.horizontalLineLight },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 15 },
}));
