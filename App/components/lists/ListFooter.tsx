import { View } from 'react-native';
import { LinkButton } from '@/components/buttons/LinkButton';
import { useRetryOnReconnect } from '@/components/hooks/useRetryOnReconnect';
import { Spinner } from '@/components/loaders/Spinner';
import { t } from '@/i18n/translate';
import { createStyleHook } from '@/theme/createStyleHook';

type Props = {
  loading?: boolean;
  failed?: boolean;
  /** Called when the user taps "Try again", and after a failure also when the network is back. */
  retry?: () => void;
};

/** The state of a list's next page, as props for `ListFooter`. The list calls `load` when its end is near. */
export type NextPage = Required<Props> & { load: () => void };

/**
 * Footer of a paged list: a spinner while the next page loads, or a retry button if that failed. The footer has a
 * minimum height, so that the list doesn't jump when a page arrives.
 */
export function ListFooter({ loading = false, failed = false, retry }: Props) {
  const styles = useStyle();
  useRetryOnReconnect(failed, retry);
  return (
    <View style={styles.footer}>
      {loading ? (
        <Spinner animating />
      ) : (
        failed && <LinkButton title={t('common:tryAgain')} onPress={retry} btnStyle={styles.retry} />
      )}
    </View>
  );
}

const useStyle = createStyleHook(() => ({
  footer: { minHeight: 60, alignItems: 'center', justifyContent: 'center' },
  retry: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 30 },
}));
