import { CATEGORIES_IDS as ids } from '@/config/CategoryConstants';
import { options, toOption, toOptionRows } from '../localization';
import { subCategories, topCategories } from './categories';
import { deviceMakes, devices } from './devices';
import { districts } from './districts';
import { districtOptions, genderOptions, jobFormOptions, jobPositionOptions, locationOptions } from './jobFields';
import { type VehicleMake, vehicleMakes } from './otherVehicles';

const adTypes = [
  {
    id: 'advert',
    name: 'advert',
    translation: { en: 'Offered', ar: 'معروض' },
    alt_name: 'I offer',
    alt_translation: { en: 'I offer', ar: 'أعرض' },
  },
  {
    id: 'wanted',
    name: 'wanted',
    translation: { en: 'Wanted', ar: 'مطلوب' },
    alt_name: 'I look for',
    alt_translation: { en: 'I look for', ar: 'أبحث عن' },
  },
];

const getYears = (thisYear: number) => Array.from({ length: 40 }, (_, index) => String(thisYear - index));

// The main site groups options by the ids that they depend on: `{7272: {1: {options: […]}}}` for sub-category and make.

/** Calls the function for the makes of each sub-category that has some, and returns the results by sub-category id. */
const groupBySubcategory = <Options>(toOptions: (makes: readonly VehicleMake[]) => Options) =>
  Object.fromEntries(Object.entries(vehicleMakes).map(([sub, makes]) => [sub, toOptions(makes)]));

const toModelOptions = ({ models }: VehicleMake) => ({ options: models.map(({ model }) => model) });
const toTrimOptions = ({ models }: VehicleMake) =>
  Object.fromEntries(models.map(({ model, trims }) => [model.id, { options: trims }]));

const vehicleOptions = {
  vehicle_makes: groupBySubcategory((makes) => ({ options: makes.map(({ make }) => make) })),
  vehicle_models: groupBySubcategory((makes) =>
    Object.fromEntries(makes.map((vehicleMake) => [vehicleMake.make.id, toModelOptions(vehicleMake)])),
  ),
  vehicle_trims: groupBySubcategory((makes) =>
    Object.fromEntries(makes.map((vehicleMake) => [vehicleMake.make.id, toTrimOptions(vehicleMake)])),
  ),
};

/**
 * The ids of makes and models are their positions in `deviceMakes` and `devices`, counted from 1. Unlike other options,
 * models are an object that maps ids to names.
 */
function getDeviceModelNames(sub: number, make: string) {
  const rows = devices.map((device, index) => ({ device, id: index + 1 }));
  const rowsOfMake = rows.filter(({ device }) => device.make === make && device.sub === sub);
  return Object.fromEntries(rowsOfMake.map(({ device, id }) => [id, device.model]));
}

const deviceSubcategoryIds = subCategories.mobiles.map(([sub]) => sub);
/** All makes in each sub-category. */
const deviceMakeOptions = Object.fromEntries(
  deviceSubcategoryIds.map((sub) => [sub, { options: options(toOptionRows(...deviceMakes)) }]),
);
const deviceModelOptions = Object.fromEntries(
  deviceSubcategoryIds.map((sub) => [
    sub,
    Object.fromEntries(
      deviceMakes.map((make, makeIndex) => [makeIndex + 1, { options: getDeviceModelNames(sub, make) }]),
    ),
  ]),
);

/** Option lists that the main site sends when the app starts: for filters and posting forms. */
export function getSiteOptions(thisYear: number) {
  return {
    categories: {
      categories: [ids.Jobs, ids.JobSeeker].map((category_id) => ({
        category_id,
        job_role: jobFormOptions.company_industry,
        job_role_position: jobPositionOptions,
      })),
      // The app merges the lists of all categories.
      options: {
        [ids.Classifieds]: { ad_type: adTypes },
        [ids.MobileDevices]: {
          makes: deviceMakeOptions,
          models: deviceModelOptions,
          device_makes: deviceMakeOptions,
          device_models: deviceModelOptions,
        },
        [ids.Vehicles]: {
          ...vehicleOptions,
          year_options: getYears(thisYear).map((year) => toOption([Number(year), year, year])),
        },
        [ids.Jobs]: jobFormOptions,
        [ids.JobSeeker]: { location: districtOptions },
      },
      zel_locations: locationOptions,
      zones: Object.fromEntries(
        districts.map(({ area, zone }) => [area[0], [toOption([zone, `Zone ${zone}`, `منطقة ${zone}`])]]),
      ),
    },
    filterValues: {
      categories: options(topCategories),
      years: getYears(thisYear).map((year) => ({ id: year, label: year })),
      gender: genderOptions,
      jobseeker_gender: genderOptions.slice(0, 2),
    },
  };
}
