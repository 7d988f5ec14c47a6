import { memo, useState } from 'react';
import { Text, type TextProps } from 'react-native';

type Props = { contactDetails: string; textProps?: TextProps };

/** A phone number that stays hidden until the user taps it. */
export const ToggleContact = memo(function ToggleContact({ contactDetails, textProps }: Props) {
  const [isShown, setShown] = useState(false);
  return (
    <Text
      {...textProps}
      role={isShown ? undefined : 'button'}
      onPress={isShown ? undefined : () => setShown(true)}
      suppressHighlighting
    >
      {isShown ? contactDetails : 'Show Contact'}
    </Text>
  );
});
