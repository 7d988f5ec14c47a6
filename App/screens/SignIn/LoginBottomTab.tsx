import { useNavigation } from '@react-navigation/native';
import { ColoredButton } from '@/components/buttons/ColoredButton';
import { useThrottledCallback } from '@/components/hooks/useThrottledCallback';
import { t } from '@/i18n/translate';

/** A button that closes the sign-in screen, for users who want to continue without an account. */
export function LoginBottomTab() {
  const navigation = useNavigation();
  const skip = useThrottledCallback(() => {
    if (navigation.canGoBack()) navigation.goBack();
  }, 500);
  return (
    <ColoredButton
      title={t('registration:skip')}
      textIcon={{ iconName: 'skip' }}
      viewProps={{ width: '100%', borderRadius: 0 }}
      onPress={skip}
    />
  );
}
