import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { View } from 'react-native';
import { CheckToggle, OptionSelectionCard, RadioIcon } from '@/components/choice';
import {
  FormButtonView,
  FormCheckbox,
  HookFormButtonView,
  HookFormCheckbox,
  HookFormInput,
  HookFormRadioGroup,
  HookFormSwitchButton,
} from '@/components/forms';
import { FormDatePicker, FormGenderPicker } from '@/components/pickers';
import { ICON_TYPES } from '@/config/CommonEnums';
import { Metrics } from '@/theme';
import { Row, Section } from '../Section';

const arrow = { iconType: ICON_TYPES.Custom, iconName: 'arrow_right', iconSize: Metrics.icons.tiny };
const options = ['Apartment', 'Villa', 'Townhouse'];

export function FormFields() {
  const { control } = useForm({
    defaultValues: {
      amenities: [{ name: 'Pool' }, { name: 'Gym' }, { name: 'Covered parking for two cars' }],
      offer: '',
      several: true,
      notify: true,
      send: 'SMS',
      terms: true,
      birthday: '',
      gender: '',
    },
  });
  const [chosen, choose] = useState(options[0]);
  const [hideSold, setHideSold] = useState(false);
  return (
    <Section title="Form fields">
      <View>
        <HookFormButtonView control={control} name="amenities" title="Amenities" required rightIcon={arrow} />
        <FormButtonView title="Location" required error="Please select Location." rightIcon={arrow} />
        <FormButtonView title="Zone Number" required disabled values={['61']} rightIcon={arrow} />
      </View>
      <HookFormInput control={control} name="offer" inputField={{ paperInputProps: { label: 'Offer' } }} />
      <FormDatePicker
        control={control}
        name="birthday"
        inputField={{ paperInputProps: { label: 'Date of birth' }, iconProps: { iconName: 'dob' } }}
      />
      <FormGenderPicker
        control={control}
        name="gender"
        inputField={{ paperInputProps: { label: 'Gender' }, iconProps: { iconName: 'gender' } }}
      />
      <HookFormCheckbox control={control} name="several" title="Several items in one offer" />
      <HookFormCheckbox control={control} name="several" title="Not to be changed" disabled />
      <HookFormSwitchButton control={control} name="notify" title="Notify me" />
      <HookFormRadioGroup
        control={control}
        name="send"
        radioOptions={[
          { label: 'Send via SMS', value: 'SMS' },
          { label: 'Send on WhatsApp', value: 'WhatsApp' },
        ]}
      />
      <FormCheckbox control={control} name="terms" title="Under warranty" isOffPlan />
      <Row>
        <CheckToggle checkTitle="Hide sold" selectedFilter={hideSold} checkAction={() => setHideSold(!hideSold)} />
        <RadioIcon isSelected />
        <RadioIcon />
      </Row>
      <View>
        {options.map((title) => (
          <OptionSelectionCard
            key={title}
            title={title}
            isSelected={title === chosen}
            radioBtn
            onTapped={() => choose(title)}
          />
        ))}
        <OptionSelectionCard title="Furnished" isSelected />
        <OptionSelectionCard title="Sea view" />
      </View>
    </Section>
  );
}
