import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { View } from 'react-native';
import { CheckToggle } from '@/components/choice/CheckToggle';
import { OptionSelectionCard } from '@/components/choice/OptionSelectionCard';
import { RadioIcon } from '@/components/choice/RadioIcon';
import { FormButtonView } from '@/components/forms/FormButtonView';
import { FormCheckbox } from '@/components/forms/FormCheckbox';
import { HookFormButtonView } from '@/components/forms/HookFormButtonView';
import { HookFormCheckbox } from '@/components/forms/HookFormCheckbox';
import { HookFormInput } from '@/components/forms/HookFormInput';
import { HookFormRadioGroup } from '@/components/forms/HookFormRadioGroup';
import { HookFormSwitchButton } from '@/components/forms/HookFormSwitchButton';
import { FormDatePicker } from '@/components/pickers/FormDatePicker';
import { FormGenderPicker } from '@/components/pickers/FormGenderPicker';
import { ICON_TYPES } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import { Metrics } from '@/theme/metrics';
import { GalleryRow, GallerySection } from '../GallerySection';

const arrow = { iconType: ICON_TYPES.Custom, iconName: 'arrow_right', iconSize: Metrics.icons.tiny };
const optionKeys = ['adForm:parking', 'adForm:property_furnish', 'adForm:property_bedrooms'] as const;

export function FormFieldSection() {
  const { control } = useForm({
    defaultValues: {
      amenities: optionKeys.map((key) => ({ name: t(key) })),
      offer: '',
      several: true,
      notify: true,
      send: 'SMS',
      terms: true,
      birthday: '',
      gender: '',
    },
  });
  const [selectedKey, selectKey] = useState<string>(optionKeys[0]);
  const [hideSold, setHideSold] = useState(false);
  return (
    <GallerySection title="Form fields">
      <View>
        <HookFormButtonView
          control={control}
          name="amenities"
          title={t('adForm:property_features')}
          required
          rightIcon={arrow}
        />
        <FormButtonView
          title={t('adForm:location')}
          required
          error={t('formValidation:missingLocation')}
          rightIcon={arrow}
        />
        <FormButtonView title={t('adForm:zoneNumber')} required disabled values={['61']} rightIcon={arrow} />
      </View>
      <HookFormInput control={control} name="offer" inputField={{ paperInputProps: { label: t('common:offer') } }} />
      <FormDatePicker
        control={control}
        name="birthday"
        label={t('ProfileScreen:dateOfBirth')}
        iconProps={{ iconName: 'dob' }}
      />
      <FormGenderPicker
        control={control}
        name="gender"
        label={t('ProfileScreen:gender')}
        iconProps={{ iconName: 'gender' }}
      />
      <HookFormCheckbox control={control} name="several" title={t('rewardDetail:multipleItems')} />
      <HookFormCheckbox control={control} name="several" title={t('registration:raffleTermsAndConditions')} disabled />
      <HookFormSwitchButton control={control} name="notify" title={t('moreScreen:notifications')} />
      <HookFormRadioGroup
        control={control}
        name="send"
        radioOptions={[
          { label: t('giftOfferForm:sendViaSms'), value: 'SMS' },
          { label: t('giftOfferForm:sendOnWhatsapp'), value: 'WhatsApp' },
        ]}
      />
      <FormCheckbox control={control} name="terms" title={t('searchScreen:showBrandNew')} isOffPlan />
      <GalleryRow>
        <CheckToggle
          checkTitle={t('searchScreen:hideSold')}
          selectedFilter={hideSold}
          checkAction={() => setHideSold(!hideSold)}
        />
        <RadioIcon isSelected />
        <RadioIcon />
      </GalleryRow>
      <View>
        {optionKeys.map((key) => (
          <OptionSelectionCard
            key={key}
            title={t(key)}
            isSelected={key === selectedKey}
            radioBtn
            onTapped={() => selectKey(key)}
          />
        ))}
        <OptionSelectionCard title={t('adForm:apartment_type')} isSelected />
        <OptionSelectionCard title={t('adForm:villa_type')} />
      </View>
    </GallerySection>
  );
}
