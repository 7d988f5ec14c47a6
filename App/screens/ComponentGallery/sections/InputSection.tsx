import { useForm } from 'react-hook-form';
import { View } from 'react-native';
import { InputIconView } from '@/components/inputs/InputIconView';
import { PaperFormInput } from '@/components/inputs/PaperFormInput';
import { PaperInput } from '@/components/inputs/PaperInput';
import { PasswordInput } from '@/components/inputs/PasswordInput';
import { phoneInputProps } from '@/components/inputs/phoneInputProps';
import { RNFormInput } from '@/components/inputs/RNFormInput';
import { RNInput } from '@/components/inputs/RNInput';
import { TextDefault } from '@/components/typography/TextDefault';
import { t } from '@/i18n/translate';
import { GallerySection } from '../GallerySection';

export function InputSection() {
  const { control, setFocus } = useForm({
    mode: 'onChange',
    defaultValues: { title: '', price: '12,500.5', password: 'secret', description: '', keyword: '' },
  });
  return (
    <GallerySection title="Text inputs">
      <PaperFormInput
        control={control}
        name="title"
        rules={{ required: t('formValidation:titleError') }}
        label={t('adForm:title')}
        maxLength={80}
        characterCount={80}
        characterCountHelper={t('common:max')}
        nextField="price"
        onSubmitAction={() => setFocus('price')}
      />
      <PaperFormInput
        control={control}
        name="price"
        isCommaSeparator
        label={t('adForm:price')}
        keyboardType="decimal-pad"
        right={<TextDefault link>{t('common:currency')}</TextDefault>}
      />
      <PasswordInput
        control={control}
        name="password"
        label={t('registration:password')}
        iconProps={{ iconName: 'lock' }}
      />
      <PaperInput
        iconProps={{ iconName: 'phone_outline' }}
        selectedText="+974"
        error={t('formValidation:invalidPhone')}
        label={t('registration:phoneNumber')}
        value="4400"
        {...phoneInputProps}
      />
      <PaperInput label={t('registration:email')} value="sara@zellora.example" disabled hasAsterisk />
      <PaperFormInput
        control={control}
        name="description"
        label={t('adForm:description')}
        multiline
        maxLength={undefined}
      />
      <RNFormInput
        control={control}
        name="keyword"
        inputField={{ iconProps: { iconName: 'search-simple' }, RNInputProps: { placeholder: t('common:search') } }}
      />
      <RNInput error={t('common:noData')} RNInputProps={{ value: 'Camel', placeholder: t('common:search') }} />
      <View style={{ flexDirection: 'row' }}>
        <InputIconView iconProps={{ iconName: 'user' }} selectedText="Mr" />
      </View>
    </GallerySection>
  );
}
