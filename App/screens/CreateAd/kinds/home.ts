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

/** The choices of yes and no have the ids 1 and 0. */
const included = (is?: boolean | null) => chosen(typeof is === 'boolean' ? { id: Number(is) } : undefined);

/** A place of the country is chosen by its zone, one abroad by its city. */
function placeIn(home: EditedHome) {
  const { area, city, zone, coordinates } = placeOf(home);
  if (!area || !zone) return { location: undefined, cityId: chosen({ ...city, coordinates }) };
  const id = JSON.stringify({ areaId: area.id, cityId: city?.id, zoneId: zone.id });
  return {
    location: chosen({ id, name: `${zone.name} ${area.name} (${city?.name ?? ''})`, coordinates }),
    cityId: undefined,
  };
}

/** What a property holds for each field. */
export function valuesOf(home: EditedHome): Held<HomeField> {
  const choice = (option?: Named, amount?: Named['id'] | string) => chosen({ ...option, amount });
  const phone = (text = '') => removeSpaces(text) || undefined;
  return {
    title: home.title,
    description: removeHtmlTags(home.description),
    price: home.price,
    priceFrequencyId: choice(home.priceFrequency),
    ...placeIn(home),
    countryId: choice(home.country),
    zones: undefined,
    street: home.street,
    building: home.building,
    approximateLocation: home.approximateLocation,
    // The form asks whether it is still being built.
    readyToMove: home.readyToMove === false,
    realEstateTypeId: choice(home.realEstateType),
    furnishingId: choice(home.furnishing),
    bedroomId: choice(home.bedroom),
    bathroomId: choice(home.bathroom),
    features: chosen(...(home.features ?? [])),
    kitchenId: choice(home.kitchen),
    parkingId: choice(home.parking),
    acTypeId: choice(home.acType),
    hasKahramaa: included(home.hasKahramaa),
    hasInternet: included(home.hasInternet),
    genderId: choice(home.gender),
    fittingsId: choice(home.fittings),
    freeMonthId: choice(home.freeMonth),
    squareMeters: home.squareMeters,
    referenceNumber: home.referenceNumber,
    rentalPeriodId: choice(home.rentalPeriod),
    depositId: choice(home.deposit),
    commissionId: choice(home.commission, home.commissionValue),
    downpaymentId: choice(home.downPayment, home.downpaymentValue),
    // Whose profile buyers are given is known to the form's agents.
    userId: undefined,
    userName: undefined,
    contactMobile: phone(home.contactMobile),
    contactWhatsapp: phone(home.contactWhatsapp),
    contactEmail: phone(home.contactEmail),
    images: imagesOf(home),
  };
}

/** The features that the property has now: a form that does not ask for them leaves them as they are. */
function featuresIn(form: Form, home?: EditedHome): readonly PickedOption[] {
  if (form.fields.some(({ name }) => name === 'features')) return entriesOf(form.state.values.features);
  return (home?.features ?? []).map(({ id = '', name }) => ({ id, value: name }));
}

/** The property as its back end takes it: whole, or the changes of what it held. */
function payloadOf(form: Form, { kind, user }: About, home?: EditedHome, held: HeldValues = {}) {
  // What the property had, and the user has emptied, is sent as empty.
  const { features, userId, ...sent } = filledIn(sentBy(form, besideFields), (name) => held[name] !== undefined);
  const isForOthers = form.state.userType === PROPERTIES_USER_TYPE.SUPER_USER;
  const [before, now] = [idsOf(home?.features), idsOf(featuresIn(form, home))];
  return {
    ...sent,
    categoryId: kind.subCategoryId[0],
    propertyTypeId: kind.subCategoryId.at(-1),
    // Whoever changes an ad, it stays its seller's.
    userId: isForOthers ? userId : (home?.user?.id ?? user?.zelnext_user_id),
    images: imagesIn(form),
    ...(home
      ? {
          nid: kind.editAdId,
          purposeId: home.purpose?.id,
          ...listed('addFeatures', missingFrom(before, now)),
          ...listed('removeFeatures', missingFrom(now, before)),
          ...removedImages(form, home),
        }
      : listed('features', now)),
  };
}

export function homeConverter(about: About, home?: EditedHome): AdConverter {
  const values = home && valuesOf(home);
  return {
    values,
    payloadOf: (form) => payloadOf(form, about, home, values),
    previewOf: (form) => previewOf(form, about, home),
  };
}

const NOT_BY_TIME = '8555';
const ON_REQUEST = '4';

function previewOf(form: Form, about: About, home?: EditedHome) {
  const { typed, first, picked } = answersIn<HomeField>(form);
  const { user } = about;
  const [frequency] = picked('priceFrequencyId');
  const [place] = [...picked('location'), ...picked('cityId')];
  const name = place?.value ?? '';
  // "66 Onaiza (Doha)" begins with its zone.
  const [zone, ...area] = name.split(' ');
  const country = first('countryId');
  return {
    ...pageOf(about, priceMeasure(String(frequency?.id) === NOT_BY_TIME ? '' : frequency?.value)),
    zelNextCategory: 'properties',
    isZelNext: true,
    adId: home?.adId ?? 0,
    title: typed('title'),
    price: typed('price'),
    price_visibility: String(frequency?.id) === ON_REQUEST ? t('common:priceOnReq') : undefined,
    body: typed('description'),
    details: detailsIn(form),
    featureArray: featuresIn(form, home),
    ...(picked('cityId').length
      ? { city: name, country, location: [name, country].filter(Boolean).join(', ') }
      : { zone, location: area.join(' ') }),
    street: typed('street'),
    building: typed('building'),
    map_location: pointOf(place),
    user: { name: user?.name, mobile: user?.phone },
    images: shownImages(form),
  } as const;
}

const amountOf = ({ value, dependent }: PickedOption) =>
  dependent ? `${commaSeparatedString(parseNumber(dependent.value))} ${dependent.suffix ?? ''}` : value;

/** The rows of the details, in the order of the page. */
function detailsIn(form: Form): DetailTableRow[] {
  const rows = form.fields.flatMap((spec): DetailTableRow[] => {
    const { name } = spec;
    // "bedroomId" holds the choice of the row "bedroom".
    const field = name.replace(/Id$/, '');
    const label = lookUp(PROPERTIES_KEY_NAME_TO_LABEL, field);
    const held = form.state.values[name];
    const value = typeof held === 'string' ? plainText(spec, held) : entriesOf(held).map(amountOf).join(', ');
    return label && value ? [{ label, field, value }] : [];
  });
  const named = PROPERTIES_PREVIEW_TABLE_ORDER.flatMap((name) => rows.filter(({ field }) => field === name));
  return [...named, ...rows.filter((row) => !named.includes(row))];
}
