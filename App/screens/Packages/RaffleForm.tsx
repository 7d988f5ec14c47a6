import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import { useForm } from 'react-hook-form';
import { View } from 'react-native';
import { CheckToggle } from '@/components/choice/CheckToggle';
import { ZelImage } from '@/components/images/ZelImage';
import { PaperFormInput } from '@/components/inputs/PaperFormInput';
import { phoneInputProps } from '@/components/inputs/phoneInputProps';
import { TextDefault } from '@/components/typography/TextDefault';
import { RAFFLE_TERM_PRIVACY } from '@/config/WebLinks';
import { useTranslation } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { showAlertAsFlashMessage } from '@/utils/alertRequest';
import { EMAIL } from '@/utils/checks';
import { openLink } from '@/utils/linkOpeners';
import { addCallingCode, createLocalPhoneValidator } from '@/utils/phoneNumber';

export type RaffleFormHandle = { getValues: () => { name: string; email: string; phone: string } };

type Props = {
  ref?: Ref<RaffleFormHandle>;
  imageUrl: string;
  onValidationChange: (isValid: boolean) => void;
};

const EMPTY_FORM = { name: '', email: '', phone: '' };

const HEADLINE = 'Post and Pay on Zellora and Get a Chance to Win a New Car! 🏆🚘';
const RULE = 'For every 25 QAR spent in Zellora, you earn an entry to win. Complete the form to join.';

const getPhoneErrorKey = createLocalPhoneValidator({
  missingCode: 'qatarPhonePrefixMissing',
  invalid: 'invalidPhone',
  firstDigit: '[03-7]',
});

/** The entry form of a raffle in which buyers of packages take part. */
export function RaffleForm({ ref, imageUrl, onValidationChange }: Props) {
  const { t } = useTranslation(['registration', 'formValidation']);
  const styles = useStyle();
  const { control, formState, getValues, setFocus } = useForm({ defaultValues: EMPTY_FORM, mode: 'onChange' });
  const [accepted, setAccepted] = useState(false);
  useImperativeHandle(ref, () => ({
    getValues: () => {
      const { name, email, phone } = getValues();
      return { name, email: email.trim(), phone: addCallingCode(phone) };
    },
  }));
  const reportValidity = useEffectEvent(onValidationChange);
  const isValid = formState.isValid && accepted;
  useEffect(() => reportValidity(isValid), [isValid]);

  const validatePhone = (phone: string) => {
    const errorKey = getPhoneErrorKey(addCallingCode(phone));
    return errorKey === undefined || t(`formValidation:${errorKey}`);
  };
  const focusNextField = (field: 'email' | 'phone') =>
    ({ returnKeyType: 'next', submitBehavior: 'submit', onSubmitEditing: () => setFocus(field) }) as const;
  return (
    <View style={styles.form}>
      <ZelImage imgSource={imageUrl} imgStyle={styles.banner} />
      <TextDefault semiBold center forceRTL={false} role="heading" style={styles.text}>
        {HEADLINE}
      </TextDefault>
      <TextDefault link center forceRTL={false} style={styles.rule}>
        {RULE}
      </TextDefault>
      <View style={styles.fields}>
        <PaperFormInput
          control={control}
          name="name"
          rules={{ required: t('fullNameError'), validate: (name) => !!name.trim() || t('fullNameError') }}
          label={t('fullName')}
          autoComplete="name"
          {...focusNextField('email')}
        />
        <PaperFormInput
          control={control}
          name="email"
          rules={{ required: t('emailError2'), pattern: { value: EMAIL, message: t('emailMessage') } }}
          label={t('email')}
          keyboardType="email-address"
          autoCapitalize="none"
          autoComplete="email"
          {...focusNextField('phone')}
        />
        <PaperFormInput
          control={control}
          name="phone"
          rules={{ required: t('phoneError'), validate: validatePhone }}
          label={t('phoneNumber')}
          {...phoneInputProps}
        />
        <View style={styles.terms}>
          <View>
            <CheckToggle
              selectedFilter={accepted}
              checkAction={() => setAccepted(!accepted)}
              checkTitle={t('raffleAcceptTerms')}
            />
          </View>
          <TextDefault
            role="link"
            medium
            terms
            style={styles.link}
            onPress={() => openLink(RAFFLE_TERM_PRIVACY, showAlertAsFlashMessage)}
          >
            {t('raffleTermsAndConditions')}
          </TextDefault>
        </View>
      </View>
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  form: { gap: 10, ...Alignment.MTlarge },
  banner: { width: '100%', aspectRatio: 4 },
  text: { color: colors.priceColor, ...Alignment.PHlarge },
  rule: Alignment.PHlarge,
  fields: Alignment.PHlarge,
  terms: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', ...Alignment.PVsmall },
  link: { color: colors.priceColor },
}));
