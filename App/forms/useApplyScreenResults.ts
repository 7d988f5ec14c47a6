import { useNavigation, useRoute } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import type { ScreenProps } from '@/navigation/params';
import type { FormModel } from './FormModel';

/**
 * Applies the results of other screens, such as selected options. The results arrive as parameters of the form's route.
 * They are cleared afterwards, so that they are applied only once.
 */
export function useApplyScreenResults(form: FormModel) {
  const navigation = useNavigation<ScreenProps<'CreateAdScreen'>['navigation']>();
  const { value, imageArray } = useRoute<ScreenProps<'CreateAdScreen'>['route']>().params ?? {};
  useLayoutEffect(() => {
    if (!value && !imageArray) return;
    if (value) form.applyResults(value);
    if (imageArray) form.change('images', imageArray);
    navigation.setParams({ value: undefined, imageArray: undefined });
  }, [form, navigation, value, imageArray]);
}
