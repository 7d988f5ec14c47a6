import { View } from 'react-native';
import { EmptyView } from '@/components/lists/EmptyView';
import { somethingWentWrong } from '@/services/failures';
import { themedStyles } from '@/theme/themedStyles';

export function PageLoadError({ onRetry }: { onRetry: () => void }) {
  const styles = useStyle();
  return (
    <View style={styles.page}>
      <EmptyView error={somethingWentWrong()} onRetry={onRetry} />
    </View>
  );
}

const useStyle = themedStyles(({ colors }) => ({
  page: { position: 'absolute', inset: 0, backgroundColor: colors.background },
}));
