import { phoneInputProps } from '@/components/inputs/phoneInputProps';
import {
  alwaysTrue,
  checkboxField,
  clearFields,
  MULTILINE_INPUT_PROPS,
  NUMERIC_INPUT_PROPS,
  pickerField,
  stripCommas,
  textField,
  trim,
} from '@/forms/ads/fields';
import { createNotBlankValidator } from '@/forms/ads/validators';
import { getFieldOptions } from '@/forms/fieldOptions';
import { type FormFieldSpec, type FormModelState, getDateRange, getSelectedId } from '@/forms/formSpec';
import { LOCAL_PHONE_PATTERN } from '@/utils/phoneNumber';
import { IRewardFieldTypes, OfferType, RedemptionType } from '../../config/RewardsConstants';
import type { MerchantSubscription } from '../../store/records';
import { getMaxOfferEndDate, getPlansByType, isAfterPlanEnd } from './merchantPlans';

const { DISCOUNT, B1G1, VOUCHER, BUNDLE } = OfferType;

const getOfferTypeId = ({ values }: FormModelState) => Number(getSelectedId(values.offerType) ?? 0);

/** Creates a condition for fields: whether the merchant has selected one of these offer types. */
function hasOfferType(...typeIds: number[]) {
  return (form: FormModelState) => typeIds.includes(getOfferTypeId(form));
}

const isEditing = (form: FormModelState) => form.isEditing;

function isUnlimited({ values }: FormModelState) {
  return Number(getSelectedId(values.redemption)) === RedemptionType.UNLIMITED;
}

/** An offer for several items has no common price, unless it is a bundle. */
const hasNoPrice = (form: FormModelState) => form.values.isMultiItems === true && getOfferTypeId(form) !== BUNDLE;

/** Defines a picker field that can't be left without a selection. */
function mandatoryPickerField(name: string, settings: Parameters<typeof pickerField>[1]) {
  return pickerField(name, { mandatoryOption: true, ...settings });
}

/**
 * Locks a field if `isLocked` returns true. A locked field isn't validated, because the merchant couldn't correct a
 * stored value that violates newer rules.
 */
function lockFieldIf(
  isLocked: (form: FormModelState) => boolean,
  { rules = {}, ...field }: FormFieldSpec,
): FormFieldSpec {
  return { ...field, lockedIf: isLocked, getRules: (form) => (isLocked(form) ? {} : rules) };
}
const lockFieldWhenEditing = (field: FormFieldSpec) => lockFieldIf(isEditing, field);

/** Defines a field for a whole number. `required` is the error message if it is empty. */
function integerField(
  name: string,
  { required, rules, ...settings }: Parameters<typeof textField>[1] & { required: string },
) {
  const validate = (text: string) => {
    // The rule `required` only rejects an empty text. This also rejects one that consists of spaces or commas.
    if (!stripCommas(text).trim()) return required;
    return /^\d+$/.test(text.trim()) ? undefined : 'invalidFormat';
  };
  return textField(name, {
    rules: { required, ...rules, validate },
    input: NUMERIC_INPUT_PROPS,
    setValueAs: stripCommas,
    ...settings,
  });
}

/** Defines a field for an amount of money. */
function amountField(name: string, label: string, messages: Record<'required' | 'min' | 'limit', string>) {
  return integerField(name, {
    label,
    required: messages.required,
    rules: { min: { value: 1, message: messages.min }, maxLength: { value: 12, message: messages.limit } },
    rightText: 'currency',
    thousandSeparator: true,
  });
}

const category = mandatoryPickerField('category', {
  label: 'category',
  dataKey: 'categories',
  required: 'categoryRequired',
  getDependentValues: clearFields('subCategory', 'images'),
});
const subCategory = mandatoryPickerField('subCategory', {
  label: 'subcategory',
  dataKey: 'subCategories',
  required: 'subcategoryRequired',
  parentFields: ['category'],
});

/** The price fields that offers of this type don't have. */
function getUnusedPriceFields(offerTypeId: number) {
  if (offerTypeId === DISCOUNT) return ['voucherPrice'];
  if (offerTypeId === VOUCHER) return ['price', 'isMultiItems', 'discountPercentage'];
  if (offerTypeId === BUNDLE) return ['voucherPrice', 'isMultiItems', 'discountPercentage'];
  return ['voucherPrice', 'discountPercentage'];
}

const offerType = mandatoryPickerField('offerType', {
  label: 'offerType',
  dataKey: 'offerTypes',
  required: 'offerTypeRequired',
  parentFields: ['isDorar'],
  getDependentValues: (form) => {
    const unusedFields = getUnusedPriceFields(getOfferTypeId(form));
    return Object.fromEntries(unusedFields.map((name) => [name, undefined]));
  },
});

const redemption = mandatoryPickerField('redemption', {
  label: 'redemption',
  dataKey: 'redemptions',
  required: 'redemptionRequired',
  getDependentValues: (form) => (isUnlimited(form) ? { redemptionLimit: undefined } : {}),
});
const redemptionLimit = lockFieldIf(
  isUnlimited,
  integerField('redemptionLimit', {
    label: 'limitPerUser',
    required: 'limitPerUserRequired',
    rules: {
      min: { value: 1, message: 'limitPerUserMin' },
      maxLength: { value: 10, message: 'limitPerUserLimit' },
    },
  }),
);

const multiItems = checkboxField('isMultiItems', {
  label: 'multipleItemsOffer',
  hint: 'multipleItemsOfferDesc',
  shownIf: hasOfferType(DISCOUNT, B1G1),
  getDependentValues: (form) => (hasNoPrice(form) ? { price: undefined } : {}),
});
const voucherPrice = amountField('voucherPrice', 'voucherValue', {
  required: 'voucherValueRequired',
  min: 'voucherValueMin',
  limit: 'voucherValueLimit',
});
const price = amountField('price', 'price', { required: 'priceRequired', min: 'priceMin', limit: 'priceLimit' });
const discountPercentage = integerField('discountPercentage', {
  label: 'discountPercentage',
  required: 'discountPercentageRequired',
  rules: {
    min: { value: 0, message: 'invalidFormat' },
    max: { value: 100, message: 'discountPercentageRange' },
  },
  // Keeps the comma, so that "7,5" is refused instead of becoming 75 percent.
  setValueAs: trim,
});

/** Defines a field with several lines. `required` is the error message if it is empty; without it, it may be empty. */
function longTextField(name: string, maxLength: { value: number; message: string }, required = '') {
  const validate = required ? createNotBlankValidator(required) : undefined;
  const rules = { required, maxLength, validate };
  return textField(name, { label: name, rules, input: MULTILINE_INPUT_PROPS, setValueAs: trim });
}

const offerDescription = [
  textField('title', {
    label: 'title',
    rules: {
      required: 'titleRequired',
      maxLength: { value: 40, message: 'titleLimit' },
      validate: createNotBlankValidator('titleRequired'),
    },
    input: { returnKeyType: 'done' },
    setValueAs: trim,
  }),
  longTextField('description', { value: 200, message: 'descriptionLimit' }, 'descriptionRequired'),
  longTextField('termsAndConditions', { value: 500, message: 'termsAndConditionsLimit' }),
];

const branches = [
  mandatoryPickerField('branches', {
    label: 'branches',
    dataKey: 'branches',
    required: 'branchesRequired',
    multiSelect: true,
  }),
];

function phoneField(name: string, label: string, required: string) {
  return textField(name, {
    label,
    rules: { required, pattern: { value: LOCAL_PHONE_PATTERN, message: 'invalidPhone' } },
    input: phoneInputProps,
    setValueAs: trim,
  });
}
const readOnlyField = (name: string, label: string) => textField(name, { label, lockedIf: alwaysTrue });

const sellerFields = [
  readOnlyField('user', 'adForm:user'),
  phoneField('contactMobile', 'adForm:phone', 'phoneRequired'),
  phoneField('contactWhatsapp', 'adForm:whatsApp', 'whatsappRequired'),
  readOnlyField('email', 'adForm:email'),
];

/** Returns the fields of the offer form, grouped by page and section. They depend on the merchant's plans. */
export function getRewardForms(plans: readonly MerchantSubscription[] = []) {
  const { regular, dorar } = getPlansByType(plans);
  const getSelectedPlan = ({ values }: FormModelState) => (values.isDorar === true ? dorar : regular);

  // Switches from the merchant's regular plan to the plan "Dorar", with which each offer has a fee. Both plans can have
  // other offer types and end dates, so selections that the new plan doesn't allow are cleared.
  const dorarField: FormFieldSpec = {
    type: IRewardFieldTypes.SWITCH,
    name: 'isDorar',
    label: 'dorarOffer',
    lockedIf: isEditing,
    getDependentValues: (form) => {
      const allowedTypes = getFieldOptions(offerType, form) ?? [];
      const isTypeAllowed = allowedTypes.some(({ id }) => Number(id) === getOfferTypeId(form));
      const [, endDate = ''] = getDateRange(form.values.startEndDate) ?? [];
      return {
        ...(!isTypeAllowed && { offerType: undefined }),
        ...(isAfterPlanEnd(endDate, getSelectedPlan(form)) && { startEndDate: undefined }),
      };
    },
  };
  const dateRangeField: FormFieldSpec = {
    type: IRewardFieldTypes.DATE,
    name: 'startEndDate',
    label: 'startEndDate',
    rules: { required: 'startEndDateRequired' },
    lastDay: (form) => getMaxOfferEndDate(getSelectedPlan(form)),
  };
  return {
    BASIC_INFO: {
      ...(regular && dorar && { offerTier: [dorarField] }),
      generalDetails: [
        lockFieldWhenEditing(category),
        // Without a category, this field is locked too, but still required.
        {
          ...lockFieldWhenEditing(subCategory),
          lockedIf: (form) => form.isEditing || getSelectedId(form.values.category) === undefined,
        },
        lockFieldWhenEditing(offerType),
        redemption,
        redemptionLimit,
        lockFieldWhenEditing(multiItems),
        { ...lockFieldWhenEditing(voucherPrice), shownIf: hasOfferType(VOUCHER) },
        {
          ...lockFieldIf((form) => form.isEditing || hasNoPrice(form), price),
          shownIf: hasOfferType(DISCOUNT, B1G1, BUNDLE),
        },
        { ...lockFieldWhenEditing(discountPercentage), shownIf: hasOfferType(DISCOUNT) },
        dateRangeField,
      ],
      offerDescription,
      branches,
    },
    IMAGE_UPLOADING: {},
    SELLER_INFO: { seller: sellerFields },
  } satisfies Record<string, Record<string, readonly FormFieldSpec[]>>;
}
export type RewardFormSpec = ReturnType<typeof getRewardForms>;
