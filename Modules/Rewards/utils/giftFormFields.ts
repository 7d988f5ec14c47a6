import type { UseControllerProps } from 'react-hook-form';
import { phoneInputProps } from '@/components/inputs/phoneInputProps';
import type { TextFieldProps } from '@/components/inputs/TextField';
import { EMAIL } from '@/utils/checks';
import { COUNTRY_CALLING_CODE, LOCAL_PHONE_PATTERN } from '@/utils/phoneNumber';
import { GIFT_SEND_OPTION } from '../config/RewardsConstants';

export const EMPTY_GIFT_FORM = {
  fullName: '',
  contactEmail: '',
  phoneNumber: COUNTRY_CALLING_CODE,
  message: '',
  sendOption: GIFT_SEND_OPTION.SMS as string,
};
export type GiftFormValues = typeof EMPTY_GIFT_FORM;

export const MAX_MESSAGE_LENGTH = 80;

interface GiftField {
  name: Exclude<keyof GiftFormValues, 'sendOption'>;
  label: string;
  rules: UseControllerProps<GiftFormValues>['rules'];
  input: TextFieldProps;
}

/** The fields of the gift form. Their texts are only available in English. */
export const giftOfferFormFields: readonly GiftField[] = [
  { name: 'fullName', label: 'Full Name', rules: { required: 'Please enter full name' }, input: {} },
  {
    name: 'contactEmail',
    label: 'Contact Email',
    rules: { validate: (email) => !email.trim() || EMAIL.test(email) || 'Invalid email address' },
    input: { keyboardType: 'email-address', autoComplete: 'email', autoCapitalize: 'none' },
  },
  {
    name: 'phoneNumber',
    label: 'Phone Number',
    rules: {
      required: 'Please write phone number',
      pattern: { value: LOCAL_PHONE_PATTERN, message: 'Invalid phone number' },
    },
    input: phoneInputProps,
  },
  {
    name: 'message',
    label: 'Message',
    rules: {
      required: 'Please enter a message.',
      maxLength: { value: MAX_MESSAGE_LENGTH, message: 'Max length reached.' },
    },
    input: { multiline: true, maxLength: MAX_MESSAGE_LENGTH },
  },
];
