import { expect, test } from 'vitest';
import { IFieldTypes } from '@/config/AdFormConstants';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { isShowroomCategory } from '@/config/FilterConstants';
import { type FormModel, isFieldRequired, isFieldVisible, toSelectedOption } from '@/forms/FormModel';
import { getFieldOptions } from '@/forms/fieldOptions';
import { type FormFieldSpec, toSelectedOptionsValue } from '@/forms/formSpec';
import { getFieldRules, isEmptyValue, validateField } from '@/forms/validateField';
import { texts } from '@/i18n/texts';
import type { CategoryNode } from '@/services/records/categories';
import { AdPostingActions, ClassifiedCreateActions } from '@/store/posting/slice';
import { startAppOnLocalBackEnd } from '@/store/startAppOnLocalBackEnd';
import { getBasicSections } from './adFormSections';
import { createTestAdForm } from './testing';

const TYPED: Record<string, string> = {
  price: '٢٥٠٠',
  body: 'What there is to do. '.repeat(10),
  profile: 'What I have done. '.repeat(12),
};

function createValue(form: FormModel, field: FormFieldSpec) {
  const { name } = field;
  if (field.type === IFieldTypes.INPUT) return field.appendable ? ['+97455501234'] : (TYPED[name] ?? '12');
  if (field.type === IFieldTypes.UPLOAD) return { uri: 'file:///cv.pdf', name: 'cv.pdf', type: 'application/pdf' };
  const [first] = getFieldOptions(field, form.state) ?? [];
  return first && toSelectedOptionsValue([toSelectedOption(field, first)], field.multiSelect);
}

const pathsIn = ({ id, subCategories = [] }: CategoryNode): number[][] =>
  subCategories.length ? subCategories.flatMap((node) => pathsIn(node).map((path) => [id, ...path])) : [[id]];

const WRONG = ['', ' ', '0', '-5', 'abc', '1.234', '99999999999999', '+974', '_X', 'x'.repeat(6000)];

/** The translation keys that a field may show: its label and its errors. */
function textsOf(field: FormFieldSpec, form: FormModel) {
  const rules = getFieldRules(field, form.state);
  const found = WRONG.flatMap((text) => [validateField(field, text, rules), field.extraRowRules?.validate?.(text)]);
  const parents = field.dependency?.parentValues.map(({ message }) => message) ?? [];
  const { label } = field;
  return [
    ...[...found, ...parents, rules.required].filter(Boolean).map((key) => `formValidation:${key}`),
    ...(label ? [label.includes(':') ? label : `adForm:${label}`] : []),
  ];
}

const hasText = (name: string) => {
  const [namespace = '', key = ''] = name.split(':');
  const tables: Record<string, Record<string, string>> = texts.en;
  return tables[namespace]?.[key] !== undefined;
};

test('in every sub-category an ad with only the required fields is valid and can be posted', async () => {
  const { store, wait } = await startAppOnLocalBackEnd('demo');
  const { categories } = store.getState().categoryData;
  const paths = categories
    .filter(({ id }) => id !== CATEGORIES_IDS.ZelloraRewards)
    .flatMap(pathsIn)
    .filter((path) => !path.some((id) => isShowroomCategory(id)));
  expect(paths.length).toBeGreaterThan(120);

  const textKeys = new Set<string>();
  for (const [categoryId = 0, ...path] of paths) {
    store.dispatch(ClassifiedCreateActions.checkStatusRequest(categoryId, path));
    await wait();
    const { form, ad, sections, converter, updateConfig } = createTestAdForm(store, {
      categoryId,
      subcategoryId: path,
    });
    expect(form.changes).toEqual({});
    for (const field of form.fields) {
      const { name, appendable } = field;
      for (const text of textsOf(field, form)) textKeys.add(text);
      const isRequired = isFieldVisible(field, form.state) && isFieldRequired(field, form.state);
      if (!isRequired || !(appendable || isEmptyValue(form.state.values[name]))) continue;
      form.change(name, createValue(form, field));
      await wait();
      updateConfig();
    }
    form.check(form.fields);
    const payload = converter.toPayload(form);
    store.dispatch(AdPostingActions.uploadAdFiles(payload, 'Form', ad.zelNextCategory, categoryId));
    await wait();

    const pickerFields = form.fields.filter(
      (field) => field.type === IFieldTypes.BUTTON && !field.dependency && isFieldVisible(field, form.state),
    );
    const sent = new Map<string, unknown>(Object.entries(payload));
    expect(sent.get('price') ?? '2500').toBe('2500');
    const checkboxes = form.fields.filter(
      (field) => field.type === IFieldTypes.CHECKBOX && isFieldVisible(field, form.state),
    );
    const names = form.fields.map(({ name }) => name);
    expect({
      path,
      errors: form.errors,
      checkboxValues: checkboxes.map(({ name }) => sent.get(name)),
      postingError: store.getState().adPosting.error,
      hasPages: getBasicSections(sections).some(({ fields }) => fields.length) && sections.seller.fields.length > 0,
      duplicateNames: names.filter((name, index) => names.indexOf(name) !== index),
      withoutOptions: pickerFields
        .filter((field) => !getFieldOptions(field, form.state)?.length)
        .map(({ dataKey }) => dataKey),
    }).toEqual({
      path,
      errors: {},
      checkboxValues: checkboxes.map(() => false),
      postingError: '',
      hasPages: true,
      duplicateNames: [],
      withoutOptions: [],
    });
    expect(store.getState().adPosting.isPosted).toBe(true);
  }
  expect([...textKeys].filter((name) => !hasText(name))).toEqual([]);
});
