import type { FieldRules, FormFieldSpec, FormState } from '@/components/formPages/formSpec';
import { CV_OPTIONAL_ARRAY, IFieldTypes } from '@/config/AdFormConstants';
import { notBlank } from './checks';
import { choice, LONG, mail, place, trim, typed } from './fields';

const title = typed(
  'title',
  'jobTitle',
  {
    required: 'jobTitleError',
    maxLength: { value: 40, message: 'titleMessage' },
    validate: notBlank('invalidFormat'),
  },
  { returnKeyType: 'done' },
  { setValueAs: trim, characterCountHelper: 'max' },
);

const body = (label: string, required: string, least: number) =>
  typed(
    'body',
    label,
    { required, minLength: { value: least, message: 'incMaxMessage' }, validate: notBlank('invalidFormat') },
    LONG,
    { characterCountHelper: 'min', adKey: 'content' },
  );

const several = { multiSelect: true };

export const jobFields: readonly FormFieldSpec[] = [
  title,
  body('jobDescription', 'jobDescError', 150),
  choice('job_role_position', 'jobPosition', 'job_role_position', 'missingJobPosition', { under: ['type'] }),
  choice('employment_type', 'employmentType', 'employment_type', 'missingEmploymentType'),
  choice('job_level', 'jobLevel', 'job_level', 'missingJobLevel'),
  choice('gender', 'gender', 'gender', 'missingGender', { adKey: 'gender' }),
  choice('languages', 'languages', 'language', 'missingLanguage', several),
  choice('year_of_experience', 'yearsOfExperience', 'years_of_experience', 'missingExperience'),
  choice('salary_range', 'SalaryRange', 'salary_range', 'missingSalaryRange'),
  choice('applicant_location', 'applicantLocation', 'applicant_location', 'missingApplicantLocation'),
  typed('desired_skills', 'desiredSkills', { required: 'skillsError', validate: notBlank('skillsError') }, LONG, {
    setValueAs: trim,
  }),
];

export const employerFields: readonly FormFieldSpec[] = [
  choice('company_type', 'employerType', 'company_type', 'missingEmployerType'),
  typed(
    'company_name',
    'employerName',
    { required: 'employerTitleError', validate: notBlank('employerTitleError') },
    {},
    { setValueAs: trim },
  ),
  typed('company_url', 'employerUrl', {}, { autoCapitalize: 'none', inputMode: 'url' }, { setValueAs: trim }),
  choice('company_size', 'employerSize', 'company_size'),
  choice('company_industry', 'employerIndustry', 'company_industry'),
  place('employer_location_tid', 'employerLocation', 'locations'),
];

export const applyFields: readonly FormFieldSpec[] = [
  typed('application_url', 'applicationUrl', {}, { autoCapitalize: 'none', inputMode: 'url' }, { setValueAs: trim }),
  mail('email', 'emailAddress', false),
];

export const seekerFields: readonly FormFieldSpec[] = [
  title,
  body('profile', 'profileDescError', 200),
  choice('job_position', 'position', 'job_role_position', 'missingJobPosition', { under: ['type'] }),
  choice('location', 'jobSeekerLocation', 'seeker_location', 'missingLocation'),
  choice('employment_type', 'employmentType', 'employment_type', 'missingEmploymentType', several),
  choice('job_level', 'jobLevel', 'job_level', 'missingJobLevel'),
  choice('years_of_experience', 'yearsOfExperience', 'years_of_experience', 'missingYearsOfExp'),
];

const needsNoCV = ({ path }: FormState) => CV_OPTIONAL_ARRAY.includes(Number(path[1]));

export const seekerDetails: readonly FormFieldSpec[] = [
  choice('gender', 'gender', 'jobseeker_gender', 'missingGender'),
  choice('nationality', 'nationality', 'nationality', 'missingNationality'),
  choice('language', 'languages', 'language', 'missingLanguage', several),
  {
    type: IFieldTypes.UPLOAD,
    rulesIn: (form): FieldRules => (needsNoCV(form) ? { required: false } : {}),
    props: { name: 'cv', rules: { required: 'missingCV' }, inputField: { paperInputProps: { label: 'uploadCV' } } },
  },
];

/** What an edited job or job seeker calls the value of a field, where it has another name. */
export const KeyMapJobFormData: Readonly<Record<string, string>> = {
  body: 'content',
  languages: 'language',
  job_role_position: 'position',
  year_of_experience: 'years_of_experience',
  applicant_location: 'location',
  company_type: 'employer_type',
  company_size: 'employer_size',
  company_industry: 'employer_industry',
  employer_location_tid: 'employer_location_id',
  job_position: 'position',
  location: 'jobseeker_location',
  gender: 'jobseeker_gender',
  nationality: 'jobseeker_nationality',
};
