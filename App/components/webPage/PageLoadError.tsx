import { View } from 'react-native';
import { EmptyView } from '@/components/lists/EmptyView';
import { somethingWentWrong } from '@/services/failures';
import { createStyleHook } from '@/theme/createStyleHook';

export function PageLoadError({ onRetry }: { onRetry: () => void }) {
  const styles = useStyle();
  return (
    <View style={styles.page}>
      <EmptyView error={somethingWentWrong()} onRetry={onRetry} />
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  page: { position: 'absolute', inset: 0, backgroundColor: colors.background },
}));
