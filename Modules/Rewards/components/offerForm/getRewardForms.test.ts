import { expect, it } from 'vitest';
import { FormModel, isFieldLocked, isFieldVisible } from '@/forms/FormModel';
import { type FormValues, toSelectedOptionsValue } from '@/forms/formSpec';
import { OfferType, RedemptionType, SubscriptionType } from '../../config/RewardsConstants';
import { getRewardForms } from './getRewardForms';
import { getMaxOfferEndDate, shouldAllowOfferCreation } from './merchantPlans';

const yearly = {
  id: 1,
  subscriptionTypeId: SubscriptionType.REGULAR,
  subscriptionOfferBudget: 5,
  endDate: '2099-12-31T08:00:00Z',
};
const byOffer = { id: 2, subscriptionTypeId: SubscriptionType.DORAR, subscriptionOfferBudget: 1, duration: 7 };

const toValue = (id: number) => toSelectedOptionsValue([{ id }]);
const types = [1, 2, 3, 4].map((id) => ({ id, name: `Type ${id}` }));
const options = { offerTypes: { false: types, true: types.slice(0, 1) } };

function createForm(
  values: FormValues,
  { isEditing = false, plans = [yearly] as (typeof yearly | typeof byOffer)[] } = {},
) {
  const { BASIC_INFO, SELLER_INFO } = getRewardForms(plans);
  const fields = [...Object.values(BASIC_INFO), ...Object.values(SELLER_INFO)].flat();
  const form = new FormModel(fields, { path: [], isEditing, lockedFields: [], options }, () => undefined);
  form.fill(values);
  const fieldOf = (name: string) => fields.find((field) => field.name === name)!;
  return {
    form,
    visibleFields: fields.filter((field) => isFieldVisible(field, form.state)).map(({ name }) => name),
    isLocked: (name: string) => isFieldLocked(fieldOf(name), form.state),
    getError(name: string) {
      form.check([fieldOf(name)]);
      return form.errors[name];
    },
  };
}

it('shows the price fields that belong to the offer type', () => {
  const getPriceFields = (type?: number) =>
    createForm({ offerType: type ? toValue(type) : undefined }).visibleFields.filter((name) =>
      /price|items|percent/i.test(name),
    );
  expect(getPriceFields()).toEqual([]);
  expect(getPriceFields(OfferType.DISCOUNT)).toEqual(['isMultiItems', 'price', 'discountPercentage']);
  expect(getPriceFields(OfferType.B1G1)).toEqual(['isMultiItems', 'price']);
  expect(getPriceFields(OfferType.VOUCHER)).toEqual(['voucherPrice']);
  expect(getPriceFields(OfferType.BUNDLE)).toEqual(['price']);
});

it.each([
  ['redemptionLimit', '', 'limitPerUserRequired'],
  ['redemptionLimit', '0', 'limitPerUserMin'],
  ['redemptionLimit', '1.5', 'invalidFormat'],
  ['redemptionLimit', '١٢', undefined],
  ['voucherPrice', '0', 'voucherValueMin'],
  ['voucherPrice', '999,999,999', undefined],
  ['voucherPrice', '1,999,999,999', 'voucherValueLimit'],
  ['discountPercentage', '0', undefined],
  ['discountPercentage', '100', undefined],
  ['discountPercentage', '101', 'discountPercentageRange'],
  ['discountPercentage', ',', 'discountPercentageRequired'],
  ['title', '   ', 'titleRequired'],
  ['termsAndConditions', '', undefined],
  ['branches', toSelectedOptionsValue([], true), 'branchesRequired'],
  ['contactMobile', '+97455512345', undefined],
  ['contactMobile', '٩٧٤٥٥٥١٢٣٤٥', undefined],
  ['contactMobile', '+974 55512345', 'invalidPhone'],
])('checks %s %j', (name, value, error) => {
  const offerType = toValue(name === 'voucherPrice' ? OfferType.VOUCHER : OfferType.DISCOUNT);
  expect(createForm({ offerType, [name]: value }).getError(name)).toBe(error);
});

it('clears fields that do not apply to the new selection', () => {
  const { form, isLocked, getError } = createForm({
    offerType: toValue(OfferType.DISCOUNT),
    price: '1,200',
    discountPercentage: '25',
  });
  form.change('isMultiItems', true);
  expect(form.state.values).toMatchObject({ price: undefined, discountPercentage: '25' });
  expect([isLocked('price'), getError('price')]).toEqual([true, undefined]);

  form.change('offerType', toValue(OfferType.VOUCHER));
  expect(form.state.values).toMatchObject({ isMultiItems: undefined, discountPercentage: undefined });

  form.change('redemptionLimit', '3');
  form.change('redemption', toValue(RedemptionType.UNLIMITED));
  expect(form.state.values.redemptionLimit).toBeUndefined();
  expect([isLocked('redemptionLimit'), getError('redemptionLimit')]).toEqual([true, undefined]);
});

it('clears the offer type and the period if the selected plan does not allow them', () => {
  expect(createForm({}).visibleFields).not.toContain('isDorar');
  const { form } = createForm(
    { isDorar: false, offerType: toValue(OfferType.BUNDLE), startEndDate: ['2026-01-01', '2099-01-01'] },
    { plans: [yearly, byOffer] },
  );
  form.change('isDorar', true);
  expect(form.state.values).toMatchObject({ offerType: undefined, startEndDate: undefined });

  expect(getMaxOfferEndDate(yearly)).toBe('2099-12-31');
  const inAWeek = Date.parse(getMaxOfferEndDate(byOffer)) - Date.parse(getMaxOfferEndDate());
  expect(inAWeek / 86_400_000).toBe(6);
});

it('does not validate fields that cannot be changed after publishing', () => {
  const stored = createForm({ offerType: toValue(OfferType.BUNDLE), price: '99.5' }, { isEditing: true });
  expect([stored.isLocked('price'), stored.getError('price')]).toEqual([true, undefined]);
  expect(createForm({}).getError('email')).toBeUndefined();
});

it('allows a new offer if an active plan has offers left', () => {
  const allows = (...plans: (typeof yearly | typeof byOffer)[]) => shouldAllowOfferCreation(plans);
  expect(allows()).toBe(false);
  expect(allows({ ...yearly, endDate: '2020-01-01' })).toBe(false);
  expect(allows({ ...yearly, subscriptionOfferBudget: 0 })).toBe(false);
  expect(allows({ ...yearly, subscriptionOfferBudget: 0 }, byOffer)).toBe(true);
});
