import { CATEGORIES_IDS as ids } from '@/config/CategoryConstants';
import { type Option, option, options } from '../words';
import { subCategories, topCategories } from './categories';
import { deviceMakes, devices } from './devices';
import { areas, genders, jobChoices, jobPositions, siteLocations } from './jobChoices';
import { vehicleMakes } from './otherVehicles';
import { places } from './places';

/** A list of choices under the ids that it depends on: `{7272: {1: {options: […]}}}`. */
type Nested = { [id: string]: Nested } | { options: Option[] };

const byId = (rows: readonly (readonly [number, Nested])[]): Nested => Object.fromEntries(rows);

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

const years = (thisYear: number) => Array.from({ length: 40 }, (_, index) => String(thisYear - index));

const wheels = Object.entries(vehicleMakes).map(([sub, list]) => [Number(sub), list] as const);
const makesOf = byId(wheels.map(([sub, list]) => [sub, { options: list.map(({ make }) => make) }]));
const modelsOf = byId(
  wheels.map(([sub, list]) => [
    sub,
    byId(list.map(({ make, models }) => [Number(make.id), { options: models.map(({ model }) => model) }])),
  ]),
);
const trimsOf = byId(
  wheels.map(([sub, list]) => [
    sub,
    byId(
      list.map(({ make, models }) => [
        Number(make.id),
        byId(models.map(({ model, trims }) => [Number(model.id), { options: trims }])),
      ]),
    ),
  ]),
);

const mobileSubs = subCategories.mobiles.map(([id]) => id);
const deviceMakesOf = byId(
  mobileSubs.map((sub) => [sub, { options: deviceMakes.map((make, index) => option([index + 1, make, make])) }]),
);
const deviceModelsOf = byId(
  mobileSubs.map((sub) => [
    sub,
    byId(
      deviceMakes.map((make, index) => [
        index + 1,
        {
          options: devices.flatMap((device, at) =>
            device.make === make && device.sub === sub ? [option([at + 1, device.model, device.model])] : [],
          ),
        },
      ]),
    ),
  ]),
);

/** The choices that the main site sends at start-up, for its filters and for the posting forms. */
export function siteOptions(thisYear: number) {
  const { nationality, company_type, company_size, company_industry, ...common } = jobChoices;
  return {
    categories: {
      categories: [ids.Jobs, ids.JobSeeker].map((category_id) => ({
        category_id,
        job_role: company_industry,
        job_role_position: jobPositions,
      })),
      options: {
        [ids.Classifieds]: { ad_type: adTypes },
        [ids.MobileDevices]: {
          ad_type: adTypes,
          makes: deviceMakesOf,
          models: deviceModelsOf,
          device_makes: deviceMakesOf,
          device_models: deviceModelsOf,
        },
        [ids.Vehicles]: {
          vehicle_makes: makesOf,
          vehicle_models: modelsOf,
          vehicle_trims: trimsOf,
          year_options: years(thisYear).map((year) => option([Number(year), year, year])),
        },
        [ids.Jobs]: { ...common, company_type, company_size, company_industry },
        [ids.JobSeeker]: { ...common, nationality, location: areas },
      },
      zel_locations: siteLocations,
      zones: Object.fromEntries(
        places.map(({ area, zone }) => [area[0], [option([zone, `Zone ${zone}`, `منطقة ${zone}`])]]),
      ),
    },
    filterValues: {
      categories: options(topCategories),
      years: years(thisYear).map((year) => ({ id: year, label: year })),
      ad_type: adTypes,
      gender: genders,
      jobseeker_gender: genders.slice(0, 2),
      jobseeker_location: areas,
      employment_type: jobChoices.employment_type,
      job_level: jobChoices.job_level,
      years_of_experience: jobChoices.years_of_experience,
      salary_range: jobChoices.salary_range,
    },
  };
}
