import type { ReactNode } from 'react';
import { View } from 'react-native';
import { LightButton } from '@/components/buttons/LightButton';
import { TextDefault } from '@/components/typography/TextDefault';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';

type Props = { title: string; children: ReactNode };

export function FilterPills({ title, children }: Props) {
  const styles = useStyle();
  return (
    <View style={styles.group}>
      <TextDefault bold link>
        {title}
      </TextDefault>
      <View style={styles.pills}>{children}</View>
    </View>
  );
}

type PillProps = { title: string; onPress?: () => void; onClear?: () => void };

export function FilterPill({ title, onPress, onClear }: PillProps) {
  const styles = useStyle();
  return (
    <LightButton
      title={title}
      onPress={onPress}
      showCross={!!onClear}
      crossAction={onClear}
      viewProps={styles.pill}
      btnStyle={styles.touch}
    />
  );
}

const useStyle = createStyleHook(() => ({
  group: { ...Alignment.PVmedium, gap: 12 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  // No fixed height: with large text, long names need a second line.
  pill: { height: 'auto', borderRadius: 20 },
  touch: { flex: 0, minHeight: 40, ...Alignment.PTxSmall, ...Alignment.PBxSmall },
}));
