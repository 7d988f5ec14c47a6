import { View } from 'react-native';
import { LinkButton } from '@/components/buttons/LinkButton';
import { Spinner } from '@/components/loaders/Spinner';
import { t } from '@/i18n/translate';
import { themedStyles } from '@/theme/themedStyles';

type Props = {
  /** The next page is on its way. */
  loading?: boolean;
  /** It could not be loaded. */
  failed?: boolean;
  onRetry?: () => void;
};

/** Under the last row of a list that comes in pages. It keeps its height, so that nothing moves as a page arrives. */
export function ListFooter({ loading = false, failed = false, onRetry }: Props) {
  const styles = useStyle();
  return (
    <View style={styles.footer}>
      {loading ? (
        <Spinner animating />
      ) : (
        failed && <LinkButton title={t('common:tryAgain')} onPress={onRetry} btnStyle={styles.retry} />
      )}
    </View>
  );
}

const useStyle = themedStyles(() => ({
  footer: { minHeight: 60, alignItems: 'center', justifyContent: 'center' },
  retry: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 30 },
}));
