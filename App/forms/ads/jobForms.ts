import { CV_OPTIONAL_ARRAY } from '@/config/AdFormConstants';
import { type FieldRules, type FormFieldSpec, type FormState, type FormValue, pickedId } from '@/forms/formSpec';
import { notBlank } from './checks';
import { choice, LONG, mail, place, sentPlace, trim, typed, upload } from './fields';

type Fields = readonly FormFieldSpec[];

const titleField = typed(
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

const bodyField = (label: string, required: string, minLength: number) =>
  typed(
    'body',
    label,
    { required, minLength: { value: minLength, message: 'incMaxMessage' }, validate: notBlank('invalidFormat') },
    LONG,
    { characterCountHelper: 'min', setValueAs: trim },
  );

const multiSelect = { multiSelect: true };

export const capitalised = (text = '') => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

const genderField = (dataKey: string) =>
  choice('gender', 'gender', dataKey, 'missingGender', {
    sends: (value: FormValue) => ({ gender: capitalised(String(pickedId(value))) }),
  });

export const jobFields = [
  titleField,
  bodyField('jobDescription', 'jobDescError', 150),
  choice('job_role_position', 'jobPosition', 'job_role_position', 'missingJobPosition', { under: ['type'] }),
  choice('employment_type', 'employmentType', 'employment_type', 'missingEmploymentType'),
  choice('job_level', 'jobLevel', 'job_level', 'missingJobLevel'),
  genderField('gender'),
  choice('languages', 'languages', 'language', 'missingLanguage', multiSelect),
  choice('year_of_experience', 'yearsOfExperience', 'years_of_experience', 'missingExperience'),
  choice('salary_range', 'SalaryRange', 'salary_range', 'missingSalaryRange'),
  choice('applicant_location', 'applicantLocation', 'applicant_location', 'missingApplicantLocation'),
  typed('desired_skills', 'desiredSkills', { required: 'skillsError', validate: notBlank('skillsError') }, LONG, {
    setValueAs: trim,
  }),
] satisfies Fields;

export const employerFields = [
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
  place('employer_location_tid', 'employerLocation', 'locations', '', {
    sends: sentPlace('employer_location_tid', 'employer_location'),
  }),
] satisfies Fields;

export const applyFields = [
  typed('application_url', 'applicationUrl', {}, { autoCapitalize: 'none', inputMode: 'url' }, { setValueAs: trim }),
  {
    ...mail('email', 'emailAddress', false),
    sends: (value: FormValue) => ({ email_address: trim(String(value)) }),
  },
] satisfies Fields;

export const seekerFields = [
  titleField,
  bodyField('profile', 'profileDescError', 200),
  choice('job_position', 'position', 'job_role_position', 'missingJobPosition', { under: ['type'] }),
  choice('location', 'jobSeekerLocation', 'seeker_location', 'missingLocation', {
    sends: sentPlace('location', 'map_location_name'),
  }),
  choice('employment_type', 'employmentType', 'employment_type', 'missingEmploymentType', multiSelect),
  choice('job_level', 'jobLevel', 'job_level', 'missingJobLevel'),
  choice('years_of_experience', 'yearsOfExperience', 'years_of_experience', 'missingYearsOfExp'),
] satisfies Fields;

const isCVOptional = ({ path }: FormState) => CV_OPTIONAL_ARRAY.includes(Number(path[1]));

export const seekerDetails = [
  genderField('jobseeker_gender'),
  choice('nationality', 'nationality', 'nationality', 'missingNationality'),
  choice('language', 'languages', 'language', 'missingLanguage', multiSelect),
  upload('cv', 'uploadCV', 'missingCV', {
    rulesIn: (form): FieldRules => (isCVOptional(form) ? { required: false } : {}),
  }),
] satisfies Fields;
