import type { UseControllerProps } from 'react-hook-form';
import { phoneLook } from '@/components/inputs/phoneLook';
import type { TextFieldProps } from '@/components/inputs/TextField';
import { EMAIL } from '@/utils/checks';
import { LOCAL_PHONE, PREFIX } from '@/utils/phoneNumber';
import { GIFT_SEND_OPTION } from '../config/RewardsConstants';

export const EMPTY_GIFT = {
  fullName: '',
  contactEmail: '',
  phoneNumber: PREFIX,
  message: '',
  sendOption: GIFT_SEND_OPTION.SMS as string,
};
export type GiftValues = typeof EMPTY_GIFT;

export const LONGEST_MESSAGE = 80;

interface GiftField {
  name: Exclude<keyof GiftValues, 'sendOption'>;
  label: string;
  rules: UseControllerProps<GiftValues>['rules'];
  input: TextFieldProps;
}

/** These texts aren't translated. */
export const giftOfferFormFields: readonly GiftField[] = [
  { name: 'fullName', label: 'Full Name', rules: { required: 'Please enter full name' }, input: {} },
  {
    name: 'contactEmail',
    label: 'Contact Email',
    rules: { pattern: { value: EMAIL, message: 'Invalid email address' } },
    input: { keyboardType: 'email-address', autoComplete: 'email', autoCapitalize: 'none' },
  },
  {
    name: 'phoneNumber',
    label: 'Phone Number',
    rules: { required: 'Please write phone number', pattern: { value: LOCAL_PHONE, message: 'Invalid phone number' } },
    input: phoneLook,
  },
  {
    name: 'message',
    label: 'Message',
    rules: {
      required: 'Please enter a message.',
      maxLength: { value: LONGEST_MESSAGE, message: 'Max length reached.' },
    },
    input: { multiline: true, maxLength: LONGEST_MESSAGE },
  },
];
