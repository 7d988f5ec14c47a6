import { IFieldTypes } from '@/config/AdFormConstants';
import { type FormModel, isFieldVisible } from '@/forms/FormModel';
import { type FormChanges, isSameFieldValue } from '@/forms/formChanges';
import { type FieldValue, type FormFieldSpec, getFiles } from '@/forms/formSpec';
import { isEmptyValue } from '@/forms/validateField';
import type { AdFormSections } from './adFormSections';

/** The fields that tell what a price means: its unit, and whether buyers only learn it on request. */
const PRICE_DETAILS = ['price_type', 'priceFrequencyId', 'price_frequency'];

/**
 * Whether a field keeps its value in the form of another sub-category. The new form asks for selected options again.
 * Where it selects an option by itself instead, the user's choice is kept.
 */
const keepsValue = (field: FormFieldSpec, { state }: FormModel) =>
  field.type === IFieldTypes.INPUT ||
  // The agent of a property. If none was selected, the form selects one after its first render.
  field.name === 'userId' ||
  (field.type === IFieldTypes.CHECKBOX ? isFieldVisible(field, state) : state.values[field.name] !== undefined);

/**
 * Whether a form without this field keeps its value for the next form. A property's form lacks most fields until its last
 * level is selected. Until then, it keeps texts and the agent, but no price without its unit and no address without its
 * location.
 */
const isKeptForNextForm = (name: string, value: FieldValue) =>
  name === 'userId' || (typeof value === 'string' && !['price', 'street', 'building'].includes(name));

/** Copies pictures, texts and other values that the new form wouldn't ask for again. */
export function copyEnteredValues(previousForm: FormModel, newForm: FormModel, sections: AdFormSections) {
  const { images, ...otherChanges } = previousForm.changes;
  const pictures = getFiles(images?.to).slice(0, sections.images.maxImages);
  const { values } = previousForm.state;
  const priceDetails = otherChanges.price ? PRICE_DETAILS.filter((name) => !isEmptyValue(values[name])) : [];
  // Also copy a unit that was selected by default, because the default can be another one in the new form.
  const changes: FormChanges = {
    ...otherChanges,
    ...Object.fromEntries(priceDetails.map((name) => [name, { to: values[name] }])),
  };
  const keptNames = newForm.fields.filter((field) => keepsValue(field, newForm)).map(({ name }) => name);
  const isIncomplete = sections.missingLevel.length > 0;
  const isKept = (name: string, value: FieldValue) =>
    keptNames.includes(name) || (isIncomplete && isKeptForNextForm(name, value));
  // Null means that the user has cleared the field.
  const keptChanges = Object.entries(changes).filter(([name, { to }]) => to !== null && isKept(name, to));
  newForm.restore({ ...Object.fromEntries(keptChanges), images: { to: pictures } });

  // Ask for the price again if the new form doesn't offer its unit, or can't hide it from buyers.
  const hasOtherMeaning = priceDetails.some((name) => !isSameFieldValue(newForm.state.values[name], values[name]));
  if (hasOtherMeaning) newForm.change('price', undefined);
}
