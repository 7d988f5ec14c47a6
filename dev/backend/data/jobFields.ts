import { LocalizedText, type Option, type OptionRow, options, toOption } from '../localization';
import { jobRoles } from './categories';
import { districts } from './districts';
import { jobOptionRows } from './jobs';
import { nationalities } from './nationalities';
import type { StoredSiteAd } from './siteAd';

export const genderOptions: readonly Option[] = [
  { id: 'male', name: 'Male', translation: { en: 'Male', ar: 'ذكر' } },
  { id: 'female', name: 'Female', translation: { en: 'Female', ar: 'أنثى' } },
  { id: 'any', name: 'Any', translation: { en: 'Any', ar: 'الجميع' } },
];

export const locationOptions = districts.map(({ area, city, lat, lon }) => ({
  ...toOption([area[0], `${area[1]}, ${city[1]}`, `${area[2]}، ${city[2]}`]),
  lat: String(lat),
  long: String(lon),
}));

export const jobPositionOptions = Object.fromEntries(
  jobRoles.map(([role, , , positions]) => [
    role,
    positions.map(([en, ar], index) => toOption([role * 10 + index + 1, en, ar])),
  ]),
);

const roleOptions = options(jobRoles.map(([id, en, ar]): OptionRow => [id, en, ar]));
const withTextIds = (rows: readonly OptionRow[]) => options(rows).map((row) => ({ ...row, id: String(row.id) }));

/** Option lists of the posting forms for jobs and job seekers. */
export const jobFormOptions = {
  employment_type: options(jobOptionRows.employment_type),
  job_level: options(jobOptionRows.job_level),
  years_of_experience: options(jobOptionRows.years_of_experience),
  salary_range: options(jobOptionRows.salary_range),
  language: options([
    [1, 'Arabic', 'العربية'],
    [2, 'English', 'الإنجليزية'],
    [3, 'Hindi', 'الهندية'],
    [4, 'French', 'الفرنسية'],
    [5, 'Tagalog', 'التاغالوغية'],
  ]),
  applicant_location: options([
    [1, 'In Qatar', 'داخل قطر'],
    [2, 'Anywhere', 'أي مكان'],
  ]),
  company_type: withTextIds([
    [114461, 'Company', 'شركة'],
    [114466, 'Private person', 'فرد'],
    [114471, 'Recruitment agency', 'مكتب توظيف'],
  ]),
  company_size: options([
    [1, '1 to 10', 'من 1 إلى 10'],
    [2, '11 to 50', 'من 11 إلى 50'],
    [3, 'More than 50', 'أكثر من 50'],
  ]),
  company_industry: roleOptions,
  nationality: options(nationalities),
};

export const districtOptions = locationOptions.map(({ lat: _lat, long: _long, ...location }) => location);

/**
 * Returns the names of the selected options under `name` and their ids under `name` + "_id", as the main site sends
 * them.
 */
function toChoiceFields(name: string, choices: readonly Option[], ...ids: unknown[]) {
  const wantedIds = ids.map((id) => String(id).toLowerCase());
  const selected = choices.filter(({ id }) => wantedIds.includes(String(id)));
  const joinNames = (language: 'en' | 'ar') =>
    selected.map(({ translation }) => translation[language]).join(language === 'ar' ? '، ' : ', ');
  const selectedIds = selected.map(({ id }) => id);
  return {
    [name]: new LocalizedText(joinNames('en'), joinNames('ar')),
    [`${name}_id`]: selectedIds.length > 1 ? selectedIds : selectedIds[0],
  };
}

/** The values that were posted with the ad, or the defaults for a demo ad. */
const getFormValues = ({ hidden: { form } }: StoredSiteAd, fields: readonly string[], ...defaults: unknown[]) =>
  form ? fields.flatMap((field) => form[field] ?? []) : defaults;

export const getCommonJobFields = (ad: StoredSiteAd, { subcategory_id, hidden: { choices } } = ad) => ({
  ...toChoiceFields(
    'position',
    jobPositionOptions[subcategory_id] ?? [],
    ...getFormValues(ad, ['job_role_position', 'job_position'], choices.job_role_position),
  ),
  ...toChoiceFields(
    'employment_type',
    jobFormOptions.employment_type,
    ...getFormValues(ad, ['employment_type'], choices.emp_type),
  ),
  ...toChoiceFields('job_level', jobFormOptions.job_level, ...getFormValues(ad, ['job_level'], choices.level)),
  ...toChoiceFields(
    'years_of_experience',
    jobFormOptions.years_of_experience,
    ...getFormValues(ad, ['year_of_experience', 'years_of_experience'], choices.years),
  ),
  ...toChoiceFields('language', jobFormOptions.language, ...getFormValues(ad, ['languages', 'language'], 1, 2)),
});

export const getJobFields = (ad: StoredSiteAd) => ({
  ...getCommonJobFields(ad),
  ...toChoiceFields('role', roleOptions, ad.subcategory_id),
  ...toChoiceFields(
    'salary_range',
    jobFormOptions.salary_range,
    ...getFormValues(ad, ['salary_range'], ad.hidden.choices.salary_range),
  ),
  ...toChoiceFields('gender', genderOptions, ...getFormValues(ad, ['gender'], ad.hidden.choices.gender)),
  ...toChoiceFields('location', jobFormOptions.applicant_location, ...getFormValues(ad, ['applicant_location'], 1)),
  ...toChoiceFields(
    'employer_type',
    jobFormOptions.company_type,
    ...getFormValues(ad, ['company_type'], ad.hidden.choices.employer_type),
  ),
  ...toChoiceFields(
    'employer_size',
    jobFormOptions.company_size,
    ...getFormValues(ad, ['company_size'], ad.hidden.choices.employer_size),
  ),
  ...toChoiceFields(
    'employer_industry',
    jobFormOptions.company_industry,
    ...getFormValues(ad, ['company_industry'], ad.hidden.choices.industry),
  ),
  ...toChoiceFields(
    'employer_location',
    locationOptions,
    ...getFormValues(ad, ['employer_location_tid'], ad.hidden.place.area[0]),
  ),
});

export const getJobSeekerFields = (ad: StoredSiteAd) => ({
  ...getCommonJobFields(ad),
  ...toChoiceFields('job_category', roleOptions, ad.subcategory_id),
  ...toChoiceFields(
    'jobseeker_gender',
    genderOptions,
    ...getFormValues(ad, ['jobseeker_gender', 'gender'], ad.hidden.choices.gender),
  ),
  ...toChoiceFields(
    'jobseeker_nationality',
    jobFormOptions.nationality,
    ...getFormValues(ad, ['jobseeker_nationality', 'nationality'], ad.hidden.choices.nationality),
  ),
  ...toChoiceFields('jobseeker_location', districtOptions, ...getFormValues(ad, ['location'], ad.hidden.place.area[0])),
});
