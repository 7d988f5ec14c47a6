import { afterEach, expect, it, vi } from 'vitest';
import { formatToday } from '@/components/pickers/dates';
import { FormModel, isFieldLocked, isFieldVisible } from '@/forms/FormModel';
import { type FormValues, toSelectedOptionsValue } from '@/forms/formSpec';
import { OfferType, RedemptionType, SubscriptionType } from '../../config/RewardsConstants';
import { getRewardForms } from './getRewardForms';
import { getMaxOfferEndDate, getPlansByType, needsDorar, shouldAllowOfferCreation } from './merchantPlans';

const yearly = {
  id: 1,
  subscriptionTypeId: SubscriptionType.REGULAR,
  subscriptionOfferBudget: 5,
  endDate: '2099-12-31T08:00:00Z',
};
const byOffer = { id: 2, subscriptionTypeId: SubscriptionType.DORAR, subscriptionOfferBudget: 1, duration: 7 };

afterEach(() => void vi.useRealTimers());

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
    lockedFields: fields.filter((field) => isFieldLocked(field, form.state)).map(({ name }) => name),
    lastDay: fieldOf('startEndDate').lastDay?.(form.state),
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
  ['redemptionLimit', '12345678901', 'limitPerUserLimit'],
  ['voucherPrice', '0', 'voucherValueMin'],
  ['voucherPrice', '999,999,999', undefined],
  ['voucherPrice', '1,999,999,999', 'voucherValueLimit'],
  ['discountPercentage', '0', undefined],
  ['discountPercentage', '100', undefined],
  ['discountPercentage', '101', 'discountPercentageRange'],
  ['discountPercentage', ',', 'discountPercentageRequired'],
  ['discountPercentage', '7,5', 'invalidFormat'],
  ['title', '   ', 'titleRequired'],
  ['title', 'x'.repeat(41), 'titleLimit'],
  ['description', '   ', 'descriptionRequired'],
  ['description', 'x'.repeat(201), 'descriptionLimit'],
  ['termsAndConditions', '', undefined],
  ['termsAndConditions', 'x'.repeat(501), 'termsAndConditionsLimit'],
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

it.each([
  [OfferType.DISCOUNT, { price: '1,200', discountPercentage: '25' }],
  [OfferType.B1G1, { price: '1,200' }],
  [OfferType.VOUCHER, { voucherPrice: '900' }],
  [OfferType.BUNDLE, { price: '1,200' }],
])('keeps only the prices that belong to the new offer type %d', (offerType, expected) => {
  const prices = { price: '1,200', discountPercentage: '25', voucherPrice: '900' };
  const { form } = createForm({ ...prices, category: toValue(201), subCategory: toValue(211) });
  form.change('offerType', toValue(offerType));
  const kept = Object.keys(prices).flatMap((name) =>
    form.state.values[name] ? [[name, form.state.values[name]]] : [],
  );
  expect(Object.fromEntries(kept)).toEqual(expected);
  form.change('category', toValue(202));
  expect(form.state.values.subCategory).toBeUndefined();
});

it('clears the offer type and the period if the selected plan does not allow them', () => {
  vi.useFakeTimers({ now: new Date(2026, 2, 1, 12) });
  expect(createForm({}).visibleFields).not.toContain('isDorar');
  const selectDorar = (offerType: number, lastDay: string) => {
    const values = { isDorar: false, offerType: toValue(offerType), startEndDate: ['2026-03-02', lastDay] };
    const { form } = createForm(values, { plans: [yearly, byOffer] });
    form.change('isDorar', true);
    return form.state.values;
  };
  expect(selectDorar(OfferType.BUNDLE, '2026-03-08')).toMatchObject({ offerType: undefined, startEndDate: undefined });
  const allowed = { offerType: toValue(OfferType.DISCOUNT), startEndDate: ['2026-03-02', '2026-03-07'] };
  expect(selectDorar(OfferType.DISCOUNT, '2026-03-07')).toMatchObject(allowed);

  const getLastDay = (isDorar: boolean) => createForm({ isDorar }, { plans: [yearly, byOffer] }).lastDay;
  expect([getLastDay(false), getLastDay(true), getMaxOfferEndDate()]).toEqual([
    '2099-12-31',
    '2026-03-07',
    '2026-03-01',
  ]);
});

it('ignores a plan that has ended only if it was renewed', () => {
  const ended = { ...yearly, id: 3, endDate: '2020-01-01' };
  const spent = { ...yearly, subscriptionOfferBudget: 0 };
  // The merchant can still extend published offers if the new plan has no offers left.
  expect(createForm({}, { plans: [ended, spent] }).lastDay).toBe('2099-12-31');
  // Otherwise, the form would not show that the offer has a fee.
  expect(getPlansByType([ended, byOffer])).toEqual({ regular: ended, dorar: byOffer });
  const endsToday = { ...yearly, endDate: formatToday() };
  expect([[byOffer], [ended, byOffer], [spent, byOffer]].map(needsDorar)).toEqual([true, true, true]);
  expect([[endsToday, byOffer], [spent, yearly, byOffer], [yearly]].map(needsDorar)).toEqual([false, false, false]);
});

it('does not validate fields that cannot be changed after publishing', () => {
  const stored = createForm({ offerType: toValue(OfferType.BUNDLE), price: '99.5' }, { isEditing: true });
  expect([stored.isLocked('price'), stored.getError('price')]).toEqual([true, undefined]);
  expect(stored.lockedFields).toEqual([
    'category',
    'subCategory',
    'offerType',
    'isMultiItems',
    'voucherPrice',
    'price',
    'discountPercentage',
    'user',
    'email',
  ]);
  expect(createForm({}).lockedFields).toEqual(['subCategory', 'user', 'email']);
  expect(createForm({}).getError('email')).toBeUndefined();
});

it('allows a new offer if an active plan has offers left', () => {
  const allows = (...plans: (typeof yearly | typeof byOffer)[]) => shouldAllowOfferCreation(plans);
  expect(allows()).toBe(false);
  expect(allows({ ...yearly, endDate: '2020-01-01' })).toBe(false);
  expect(allows({ ...yearly, subscriptionOfferBudget: 0 })).toBe(false);
  expect(allows({ ...yearly, subscriptionOfferBudget: 0 }, byOffer)).toBe(true);
});
