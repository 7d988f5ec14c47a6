import { CATEGORIES_IDS as ids } from '@/config/CategoryConstants';
import { type Option, type OptionRow, option, options } from '../words';
import { makes } from './carModels';
import { jobRoles, subCategories, topCategories } from './categories';
import { deviceMakes, devices } from './devices';
import { jobOptions } from './jobs';
import { nationalities } from './nationalities';
import { places } from './places';

/** A list of choices under the ids that it depends on: `{7272: {1: {options: […]}}}`. */
type Nested = { [id: string]: Nested } | { options: Option[] };

const byId = (rows: readonly (readonly [number, Nested])[]): Nested => Object.fromEntries(rows);

/** Makes of what has two wheels; cars have a back end of their own. */
const bikeMakes: readonly [OptionRow, models: readonly string[]][] = [
  [
    [1, 'Yamaha', 'ياماها'],
    ['R6', 'MT-07', 'NMAX'],
  ],
  [
    [2, 'Honda', 'هوندا'],
    ['CBR 600', 'CRF 250', 'Gold Wing'],
  ],
  [
    [3, 'Harley-Davidson', 'هارلي ديفيدسون'],
    ['Iron 883', 'Fat Boy'],
  ],
  [
    [4, 'Vespa', 'فيسبا'],
    ['Primavera', 'GTS'],
  ],
];
const bikeModels = bikeMakes.map(
  ([make, models]) =>
    [make[0], models.map((name, index): OptionRow => [make[0] * 10 + index + 1, name, name])] as const,
);
const oldCars = makes.slice(0, 6);

const languages: readonly OptionRow[] = [
  [1, 'Arabic', 'العربية'],
  [2, 'English', 'الإنجليزية'],
  [3, 'Hindi', 'الهندية'],
  [4, 'French', 'الفرنسية'],
  [5, 'Tagalog', 'التاغالوغية'],
];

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

export const jobPositions = Object.fromEntries(
  jobRoles.map(([role, , , positions]) => [
    role,
    positions.map(([en, ar], index) => option([role * 10 + index + 1, en, ar])),
  ]),
);

const siteLocations = places.map(({ area, city, lat, lon }) => ({
  ...option([area[0], `${area[1]}, ${city[1]}`, `${area[2]}، ${city[2]}`]),
  lat: String(lat),
  long: String(lon),
}));

const wheels = [103001, 103006] as const;
const makesOf = (sub: number): Option[] =>
  sub === 103001
    ? options(bikeMakes.map(([make]) => make))
    : oldCars.map(({ id, name, arabic }) => option([id, name, arabic]));

const vehicleModels = byId([
  [103001, byId(bikeModels.map(([make, models]) => [make, { options: options(models) }]))],
  [
    103006,
    byId(
      oldCars.map(({ id, models }) => [
        id,
        { options: models.map((model) => option([model.id, model.name, model.name])) },
      ]),
    ),
  ],
]);
const vehicleTrims = byId([
  [
    103006,
    byId(
      oldCars.map(({ id, models }) => [
        id,
        byId(
          models.map((model) => [
            model.id,
            { options: model.trims.map((trim) => option([trim.id, trim.name, trim.name])) },
          ]),
        ),
      ]),
    ),
  ],
]);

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
  const jobChoices = Object.fromEntries(Object.entries(jobOptions).map(([name, rows]) => [name, options(rows)]));
  const seekerLocations = siteLocations.map(({ lat: _lat, long: _long, ...place }) => place);
  const roles = options(jobRoles.map(([id, en, ar]): OptionRow => [id, en, ar]));
  return {
    categories: {
      categories: [ids.Jobs, ids.JobSeeker].map((category_id) => ({
        category_id,
        job_role: roles,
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
          vehicle_makes: byId(wheels.map((sub) => [sub, { options: makesOf(sub) }])),
          vehicle_models: vehicleModels,
          vehicle_trims: vehicleTrims,
          year_options: years(thisYear).map((year) => option([Number(year), year, year])),
        },
        [ids.Jobs]: {
          ...jobChoices,
          language: options(languages),
          applicant_location: options([
            [1, 'In Qatar', 'داخل قطر'],
            [2, 'Anywhere', 'أي مكان'],
          ]),
          company_type: options([
            [114461, 'Company', 'شركة'],
            [114466, 'Private person', 'فرد'],
            [114471, 'Recruitment agency', 'مكتب توظيف'],
          ]),
          company_size: options([
            [1, '1 to 10', 'من 1 إلى 10'],
            [2, '11 to 50', 'من 11 إلى 50'],
            [3, 'More than 50', 'أكثر من 50'],
          ]),
          company_industry: roles,
        },
        [ids.JobSeeker]: {
          ...jobChoices,
          language: options(languages),
          nationality: options(nationalities),
          location: seekerLocations,
        },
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
      gender: options(jobOptions.gender),
      jobseeker_gender: options(jobOptions.gender.slice(0, 2)),
      jobseeker_location: seekerLocations,
      employment_type: jobChoices.employment_type,
      job_level: jobChoices.job_level,
      years_of_experience: jobChoices.years_of_experience,
      salary_range: jobChoices.salary_range,
    },
  };
}
