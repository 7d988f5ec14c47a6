import { CV_OPTIONAL_ARRAY } from '@/config/AdFormConstants';
import {
  type FieldRules,
  type FieldValue,
  type FormFieldSpec,
  type FormModelState,
  getSelectedId,
} from '@/forms/formSpec';
import {
  createLocationSerializer,
  locationPickerField,
  MULTILINE_INPUT_PROPS,
  mail,
  pickerField,
  textField,
  trim,
  uploadField,
} from './fields';
import { createNotBlankValidator } from './validators';

type Fields = readonly FormFieldSpec[];

const titleField = textField('title', {
  label: 'jobTitle',
  rules: {
    required: 'jobTitleError',
    maxLength: { value: 40, message: 'titleMessage' },
    validate: createNotBlankValidator('invalidFormat'),
  },
  input: { returnKeyType: 'done' },
  setValueAs: trim,
  characterCountHelper: 'max',
});

const bodyField = ({ label, required, minLength }: { label: string; required: string; minLength: number }) =>
  textField('body', {
    label,
    rules: {
      required,
      minLength: { value: minLength, message: 'incMaxMessage' },
      validate: createNotBlankValidator('invalidFormat'),
    },
    input: MULTILINE_INPUT_PROPS,
    characterCountHelper: 'min',
    setValueAs: trim,
  });

const multiSelect = { multiSelect: true };

export const capitalizeWord = (text = '') => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

const genderField = (dataKey: string) =>
  pickerField('gender', {
    label: 'gender',
    dataKey,
    required: 'missingGender',
    toPayload: (value: FieldValue) => ({ gender: capitalizeWord(String(getSelectedId(value))) }),
  });

export const jobFields = [
  titleField,
  bodyField({ label: 'jobDescription', required: 'jobDescError', minLength: 150 }),
  pickerField('job_role_position', {
    label: 'jobPosition',
    dataKey: 'job_role_position',
    required: 'missingJobPosition',
    parentFields: ['type'],
  }),
  pickerField('employment_type', {
    label: 'employmentType',
    dataKey: 'employment_type',
    required: 'missingEmploymentType',
  }),
  pickerField('job_level', { label: 'jobLevel', dataKey: 'job_level', required: 'missingJobLevel' }),
  genderField('gender'),
  pickerField('languages', { label: 'languages', dataKey: 'language', required: 'missingLanguage', ...multiSelect }),
  pickerField('year_of_experience', {
    label: 'yearsOfExperience',
    dataKey: 'years_of_experience',
    required: 'missingExperience',
  }),
  pickerField('salary_range', { label: 'SalaryRange', dataKey: 'salary_range', required: 'missingSalaryRange' }),
  pickerField('applicant_location', {
    label: 'applicantLocation',
    dataKey: 'applicant_location',
    required: 'missingApplicantLocation',
  }),
  textField('desired_skills', {
    label: 'desiredSkills',
    rules: { required: 'skillsError', validate: createNotBlankValidator('skillsError') },
    input: MULTILINE_INPUT_PROPS,
    setValueAs: trim,
  }),
] satisfies Fields;

export const employerFields = [
  pickerField('company_type', { label: 'employerType', dataKey: 'company_type', required: 'missingEmployerType' }),
  textField('company_name', {
    label: 'employerName',
    rules: { required: 'employerTitleError', validate: createNotBlankValidator('employerTitleError') },
    setValueAs: trim,
  }),
  textField('company_url', {
    label: 'employerUrl',
    input: { autoCapitalize: 'none', inputMode: 'url' },
    setValueAs: trim,
  }),
  pickerField('company_size', { label: 'employerSize', dataKey: 'company_size' }),
  pickerField('company_industry', { label: 'employerIndustry', dataKey: 'company_industry' }),
  locationPickerField('employer_location_tid', {
    label: 'employerLocation',
    dataKey: 'locations',
    toPayload: createLocationSerializer('employer_location_tid', 'employer_location'),
  }),
] satisfies Fields;

export const jobApplicationFields = [
  textField('application_url', {
    label: 'applicationUrl',
    input: { autoCapitalize: 'none', inputMode: 'url' },
    setValueAs: trim,
  }),
  {
    ...mail('email', 'emailAddress', false),
    toPayload: (value: FieldValue) => ({ email_address: trim(String(value)) }),
  },
] satisfies Fields;

export const jobSeekerFirstPageFields = [
  titleField,
  bodyField({ label: 'profile', required: 'profileDescError', minLength: 200 }),
  pickerField('job_position', {
    label: 'position',
    dataKey: 'job_role_position',
    required: 'missingJobPosition',
    parentFields: ['type'],
  }),
  pickerField('location', {
    label: 'jobSeekerLocation',
    dataKey: 'seeker_location',
    required: 'missingLocation',
    toPayload: createLocationSerializer('location', 'map_location_name'),
  }),
  pickerField('employment_type', {
    label: 'employmentType',
    dataKey: 'employment_type',
    required: 'missingEmploymentType',
    ...multiSelect,
  }),
  pickerField('job_level', { label: 'jobLevel', dataKey: 'job_level', required: 'missingJobLevel' }),
  pickerField('years_of_experience', {
    label: 'yearsOfExperience',
    dataKey: 'years_of_experience',
    required: 'missingYearsOfExp',
  }),
] satisfies Fields;

function isCVOptional({ path }: FormModelState) {
  const [_categoryId, jobCategoryId] = path;
  return CV_OPTIONAL_ARRAY.includes(Number(jobCategoryId));
}

export const jobSeekerSecondPageFields = [
  genderField('jobseeker_gender'),
  pickerField('nationality', { label: 'nationality', dataKey: 'nationality', required: 'missingNationality' }),
  pickerField('language', { label: 'languages', dataKey: 'language', required: 'missingLanguage', ...multiSelect }),
  uploadField('cv', {
    label: 'uploadCV',
    required: 'missingCV',
    getRules: (form): FieldRules => (isCVOptional(form) ? { required: false } : {}),
  }),
] satisfies Fields;
