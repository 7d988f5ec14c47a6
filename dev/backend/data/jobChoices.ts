import { type Option, type OptionRow, option, options, Words } from '../words';
import { jobRoles } from './categories';
import type { Item } from './item';
import { jobOptions } from './jobs';
import { nationalities } from './nationalities';
import { places } from './places';

export const genders: readonly Option[] = [
  { id: 'male', name: 'Male', translation: { en: 'Male', ar: 'ذكر' } },
  { id: 'female', name: 'Female', translation: { en: 'Female', ar: 'أنثى' } },
  { id: 'any', name: 'Any', translation: { en: 'Any', ar: 'الجميع' } },
];

export const siteLocations = places.map(({ area, city, lat, lon }) => ({
  ...option([area[0], `${area[1]}, ${city[1]}`, `${area[2]}، ${city[2]}`]),
  lat: String(lat),
  long: String(lon),
}));

export const jobPositions = Object.fromEntries(
  jobRoles.map(([role, , , positions]) => [
    role,
    positions.map(([en, ar], index) => option([role * 10 + index + 1, en, ar])),
  ]),
);

const roles = options(jobRoles.map(([id, en, ar]): OptionRow => [id, en, ar]));
const withTextIds = (rows: readonly OptionRow[]) => options(rows).map((row) => ({ ...row, id: String(row.id) }));

/** What the forms of both job categories choose from. Back ends number their options, or name them by texts. */
export const jobChoices = {
  employment_type: options(jobOptions.employment_type),
  job_level: options(jobOptions.job_level),
  years_of_experience: options(jobOptions.years_of_experience),
  salary_range: options(jobOptions.salary_range),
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
  company_industry: roles,
  nationality: options(nationalities),
};

/** The districts, where no map is asked for. */
export const areas = siteLocations.map(({ lat: _lat, long: _long, ...place }) => place);

/** A choice as an opened ad tells it: in words under a name, and by its ids under the same name with "_id". */
function chosen(name: string, from: readonly Option[], ...ids: unknown[]) {
  const wanted = ids.map((id) => String(id).toLowerCase());
  const picked = from.filter(({ id }) => wanted.includes(String(id)));
  const say = (language: 'en' | 'ar') =>
    picked.map(({ translation }) => translation[language]).join(language === 'ar' ? '، ' : ', ');
  const known = picked.map(({ id }) => id);
  return { [name]: new Words(say('en'), say('ar')), [`${name}_id`]: known.length > 1 ? known : known[0] };
}

/** What the ad's form sent, or else what such an ad usually says. */
const given = ({ hidden: { form } }: Item, fields: readonly string[], ...usual: unknown[]) =>
  form ? fields.flatMap((field) => form[field] ?? []) : usual;

export const chosenInBoth = (item: Item, { subcategory_id, hidden: { choices } } = item) => ({
  ...chosen(
    'position',
    jobPositions[subcategory_id] ?? [],
    ...given(item, ['job_role_position', 'job_position'], choices.job_role_position),
  ),
  ...chosen('employment_type', jobChoices.employment_type, ...given(item, ['employment_type'], choices.emp_type)),
  ...chosen('job_level', jobChoices.job_level, ...given(item, ['job_level'], choices.level)),
  ...chosen(
    'years_of_experience',
    jobChoices.years_of_experience,
    ...given(item, ['year_of_experience', 'years_of_experience'], choices.years),
  ),
  ...chosen('language', jobChoices.language, ...given(item, ['languages', 'language'], 1, 2)),
});

/** What the seller of a job, or of work, has picked. Always the same for the same ad. */
export const jobChoicesOf = (item: Item) => ({
  ...chosenInBoth(item),
  ...chosen('role', roles, item.subcategory_id),
  ...chosen(
    'salary_range',
    jobChoices.salary_range,
    ...given(item, ['salary_range'], item.hidden.choices.salary_range),
  ),
  ...chosen('gender', genders, ...given(item, ['gender'], item.hidden.choices.gender)),
  ...chosen('location', jobChoices.applicant_location, ...given(item, ['applicant_location'], 1)),
  ...chosen(
    'employer_type',
    jobChoices.company_type,
    ...given(item, ['company_type'], item.hidden.choices.employer_type),
  ),
  ...chosen(
    'employer_size',
    jobChoices.company_size,
    ...given(item, ['company_size'], item.hidden.choices.employer_size),
  ),
  ...chosen(
    'employer_industry',
    jobChoices.company_industry,
    ...given(item, ['company_industry'], item.hidden.choices.industry),
  ),
  ...chosen('employer_location', siteLocations, ...given(item, ['employer_location_tid'], item.hidden.place.area[0])),
});

export const seekerChoicesOf = (item: Item) => ({
  ...chosenInBoth(item),
  ...chosen('job_category', roles, item.subcategory_id),
  ...chosen('jobseeker_gender', genders, ...given(item, ['jobseeker_gender', 'gender'], item.hidden.choices.gender)),
  ...chosen(
    'jobseeker_nationality',
    jobChoices.nationality,
    ...given(item, ['jobseeker_nationality', 'nationality'], item.hidden.choices.nationality),
  ),
  ...chosen('jobseeker_location', areas, ...given(item, ['location'], item.hidden.place.area[0])),
});
