import { View } from 'react-native';
import { LinkButton } from '@/components/buttons/LinkButton';
import { Spinner } from '@/components/loaders/Spinner';
import { t } from '@/i18n/translate';
import { createStyleHook } from '@/theme/createStyleHook';

type Props = {
  loading?: boolean;
  hasFailed?: boolean;
  onRetry?: () => void;
};

/**
 * Footer of a paged list: a spinner while the next page loads, or a retry button if that failed. The footer has a
 * minimum height, so that the list doesn't jump when a page arrives.
 */
export function ListFooter({ loading = false, hasFailed = false, onRetry }: Props) {
  const styles = useStyle();
  return (
    <View style={styles.footer}>
      {loading ? (
        <Spinner animating />
      ) : (
        hasFailed && <LinkButton title={t('common:tryAgain')} onPress={onRetry} btnStyle={styles.retry} />
      )}
    </View>
  );
}

const useStyle = createStyleHook(() => ({
  footer: { minHeight: 60, alignItems: 'center', justifyContent: 'center' },
  retry: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 30 },
}));
