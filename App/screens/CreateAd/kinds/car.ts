import {
  type KEY_NAME_TO_LABEL,
  MONTHS,
  MUST_SET_ADDITIONAL_FIELD_KEYS,
  MUST_SET_BASIC_FIELD_KEYS,
  MUST_SET_SELLER_FIELD_KEYS,
} from '@/config/VehiclesConstants';
import type { CarField } from '@/forms/ads/tables';
import { warrantyEnd } from '@/forms/ads/vehicleForms';
import type { Form } from '@/forms/Form';
import { entriesOf, filesOf, type NameOf } from '@/forms/formSpec';
import { chosen, type Held } from '@/forms/heldValues';
import { filledIn, sentBy } from '@/forms/sentValues';
import { currentLanguage } from '@/i18n/translate';
import type { VehicleDetail } from '@/services/records/adDetails';
import { removeHtmlTags, removeSpaces } from '@/services/sharedHelpers';
import {
  type About,
  type AdConverter,
  answersIn,
  factsFor,
  idsOf,
  imagesIn,
  imagesOf,
  listed,
  missingFrom,
  pageOf,
  removedImages,
  shownImages,
} from './converter';
import { rowsIn } from './rows';

const filled = (...numbers: (string | undefined)[]) => {
  const given = numbers.flatMap((number = '') => removeSpaces(number) || []);
  return given.length ? given : undefined;
};

const reportsOf = ({ reports = [] }: VehicleDetail) =>
  reports.flatMap(({ image }) => (image ? [{ ...image, id: String(image.imageId ?? '') }] : []));

/** What the page of a car tells of each field. */
export function valuesOf(car: VehicleDetail): Held<CarField> {
  const row = (field: keyof typeof KEY_NAME_TO_LABEL) => car.details?.find((one) => one.field === field);
  const choice = (field: keyof typeof KEY_NAME_TO_LABEL) => {
    const { id, value: name } = row(field) ?? {};
    // A row without a choice has its own name for an id.
    return id === undefined || id === field ? undefined : chosen({ id, name });
  };
  const [year, month] = (car.underWarranty && car.warrantyExpireDate?.split('-')) || [];
  const until = (part?: string, name = part) => (year && month ? chosen({ id: Number(part), name }) : undefined);
  // The form may open before its lists have come.
  const nameOfMonth = MONTHS.find(({ id }) => id === Number(month))?.translation[currentLanguage()];
  return {
    title: car.title,
    description: removeHtmlTags(car.description),
    price: car.price,
    makeId: choice('vehicleMake'),
    modelId: choice('vehicleModel'),
    trimId: choice('vehicleTrim'),
    yearId: choice('year'),
    isBrandNew: car.isBrandNew ?? false,
    // 0 has no row.
    milage: row('milage')?.value ?? 0,
    serviceHistoryId: choice('serviceHistory'),
    doorId: choice('door'),
    seatsId: choice('seat'),
    colorId: choice('color'),
    insideColorId: choice('insideColor'),
    seatTypeId: choice('seatType'),
    fuelTypeId: choice('fuelType'),
    gearTypeId: choice('gearType'),
    wheelDriveId: choice('wheelDrive'),
    cylinderId: choice('cylinder'),
    engineSize: row('engineSize')?.value,
    importedId: choice('imported'),
    carFeatures: chosen(...(car.featureArray ?? []).map(({ id, value: name }) => ({ id, name }))),
    insuranceTypeId: choice('insuranceType'),
    underWarranty: car.underWarranty ?? false,
    warrantyExpireMonth: until(month, nameOfMonth),
    // A warranty that is over has a year that nobody can choose any more.
    warrantyExpireYear: until(year),
    isComputerChecked: car.isComputerChecked ?? false,
    reports: reportsOf(car),
    locationId: chosen({ id: car.location?.locationId, name: car.location?.locationName }),
    // What the car lacks of these stays as the seller's account has it.
    name: car.user?.username || undefined,
    contactMobile: filled(car.contactMobile_1, car.contactMobile_2, car.contactMobile_3),
    contactWhatsapp: filled(car.contactWhatsapp_1, car.contactWhatsapp_2, car.contactWhatsapp_3),
    contactEmail: car.contactEmail || car.user?.email || undefined,
    images: imagesOf(car),
  };
}

type Told = NameOf<CarField> | 'priceFrequency' | (typeof MUST_SET_SELLER_FIELD_KEYS)[number];
const MUST_HEAR: readonly Told[] = [
  ...MUST_SET_BASIC_FIELD_KEYS,
  ...MUST_SET_ADDITIONAL_FIELD_KEYS,
  ...MUST_SET_SELLER_FIELD_KEYS,
];

/** What has come to the lists of a car, and what has gone from them. */
function changesOf(form: Form, car: VehicleDetail) {
  const [before, now] = [idsOf(car.featureArray), idsOf(entriesOf(form.state.values.carFeatures))];
  return {
    ...listed('addCarFeatures', missingFrom(before, now).map(String)),
    ...listed('removeCarFeatures', missingFrom(now, before)),
    ...listed('removeReports', missingFrom(idsOf(filesOf(form.state.values.reports)), idsOf(reportsOf(car)))),
    ...removedImages(form, car),
  };
}

export const carConverter = (about: About, car?: VehicleDetail): AdConverter => ({
  values: car && valuesOf(car),
  payloadOf(form) {
    // Numbers that the car had beyond those that are left are cleared.
    const had = MUST_SET_SELLER_FIELD_KEYS.filter((name) => car?.[name]);
    const cleared = Object.fromEntries(had.map((name) => [name, null]));
    const sent = filledIn({ ...cleared, ...sentBy(form) }, (name) => MUST_HEAR.some((one) => one === name));
    return { ...sent, ...factsFor(about), images: imagesIn(form), ...(car && changesOf(form, car)) };
  },
  previewOf(form) {
    const { typed, first, flag, picked } = answersIn<CarField>(form);
    const { user } = about;
    return {
      ...pageOf(about),
      zelNextCategory: 'vehicles',
      isZelNext: true,
      adId: car?.adId ?? 0,
      title: typed('title'),
      customTitle: [first('makeId'), first('modelId'), first('trimId'), first('yearId')].filter(Boolean).join(' '),
      price: typed('price'),
      description: typed('description'),
      details: rowsIn(form),
      featureArray: picked('carFeatures'),
      location: { locationName: first('locationId') },
      isComputerChecked: flag('isComputerChecked'),
      warrantyExpireDate: warrantyEnd(form.state),
      contactMobile_1: typed('contactMobile'),
      contactWhatsapp_1: typed('contactWhatsapp'),
      user: { name: user?.name, username: user?.name, mobile: user?.phone, picture: user?.picture },
      images: shownImages(form),
    };
  },
});
