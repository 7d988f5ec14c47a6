import { phoneLook } from '@/components/inputs/phoneLook';
import { notBlank } from '@/forms/ads/checks';
import { always, choice, emptying, LONG, NUMBERS, tick, trim, typed, withoutCommas } from '@/forms/ads/fields';
import { optionsOf } from '@/forms/fieldOptions';
import { type FieldRules, type FormFieldSpec, type FormState, pickedId, rangeOf } from '@/forms/formSpec';
import { removeComma } from '@/services/sharedHelpers';
import { LOCAL_PHONE } from '@/utils/phoneNumber';
import { IRewardFieldTypes, OfferType, RedemptionType } from '../../config/RewardsConstants';
import type { MerchantSubscription } from '../../store/records';
import { endsTooLate, lastDayOf, plansOf } from './plans';

const { DISCOUNT, B1G1, VOUCHER, BUNDLE } = OfferType;

const typeOf = ({ values }: FormState) => Number(pickedId(values.offerType) ?? 0);
const isOneOf =
  (...types: number[]) =>
  (form: FormState) =>
    types.includes(typeOf(form));
const isEditing = (form: FormState) => form.isEditing;
const isUnlimited = ({ values }: FormState) => Number(pickedId(values.redemption)) === RedemptionType.UNLIMITED;
/** Several items have no price in common; a bundle has one. */
const hasNoPrice = (form: FormState) => form.values.isMultiItems === true && typeOf(form) !== BUNDLE;

const choose = (...[name, label, dataKey, required, more]: Parameters<typeof choice>) =>
  choice(name, label, dataKey, required, { mandatoryOption: true, ...more });

/** What cannot be changed is not checked either: a stored price may be one that nobody could type. */
const lockedWhile = (
  isLocked: (form: FormState) => boolean,
  { rules = {}, ...field }: FormFieldSpec,
): FormFieldSpec => ({
  ...field,
  lockedIf: isLocked,
  rulesIn: (form) => (isLocked(form) ? {} : rules),
});
/** What an offer is stays the same once it is published. */
const settled = (field: FormFieldSpec) => lockedWhile(isEditing, field);

/** A field for whole numbers, which may have separators. */
function whole(name: string, label: string, required: string, rules: FieldRules, more: Partial<FormFieldSpec> = {}) {
  const validate = (text: string) => {
    const digits = removeComma(text)?.trim();
    if (!digits) return required;
    return /^\d+$/.test(digits) ? undefined : 'invalidFormat';
  };
  return typed(name, label, { required, ...rules, validate }, NUMBERS, { setValueAs: withoutCommas, ...more });
}

const amount = (name: string, label: string, messages: Record<'required' | 'min' | 'limit', string>) =>
  whole(
    name,
    label,
    messages.required,
    { min: { value: 1, message: messages.min }, maxLength: { value: 12, message: messages.limit } },
    { rightText: 'currency', thousandSeparator: true },
  );

const category = choose('category', 'category', 'categories', 'categoryRequired', {
  sets: emptying('subCategory', 'images'),
});
const subCategory = choose('subCategory', 'subcategory', 'subCategories', 'subcategoryRequired', {
  under: ['category'],
});

const offerType = choose('offerType', 'offerType', 'offerTypes', 'offerTypeRequired', {
  under: ['isDorar'],
  sets: (form) => ({
    ...(!isOneOf(DISCOUNT)(form) && { discountPercentage: undefined }),
    ...(isOneOf(VOUCHER, BUNDLE)(form) && { isMultiItems: undefined }),
    ...(isOneOf(VOUCHER)(form) ? { price: undefined } : { voucherPrice: undefined }),
    ...(isOneOf(DISCOUNT, B1G1)(form) && hasNoPrice(form) && { price: undefined }),
  }),
});

const redemption = choose('redemption', 'redemption', 'redemptions', 'redemptionRequired', {
  sets: (form) => (isUnlimited(form) ? { redemptionLimit: undefined } : {}),
});
const redemptionLimit = lockedWhile(
  isUnlimited,
  whole('redemptionLimit', 'limitPerUser', 'limitPerUserRequired', {
    min: { value: 1, message: 'limitPerUserMin' },
    maxLength: { value: 10, message: 'limitPerUserLimit' },
  }),
);

const multiItems = tick('isMultiItems', 'multipleItemsOffer', {
  hint: 'multipleItemsOfferDesc',
  shownIf: isOneOf(DISCOUNT, B1G1),
  sets: (form) => (hasNoPrice(form) ? { price: undefined } : {}),
});
const voucherPrice = amount('voucherPrice', 'voucherValue', {
  required: 'voucherValueRequired',
  min: 'voucherValueMin',
  limit: 'voucherValueLimit',
});
const price = amount('price', 'price', { required: 'priceRequired', min: 'priceMin', limit: 'priceLimit' });
const discountPercentage = whole('discountPercentage', 'discountPercentage', 'discountPercentageRequired', {
  min: { value: 0, message: 'invalidFormat' },
  max: { value: 100, message: 'discountPercentageRange' },
});

const longText = (name: string, limit: number, message: string, required = '') =>
  typed(
    name,
    name,
    { required, maxLength: { value: limit, message }, ...(required && { validate: notBlank(required) }) },
    LONG,
  );

const offerDescription = [
  typed(
    'title',
    'title',
    { required: 'titleRequired', maxLength: { value: 40, message: 'titleLimit' }, validate: notBlank('titleRequired') },
    { returnKeyType: 'done' },
  ),
  longText('description', 200, 'descriptionLimit', 'descriptionRequired'),
  longText('termsAndConditions', 500, 'termsAndConditionsLimit'),
];

const branches = [choose('branches', 'branches', 'branches', 'branchesRequired', { multiSelect: true })];

const phone = (name: string, label: string, required: string) =>
  typed(name, label, { required, pattern: { value: LOCAL_PHONE, message: 'invalidPhone' } }, phoneLook, {
    setValueAs: trim,
  });
/** The account's own name and address, for the merchant to see. */
const shown = (name: string, label: string) => typed(name, label, {}, {}, { lockedIf: always });

const seller = [
  shown('user', 'adForm:user'),
  phone('contactMobile', 'adForm:phone', 'phoneRequired'),
  phone('contactWhatsapp', 'adForm:whatsApp', 'whatsappRequired'),
  shown('email', 'adForm:email'),
];

/** The pages of an offer with their sections, as the plans of the merchant allow them. */
export function getRewardForms(plans: readonly MerchantSubscription[] = []) {
  const { regular, dorar } = plansOf(plans);
  const planOf = ({ values }: FormState) => (values.isDorar === true ? dorar : regular);

  const tier: FormFieldSpec = {
    type: IRewardFieldTypes.SWITCH,
    name: 'isDorar',
    label: 'dorarOffer',
    lockedIf: isEditing,
    sets: (form) => ({
      ...(!optionsOf(offerType, form)?.some(({ id }) => Number(id) === typeOf(form)) && { offerType: undefined }),
      ...(endsTooLate(rangeOf(form.values.startEndDate)?.[1] ?? '', planOf(form)) && { startEndDate: undefined }),
    }),
  };
  const period: FormFieldSpec = {
    type: IRewardFieldTypes.DATE,
    name: 'startEndDate',
    label: 'startEndDate',
    rules: { required: 'startEndDateRequired' },
    lastDay: (form) => lastDayOf(planOf(form)),
  };
  return {
    BASIC_INFO: {
      ...(regular && dorar && { offerTier: [tier] }),
      generalDetails: [
        settled(category),
        { ...settled(subCategory), lockedIf: (form) => form.isEditing || pickedId(form.values.category) === undefined },
        settled(offerType),
        redemption,
        redemptionLimit,
        { ...multiItems, lockedIf: isEditing },
        { ...settled(voucherPrice), shownIf: isOneOf(VOUCHER) },
        {
          ...lockedWhile((form) => form.isEditing || hasNoPrice(form), price),
          shownIf: isOneOf(DISCOUNT, B1G1, BUNDLE),
        },
        { ...settled(discountPercentage), shownIf: isOneOf(DISCOUNT) },
        period,
      ],
      offerDescription,
      branches,
    },
    IMAGE_UPLOADING: {},
    SELLER_INFO: { seller },
  } satisfies Record<string, Record<string, readonly FormFieldSpec[]>>;
}
export type RewardFormSpec = ReturnType<typeof getRewardForms>;
