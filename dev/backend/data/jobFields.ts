import { type Language, LocalizedText, type Option, options, toOption, toOptionRows } from '../localization';
import { EMPLOYER_TYPE } from './assignToOwner';
import { jobRoles } from './categories';
import { districts, toLocationText } from './districts';
import { getPositionId, jobOptionRows } from './jobs';
import { nationalities } from './nationalities';
import type { StoredSiteAd } from './siteAd';

const createOption = (id: string, en: string, ar: string): Option => ({ id, name: en, translation: { en, ar } });

export const genderOptions: readonly Option[] = [
  createOption('male', 'Male', 'ذكر'),
  createOption('female', 'Female', 'أنثى'),
  createOption('any', 'Any', 'الجميع'),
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
  jobRoles.map(([[roleId], _tasks, positions]) => [
    roleId,
    positions.map(({ en, arabicForMen }, index) => toOption([getPositionId(roleId, index), en, arabicForMen])),
  ]),
);

const roleOptions = options(jobRoles.map(([role]) => role));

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
  company_type: [
    createOption(EMPLOYER_TYPE.COMPANY, 'Company', 'شركة'),
    createOption(EMPLOYER_TYPE.PRIVATE_PERSON, 'Private person', 'فرد'),
    createOption(EMPLOYER_TYPE.RECRUITMENT_AGENCY, 'Recruitment agency', 'مكتب توظيف'),
  ],
  company_size: options(
    toOptionRows(['1 to 10', 'من 1 إلى 10'], ['11 to 50', 'من 11 إلى 50'], ['More than 50', 'أكثر من 50']),
  ),
  company_industry: roleOptions,
  nationality: options(nationalities),
};

/**
 * A field of a job with the options to choose from. If an ad was posted through the app, the ids of the selected ones
 * are in its `formFields`. Demo ads have no form, and some fields aren't in it: they use `defaultIds`.
 */
type OptionField = readonly [name: string, options: readonly Option[], defaultIds: unknown, ...formFields: string[]];

/** Returns the names of the selected options, and their ids under the field's name + "_id", as the main site does. */
const getSelectedOptions = ({ internal: { form } }: StoredSiteAd, fields: readonly OptionField[]) =>
  Object.fromEntries(
    fields.flatMap(([name, options, defaultIds, ...formFields]) => {
      const isInForm = form && formFields.length > 0;
      const selectedIds = isInForm ? formFields.flatMap((field) => form[field] ?? []) : [defaultIds].flat();
      // The app sends the id "male" as "Male".
      const lowerCaseIds = selectedIds.map((id) => String(id).toLowerCase());
      const selected = options.filter(({ id }) => lowerCaseIds.includes(String(id)));
      const joinNames = (language: Language, separator: string) =>
        selected.map(({ translation }) => translation[language]).join(separator);
      return [
        [name, new LocalizedText(joinNames('en', ', '), joinNames('ar', '، '))],
        [`${name}_id`, selected.length > 1 ? selected.map(({ id }) => id) : selected[0]?.id],
      ];
    }),
  );

const { employment_type, job_level, years_of_experience, salary_range, language } = jobFormOptions;
const ARABIC_AND_ENGLISH = [1, 2];
const IN_QATAR = 1;

/** The fields that jobs and job seekers share. The last columns name the field in the form of jobs and job seekers. */
export function getCommonJobFields(ad: StoredSiteAd) {
  const { choices } = ad.internal;
  const positions = jobPositionOptions[ad.subcategory_id] ?? [];
  return getSelectedOptions(ad, [
    ['position', positions, choices.job_role_position, 'job_role_position', 'job_position'],
    ['employment_type', employment_type, choices.emp_type, 'employment_type'],
    ['job_level', job_level, choices.level, 'job_level'],
    ['years_of_experience', years_of_experience, choices.years, 'year_of_experience', 'years_of_experience'],
    ['language', language, ARABIC_AND_ENGLISH, 'languages', 'language'],
  ]);
}

export function getJobFields(ad: StoredSiteAd) {
  const { choices, district } = ad.internal;
  const [districtId] = district.area;
  return {
    ...getCommonJobFields(ad),
    ...getSelectedOptions(ad, [
      ['role', roleOptions, ad.subcategory_id],
      ['salary_range', salary_range, choices.salary_range, 'salary_range'],
      ['gender', genderOptions, choices.gender, 'gender'],
      ['location', jobFormOptions.applicant_location, IN_QATAR, 'applicant_location'],
      ['employer_type', jobFormOptions.company_type, choices.employer_type, 'company_type'],
      ['employer_size', jobFormOptions.company_size, choices.employer_size, 'company_size'],
      ['employer_industry', roleOptions, choices.industry, 'company_industry'],
      ['employer_location', districtOptions, districtId, 'employer_location_tid'],
    ]),
  };
}

export function getJobSeekerFields(ad: StoredSiteAd) {
  const { choices, district } = ad.internal;
  const [districtId] = district.area;
  const nationalityOptions = jobFormOptions.nationality;
  return {
    ...getCommonJobFields(ad),
    ...getSelectedOptions(ad, [
      ['job_category', roleOptions, ad.subcategory_id],
      ['jobseeker_gender', genderOptions, choices.gender, 'jobseeker_gender', 'gender'],
      ['jobseeker_nationality', nationalityOptions, choices.nationality, 'jobseeker_nationality', 'nationality'],
      ['jobseeker_location', districtOptions, districtId, 'location'],
    ]),
  };
}
