import { CATEGORIES_IDS as ids } from '@/config/CategoryConstants';
import { type Option, options, toOption } from '../localization';
import { subCategories, topCategories } from './categories';
import { deviceMakes, devices } from './devices';
import { districts } from './districts';
import { districtOptions, genderOptions, jobFormOptions, jobPositionOptions, locationOptions } from './jobFields';
import { vehicleMakes } from './otherVehicles';

/** Options grouped by the ids that they depend on, such as sub-category and make: `{7272: {1: {options: […]}}}`. */
type NestedOptions = { [id: string]: NestedOptions } | { options: Option[] };

const toNestedOptions = (rows: readonly (readonly [number, NestedOptions])[]): NestedOptions =>
  Object.fromEntries(rows);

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

const makesBySubcategory = Object.entries(vehicleMakes).map(([sub, list]) => [Number(sub), list] as const);
const vehicleMakeOptions = toNestedOptions(
  makesBySubcategory.map(([sub, list]) => [sub, { options: list.map(({ make }) => make) }]),
);
const vehicleModelOptions = toNestedOptions(
  makesBySubcategory.map(([sub, list]) => [
    sub,
    toNestedOptions(list.map(({ make, models }) => [Number(make.id), { options: models.map(({ model }) => model) }])),
  ]),
);
const vehicleTrimOptions = toNestedOptions(
  makesBySubcategory.map(([sub, list]) => [
    sub,
    toNestedOptions(
      list.map(({ make, models }) => [
        Number(make.id),
        toNestedOptions(models.map(({ model, trims }) => [Number(model.id), { options: trims }])),
      ]),
    ),
  ]),
);

const mobileSubcategories = subCategories.mobiles.map(([id]) => id);
const deviceMakeOptions = toNestedOptions(
  mobileSubcategories.map((sub) => [
    sub,
    { options: deviceMakes.map((make, index) => toOption([index + 1, make, make])) },
  ]),
);
const deviceModelOptions = toNestedOptions(
  mobileSubcategories.map((sub) => [
    sub,
    toNestedOptions(
      deviceMakes.map((make, index) => [
        index + 1,
        {
          options: devices.flatMap((device, deviceIndex) =>
            device.make === make && device.sub === sub ? [toOption([deviceIndex + 1, device.model, device.model])] : [],
          ),
        },
      ]),
    ),
  ]),
);

/** Option lists that the main site sends when the app starts: for filters and posting forms. */
export function getSiteOptions(thisYear: number) {
  const { nationality, company_type, company_size, company_industry, ...commonOptions } = jobFormOptions;
  return {
    categories: {
      categories: [ids.Jobs, ids.JobSeeker].map((category_id) => ({
        category_id,
        job_role: company_industry,
        job_role_position: jobPositionOptions,
      })),
      options: {
        [ids.Classifieds]: { ad_type: adTypes },
        [ids.MobileDevices]: {
          ad_type: adTypes,
          makes: deviceMakeOptions,
          models: deviceModelOptions,
          device_makes: deviceMakeOptions,
          device_models: deviceModelOptions,
        },
        [ids.Vehicles]: {
          vehicle_makes: vehicleMakeOptions,
          vehicle_models: vehicleModelOptions,
          vehicle_trims: vehicleTrimOptions,
          year_options: getYears(thisYear).map((year) => toOption([Number(year), year, year])),
        },
        [ids.Jobs]: { ...commonOptions, company_type, company_size, company_industry },
        [ids.JobSeeker]: { ...commonOptions, nationality, location: districtOptions },
      },
      zel_locations: locationOptions,
      zones: Object.fromEntries(
        districts.map(({ area, zone }) => [area[0], [toOption([zone, `Zone ${zone}`, `منطقة ${zone}`])]]),
      ),
    },
    filterValues: {
      categories: options(topCategories),
      years: getYears(thisYear).map((year) => ({ id: year, label: year })),
      ad_type: adTypes,
      gender: genderOptions,
      jobseeker_gender: genderOptions.slice(0, 2),
      jobseeker_location: districtOptions,
      employment_type: jobFormOptions.employment_type,
      job_level: jobFormOptions.job_level,
      years_of_experience: jobFormOptions.years_of_experience,
      salary_range: jobFormOptions.salary_range,
    },
  };
}
