import {
  type Language,
  LocalizedText,
  type Option,
  type OptionRow,
  options,
  toOption,
  toOptionRows,
} from '../localization';
import { jobRoles } from './categories';
import { districts, toLocationText } from './districts';
import { jobOptionRows } from './jobs';
import { nationalities } from './nationalities';
import type { StoredSiteAd } from './siteAd';

export const genderOptions: readonly Option[] = [
  { id: 'male', name: 'Male', translation: { en: 'Male', ar: 'ذكر' } },
  { id: 'female', name: 'Female', translation: { en: 'Female', ar: 'أنثى' } },
  { id: 'any', name: 'Any', translation: { en: 'Any', ar: 'الجميع' } },
];

export const districtOptions = districts.map((district) => {
  const { en, ar } = toLocationText(district);
  return toOption([district.area[0], en, ar]);
});
export const locationOptions = districts.map(({ lat, lon }, index) => ({
  ...districtOptions[index]!,
  lat: String(lat),
  long: String(lon),
}));

export const jobPositionOptions = Object.fromEntries(
  jobRoles.map(([[role], , ...positions]) => [
    role,
    positions.map(([en, ar], index) => toOption([role * 10 + index + 1, en, ar])),
  ]),
);

const roleOptions = options(jobRoles.map(([role]) => role));
const withTextIds = (rows: readonly OptionRow[]) => options(rows).map((row) => ({ ...row, id: String(row.id) }));

/** Option lists of the posting forms for jobs and job seekers. */
export const jobFormOptions = {
  employment_type: options(jobOptionRows.employment_type),
  job_level: options(jobOptionRows.job_level),
  years_of_experience: options(jobOptionRows.years_of_experience),
  salary_range: options(jobOptionRows.salary_range),
  language: options(
    toOptionRows(
      ['Arabic', 'العربية'],
      ['English', 'الإنجليزية'],
      ['Hindi', 'الهندية'],
      ['French', 'الفرنسية'],
      ['Tagalog', 'التاغالوغية'],
    ),
  ),
  applicant_location: options(toOptionRows(['In Qatar', 'داخل قطر'], ['Anywhere', 'أي مكان'])),
  company_type: withTextIds([
    [114461, 'Company', 'شركة'],
    [114466, 'Private person', 'فرد'],
    [114471, 'Recruitment agency', 'مكتب توظيف'],
  ]),
  company_size: options(
    toOptionRows(['1 to 10', 'من 1 إلى 10'], ['11 to 50', 'من 11 إلى 50'], ['More than 50', 'أكثر من 50']),
  ),
  company_industry: roleOptions,
  nationality: options(nationalities),
};

/**
 * A field with its selected options. Ads that were posted through the app have their ids in `formFields`. Demo ads and
 * fields without `formFields` have the default.
 */
type OptionField = readonly [name: string, options: readonly Option[], defaultIds: unknown, ...formFields: string[]];

/** Returns the names of the selected options, and their ids under the field's name + "_id", as the main site does. */
const getSelectedOptions = ({ internal: { form } }: StoredSiteAd, fields: readonly OptionField[]) =>
  Object.fromEntries(
    fields.flatMap(([name, options, defaultIds, ...formFields]) => {
      const ids =
        form && formFields.length > 0 ? formFields.flatMap((field) => form[field] ?? []) : [defaultIds].flat();
      const wantedIds = ids.map((id) => String(id).toLowerCase());
      const selected = options.filter(({ id }) => wantedIds.includes(String(id)));
      const joinNames = (language: Language, separator: string) =>
        selected.map(({ translation }) => translation[language]).join(separator);
      return [
        [name, new LocalizedText(joinNames('en', ', '), joinNames('ar', '، '))],
        [`${name}_id`, selected.length > 1 ? selected.map(({ id }) => id) : selected[0]?.id],
      ];
    }),
  );

const { employment_type, job_level, years_of_experience, salary_range, language } = jobFormOptions;

export const getCommonJobFields = (ad: StoredSiteAd, { subcategory_id, internal: { choices } } = ad) =>
  getSelectedOptions(ad, [
    [
      'position',
      jobPositionOptions[subcategory_id] ?? [],
      choices.job_role_position,
      'job_role_position',
      'job_position',
    ],
    ['employment_type', employment_type, choices.emp_type, 'employment_type'],
    ['job_level', job_level, choices.level, 'job_level'],
    ['years_of_experience', years_of_experience, choices.years, 'year_of_experience', 'years_of_experience'],
    ['language', language, [1, 2], 'languages', 'language'],
  ]);

export const getJobFields = (ad: StoredSiteAd, { choices, district } = ad.internal) => ({
  ...getCommonJobFields(ad),
  ...getSelectedOptions(ad, [
    ['role', roleOptions, ad.subcategory_id],
    ['salary_range', salary_range, choices.salary_range, 'salary_range'],
    ['gender', genderOptions, choices.gender, 'gender'],
    ['location', jobFormOptions.applicant_location, 1, 'applicant_location'],
    ['employer_type', jobFormOptions.company_type, choices.employer_type, 'company_type'],
    ['employer_size', jobFormOptions.company_size, choices.employer_size, 'company_size'],
    ['employer_industry', roleOptions, choices.industry, 'company_industry'],
    ['employer_location', districtOptions, district.area[0], 'employer_location_tid'],
  ]),
});

export const getJobSeekerFields = (ad: StoredSiteAd, { choices, district } = ad.internal) => ({
  ...getCommonJobFields(ad),
  ...getSelectedOptions(ad, [
    ['job_category', roleOptions, ad.subcategory_id],
    ['jobseeker_gender', genderOptions, choices.gender, 'jobseeker_gender', 'gender'],
    ['jobseeker_nationality', jobFormOptions.nationality, choices.nationality, 'jobseeker_nationality', 'nationality'],
    ['jobseeker_location', districtOptions, district.area[0], 'location'],
  ]),
});
