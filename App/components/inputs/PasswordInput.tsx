import { useTheme } from '@react-navigation/native';
import { useState } from 'react';
import type { FieldValues } from 'react-hook-form';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Pressable } from '@/components/Pressable';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { Metrics } from '@/theme/metrics';
import { PaperFormInput, type PaperFormInputProps } from './PaperFormInput';

export function PasswordInput<Form extends FieldValues>(props: PaperFormInputProps<Form>) {
  const { colors } = useTheme();
  const [hidden, setHidden] = useState(true);
  const visibilityButton = (
    <Pressable
      role="button"
      aria-label={t(hidden ? 'spoken:showPassword' : 'spoken:hidePassword')}
      hitSlop={12}
      onPress={() => setHidden(!hidden)}
      style={Alignment.PHxSmall}
    >
      <VectorIcon name={hidden ? 'eye' : 'hide-password'} size={Metrics.icons.small} color={colors.iconColorPng} />
    </Pressable>
  );
  // The keyboard must not capitalise or correct a visible password.
  return (
    <PaperFormInput
      autoCapitalize="none"
      autoCorrect={false}
      {...props}
      secureTextEntry={hidden}
      right={visibilityButton}
    />
  );
}
