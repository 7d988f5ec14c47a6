import { PROPERTIES_KEY_NAME_TO_LABEL, PROPERTIES_USER_TYPE } from '@/config/PropertiesConstants';
import { besideFields, type HomeField } from '@/forms/ads/tables';
import { plainText } from '@/forms/checkField';
import type { Form } from '@/forms/Form';
import { entriesOf, type PickedOption } from '@/forms/formSpec';
import { chosen, type Held, type HeldValues } from '@/forms/heldValues';
import { filledIn, sentBy } from '@/forms/sentValues';
import { t } from '@/i18n/translate';
import { PROPERTIES_PREVIEW_TABLE_ORDER, placeOf } from '@/services/adapters/propertyDetail';
import type { EditedHome } from '@/services/records/posting';
import type { Named } from '@/services/records/properties';
import type { DetailTableRow } from '@/services/records/siteAds';
import { commaSeparatedString, removeHtmlTags, removeSpaces } from '@/services/sharedHelpers';
import { lookUp, parseNumber } from '@/utils/ValueHelpers';
import {
  type About,
  type AdConverter,
  answersIn,
  idsOf,
  imagesIn,
  imagesOf,
  listed,
  missingFrom,
  pageOf,
  pointOf,
  priceMeasure,
  removedImages,
  shownImages,
} from './converter';

const toYesNoOption = (value?: boolean | null) =>
  chosen(typeof value === 'boolean' ? { id: Number(value) } : undefined);

/** A location in Qatar is selected by its zone, one abroad by its city. */
function getInitialLocation(property: EditedHome) {
  const { area, city, zone, coordinates } = placeOf(property);
  if (!area || !zone) return { location: undefined, cityId: chosen({ ...city, coordinates }) };
  const id = JSON.stringify({ areaId: area.id, cityId: city?.id, zoneId: zone.id });
  return {
    location: chosen({ id, name: `${zone.name} ${area.name} (${city?.name ?? ''})`, coordinates }),
    cityId: undefined,
  };
}

export function valuesOf(property: EditedHome): Held<HomeField> {
  const toOption = (option?: Named, amount?: Named['id'] | string) => chosen({ ...option, amount });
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
    features: chosen(...(property.features ?? [])),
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
    // `useAgentProfile` fills in these two fields.
    userId: undefined,
    userName: undefined,
    contactMobile: toContactText(property.contactMobile),
    contactWhatsapp: toContactText(property.contactWhatsapp),
    contactEmail: toContactText(property.contactEmail),
    images: imagesOf(property),
  };
}

/** If the form has no field for features, the property keeps those that it has. */
function getFeatures(form: Form, property?: EditedHome): readonly PickedOption[] {
  if (form.fields.some(({ name }) => name === 'features')) return entriesOf(form.state.values.features);
  return (property?.features ?? []).map(({ id = '', name }) => ({ id, value: name }));
}

function payloadOf(form: Form, { kind, user }: About, property?: EditedHome, initialValues: HeldValues = {}) {
  // If the user has emptied a field that had a value, null is sent to clear it.
  const { features, userId, ...payload } = filledIn(
    sentBy(form, besideFields),
    (name) => initialValues[name] !== undefined,
  );
  const isForOthers = form.state.userType === PROPERTIES_USER_TYPE.SUPER_USER;
  const [before, current] = [idsOf(property?.features), idsOf(getFeatures(form, property))];
  return {
    ...payload,
    categoryId: kind.subCategoryId[0],
    propertyTypeId: kind.subCategoryId.at(-1),
    // A property keeps its seller, whoever edits it.
    userId: isForOthers ? userId : (property?.user?.id ?? user?.zelnext_user_id),
    images: imagesIn(form),
    ...(property
      ? {
          nid: kind.editAdId,
          purposeId: property.purpose?.id,
          ...listed('addFeatures', missingFrom(before, current)),
          ...listed('removeFeatures', missingFrom(current, before)),
          ...removedImages(form, property),
        }
      : listed('features', current)),
  };
}

export function homeConverter(context: About, property?: EditedHome): AdConverter {
  const values = property && valuesOf(property);
  return {
    values,
    payloadOf: (form) => payloadOf(form, context, property, values),
    previewOf: (form) => previewOf(form, context, property),
  };
}

const NO_PERIOD_ID = '8555';
const ON_REQUEST_ID = '4';

function previewOf(form: Form, context: About, property?: EditedHome) {
  const { typed, first, picked } = answersIn<HomeField>(form);
  const { user } = context;
  const [frequency] = picked('priceFrequencyId');
  const [location] = [...picked('location'), ...picked('cityId')];
  const name = location?.value ?? '';
  // The name starts with the zone: "66 Onaiza (Doha)".
  const [zone, ...area] = name.split(' ');
  const country = first('countryId');
  return {
    ...pageOf(context, priceMeasure(String(frequency?.id) === NO_PERIOD_ID ? '' : frequency?.value)),
    zelNextCategory: 'properties',
    isZelNext: true,
    adId: property?.adId ?? 0,
    title: typed('title'),
    price: typed('price'),
    price_visibility: String(frequency?.id) === ON_REQUEST_ID ? t('common:priceOnReq') : undefined,
    body: typed('description'),
    details: getDetailRows(form),
    featureArray: getFeatures(form, property),
    ...(picked('cityId').length
      ? { city: name, country, location: [name, country].filter(Boolean).join(', ') }
      : { zone, location: area.join(' ') }),
    street: typed('street'),
    building: typed('building'),
    map_location: pointOf(location),
    user: { name: user?.name, mobile: user?.phone },
    images: shownImages(form),
  } as const;
}

const formatOption = ({ value, dependent }: PickedOption) =>
  dependent ? `${commaSeparatedString(parseNumber(dependent.value))} ${dependent.suffix ?? ''}` : value;

function getDetailRows(form: Form): DetailTableRow[] {
  const rows = form.fields.flatMap((spec): DetailTableRow[] => {
    const { name } = spec;
    // The field "bedroomId" belongs to the row "bedroom".
    const field = name.replace(/Id$/, '');
    const label = lookUp(PROPERTIES_KEY_NAME_TO_LABEL, field);
    const fieldValue = form.state.values[name];
    const value =
      typeof fieldValue === 'string' ? plainText(spec, fieldValue) : entriesOf(fieldValue).map(formatOption).join(', ');
    return label && value ? [{ label, field, value }] : [];
  });
  const orderedRows = PROPERTIES_PREVIEW_TABLE_ORDER.flatMap((name) => rows.filter(({ field }) => field === name));
  return [...orderedRows, ...rows.filter((row) => !orderedRows.includes(row))];
}
