import { PROPERTIES_KEY_NAME_TO_LABEL, PROPERTIES_USER_TYPE } from '@/config/PropertiesConstants';
import { addressAndImageFields, type PropertyField } from '@/forms/ads/formSteps';
import type { FormModel } from '@/forms/FormModel';
import { omitEmptyValues, toFormPayload } from '@/forms/formPayload';
import { getSelectedOptions, type SelectedOption } from '@/forms/formSpec';
import { type InitialValues, type InitialValuesFor, toInitialPickerValue } from '@/forms/initialValues';
import { normalizeFieldText } from '@/forms/validateField';
import { t } from '@/i18n/translate';
import { getPropertyLocation, PROPERTIES_PREVIEW_TABLE_ORDER } from '@/services/adapters/propertyDetail';
import type { DetailTableRow } from '@/services/records/mainSiteAds';
import type { EditableProperty } from '@/services/records/posting';
import type { IdAndName } from '@/services/records/properties';
import { commaSeparatedString, removeHtmlTags, removeSpaces } from '@/services/sharedHelpers';
import { lookUpByKey, normalizeNumberInput } from '@/utils/ValueHelpers';
import {
  type AdConverterContext,
  createBasePreview,
  createFormReader,
  type FormToAdConverter,
  formatPriceUnit,
  getAdImages,
  getFormImages,
  getIds,
  getListChanges,
  getPreviewImages,
  toParamUnlessEmpty,
  toRemovedImagesParam,
  toWktPoint,
} from './converter';

const toYesNoOption = (value?: boolean | null) =>
  toInitialPickerValue(typeof value === 'boolean' ? { id: Number(value) } : undefined);

/** In Qatar, the location of a property is selected by its zone. Abroad, it is selected by its city. */
function getInitialLocation(property: EditableProperty) {
  const { area, city, zone, coordinates } = getPropertyLocation(property);
  if (!area || !zone) return { location: undefined, cityId: toInitialPickerValue({ ...city, coordinates }) };
  // The ids of location options have this format, because an option stands for a zone, its area and its city.
  const id = JSON.stringify({ areaId: area.id, cityId: city?.id, zoneId: zone.id });
  return {
    location: toInitialPickerValue({ id, name: `${zone.name} ${area.name} (${city?.name ?? ''})`, coordinates }),
    cityId: undefined,
  };
}

export function getPropertyInitialValues(property: EditableProperty): InitialValuesFor<PropertyField> {
  const toOption = (option?: IdAndName, amount?: IdAndName['id'] | string) =>
    toInitialPickerValue({ ...option, amount });
  const toContactText = (text = '') => removeSpaces(text) || undefined;
  return {
    title: property.title,
    description: removeHtmlTags(property.description),
    price: property.price,
    priceFrequencyId: toOption(property.priceFrequency),
    ...getInitialLocation(property),
    countryId: toOption(property.country),
    zones: undefined,
    street: property.street,
    building: property.building,
    approximateLocation: property.approximateLocation,
    // The form's checkbox means the opposite: that the property is "off-plan".
    readyToMove: property.readyToMove === false,
    realEstateTypeId: toOption(property.realEstateType),
    furnishingId: toOption(property.furnishing),
    bedroomId: toOption(property.bedroom),
    bathroomId: toOption(property.bathroom),
    features: toInitialPickerValue(...(property.features ?? [])),
    kitchenId: toOption(property.kitchen),
    parkingId: toOption(property.parking),
    acTypeId: toOption(property.acType),
    hasKahramaa: toYesNoOption(property.hasKahramaa),
    hasInternet: toYesNoOption(property.hasInternet),
    genderId: toOption(property.gender),
    fittingsId: toOption(property.fittings),
    freeMonthId: toOption(property.freeMonth),
    squareMeters: property.squareMeters,
    referenceNumber: property.referenceNumber,
    rentalPeriodId: toOption(property.rentalPeriod),
    depositId: toOption(property.deposit),
    commissionId: toOption(property.commission, property.commissionValue),
    downpaymentId: toOption(property.downPayment, property.downpaymentValue),
    // `useAgentContactAutofill` fills in these two fields.
    userId: undefined,
    userName: undefined,
    contactMobile: toContactText(property.contactMobile),
    contactWhatsapp: toContactText(property.contactWhatsapp),
    contactEmail: toContactText(property.contactEmail),
    images: getAdImages(property),
  };
}

/**
 * Returns the features that are selected in the form. If the form has no field for features, the property keeps its
 * current features.
 */
function getFeatures(form: FormModel, property?: EditableProperty): readonly SelectedOption[] {
  if (form.fields.some(({ name }) => name === 'features')) return getSelectedOptions(form.state.values.features);
  return (property?.features ?? []).map(({ id = '', name }) => ({ id, value: name }));
}

function toPropertyPayload(
  form: FormModel,
  { ad, user }: AdConverterContext,
  property?: EditableProperty,
  initialValues: InitialValues = {},
) {
  // If the user has emptied a field that had a value, send null to clear it.
  const formPayload = omitEmptyValues(
    toFormPayload(form, addressAndImageFields),
    (name) => initialValues[name] !== undefined,
  );
  // The features are added below, because those of an edited property are sent as changes.
  const { features: _, userId: selectedAgentId, ...otherFields } = formPayload;
  const isSuperUser = form.state.userType === PROPERTIES_USER_TYPE.SUPER_USER;
  const payload = {
    ...otherFields,
    // The path of a property's sub-category: the back end's category, then the property type.
    categoryId: ad.subCategoryId[0],
    propertyTypeId: ad.subCategoryId.at(-1),
    // An edited property keeps its seller. Only a super user can select another one.
    userId: isSuperUser ? selectedAgentId : (property?.user?.id ?? user?.zelnext_user_id),
    images: getFormImages(form),
  };
  const features = getFeatures(form, property);
  if (!property) return { ...payload, ...toParamUnlessEmpty('features', getIds(features)) };

  const { added, removed } = getListChanges({ before: property.features, after: features });
  return {
    ...payload,
    nid: ad.editAdId,
    purposeId: property.purpose?.id,
    ...toParamUnlessEmpty('addFeatures', added),
    ...toParamUnlessEmpty('removeFeatures', removed),
    ...toRemovedImagesParam(form, property),
  };
}

export function createFormToPropertyConverter(
  context: AdConverterContext,
  property?: EditableProperty,
): FormToAdConverter {
  const values = property && getPropertyInitialValues(property);
  return {
    values,
    toPayload: (form) => toPropertyPayload(form, context, property, values),
    toPreview: (form) => toPropertyPreview(form, context, property),
  };
}

const NO_PERIOD_ID = '8555';
const ON_REQUEST_ID = '4';

function toPropertyPreview(form: FormModel, context: AdConverterContext, property?: EditableProperty) {
  const { text, selectedOptions } = createFormReader<PropertyField>(form);
  const { user } = context;
  const [frequency] = selectedOptions('priceFrequencyId');
  const priceUnit = String(frequency?.id) === NO_PERIOD_ID ? '' : frequency?.value;
  return {
    ...createBasePreview(context, formatPriceUnit(priceUnit)),
    zelNextCategory: 'properties',
    isZelNext: true,
    adId: property?.adId ?? 0,
    title: text('title'),
    price: text('price'),
    price_visibility: String(frequency?.id) === ON_REQUEST_ID ? t('common:priceOnReq') : undefined,
    body: text('description'),
    details: getDetailRows(form),
    featureArray: getFeatures(form, property),
    ...getPreviewLocation(form),
    street: text('street'),
    building: text('building'),
    user: { name: user?.name, mobile: user?.phone },
    images: getPreviewImages(form),
  } as const;
}

function getPreviewLocation(form: FormModel) {
  const { selectedName, selectedOptions } = createFormReader<PropertyField>(form);
  const [city] = selectedOptions('cityId');
  if (city) {
    const country = selectedName('countryId');
    const location = [city.value, country].filter(Boolean).join(', ');
    return { city: city.value, country, location, map_location: toWktPoint(city) };
  }
  const [place] = selectedOptions('location');
  // The location's name starts with its zone: "66 Onaiza (Doha)".
  const [zone, ...area] = (place?.value ?? '').split(' ');
  return { zone, location: area.join(' '), map_location: toWktPoint(place) };
}

/** Formats a selected option for the details table. If the user has entered an amount for it, only that is shown. */
function formatOption({ value: name, dependent: amount }: SelectedOption) {
  if (!amount) return name;
  return `${commaSeparatedString(normalizeNumberInput(amount.value))} ${amount.suffix ?? ''}`;
}

function getDetailRows(form: FormModel): DetailTableRow[] {
  const rows = form.fields.flatMap((formField): DetailTableRow[] => {
    // The form's field "bedroomId" fills the table's row "bedroom".
    const rowName = formField.name.replace(/Id$/, '');
    const label = lookUpByKey(PROPERTIES_KEY_NAME_TO_LABEL, rowName);
    const fieldValue = form.state.values[formField.name];
    const text =
      typeof fieldValue === 'string'
        ? normalizeFieldText(formField, fieldValue)
        : getSelectedOptions(fieldValue).map(formatOption).join(', ');
    return label && text ? [{ label, field: rowName, value: text }] : [];
  });
  const orderedRows = PROPERTIES_PREVIEW_TABLE_ORDER.flatMap((name) => rows.filter(({ field }) => field === name));
  return [...orderedRows, ...rows.filter((row) => !orderedRows.includes(row))];
}
