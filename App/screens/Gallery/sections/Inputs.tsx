import { useForm } from 'react-hook-form';
import { InputIconView, PaperFormInput, PaperInput, PasswordInput, RNFormInput, RNInput } from '@/components/inputs';
import { TextDefault } from '@/components/typography';
import { Row, Section } from '../Section';

const required = 'Please enter a title.';

export function Inputs() {
  const { control, setFocus } = useForm({
    mode: 'onChange',
    defaultValues: { title: '', price: '12,500.5', password: 'secret', description: '', keyword: '' },
  });
  return (
    <Section title="Text inputs">
      <PaperFormInput
        control={control}
        name="title"
        rules={{ required }}
        inputField={{
          paperInputProps: { label: 'Title', maxLength: 80 },
          characterCount: 80,
          characterCountHelper: 'Max',
          nextField: 'price',
          onSubmitAction: () => setFocus('price'),
        }}
      />
      <PaperFormInput
        control={control}
        name="price"
        isCommaSeparator
        inputField={{
          paperInputProps: { label: 'Price', keyboardType: 'decimal-pad', right: <TextDefault link>QAR</TextDefault> },
        }}
      />
      <PasswordInput
        control={control}
        name="password"
        inputField={{ paperInputProps: { label: 'Password' }, iconProps: { iconName: 'lock' } }}
      />
      <PaperInput
        iconProps={{ iconName: 'phone_outline' }}
        selectedText="+974"
        error="Please enter a valid phone number."
        paperInputProps={{ label: 'Phone', value: '4400', keyboardType: 'phone-pad' }}
      />
      <PaperInput paperInputProps={{ label: 'E-mail', value: 'sara@zellora.example', disabled: true }} hasAsterisk />
      <PaperFormInput
        control={control}
        name="description"
        inputField={{ paperInputProps: { label: 'Description', multiline: true, maxLength: undefined } }}
      />
      <RNFormInput
        control={control}
        name="keyword"
        inputField={{ iconProps: { iconName: 'search-simple' }, RNInputProps: { placeholder: 'Search' } }}
      />
      <RNInput error="Nothing found" RNInputProps={{ value: 'Camel', placeholder: 'Search' }} />
      <Row>
        <InputIconView iconProps={{ iconName: 'user' }} selectedText="Mr" />
      </Row>
    </Section>
  );
}
