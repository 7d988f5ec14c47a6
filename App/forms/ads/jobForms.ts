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

const titleField = textField(
  'title',
  'jobTitle',
  {
    required: 'jobTitleError',
    maxLength: { value: 40, message: 'titleMessage' },
    validate: createNotBlankValidator('invalidFormat'),
  },
  { returnKeyType: 'done' },
  { setValueAs: trim, characterCountHelper: 'max' },
);

const bodyField = (label: string, required: string, minLength: number) =>
  textField(
    'body',
    label,
    {
      required,
      minLength: { value: minLength, message: 'incMaxMessage' },
      validate: createNotBlankValidator('invalidFormat'),
    },
    MULTILINE_INPUT_PROPS,
    { characterCountHelper: 'min', setValueAs: trim },
  );

const multiSelect = { multiSelect: true };

export const capitalizeWord = (text = '') => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

const genderField = (dataKey: string) =>
  pickerField('gender', 'gender', dataKey, 'missingGender', {
    toPayload: (value: FieldValue) => ({ gender: capitalizeWord(String(getSelectedId(value))) }),
  });

export const jobFields = [
  titleField,
  bodyField('jobDescription', 'jobDescError', 150),
  pickerField('job_role_position', 'jobPosition', 'job_role_position', 'missingJobPosition', {
    parentFields: ['type'],
  }),
  pickerField('employment_type', 'employmentType', 'employment_type', 'missingEmploymentType'),
  pickerField('job_level', 'jobLevel', 'job_level', 'missingJobLevel'),
  genderField('gender'),
  pickerField('languages', 'languages', 'language', 'missingLanguage', multiSelect),
  pickerField('year_of_experience', 'yearsOfExperience', 'years_of_experience', 'missingExperience'),
  pickerField('salary_range', 'SalaryRange', 'salary_range', 'missingSalaryRange'),
  pickerField('applicant_location', 'applicantLocation', 'applicant_location', 'missingApplicantLocation'),
  textField(
    'desired_skills',
    'desiredSkills',
    { required: 'skillsError', validate: createNotBlankValidator('skillsError') },
    MULTILINE_INPUT_PROPS,
    {
      setValueAs: trim,
    },
  ),
] satisfies Fields;

export const employerFields = [
  pickerField('company_type', 'employerType', 'company_type', 'missingEmployerType'),
  textField(
    'company_name',
    'employerName',
    { required: 'employerTitleError', validate: createNotBlankValidator('employerTitleError') },
    {},
    { setValueAs: trim },
  ),
  textField('company_url', 'employerUrl', {}, { autoCapitalize: 'none', inputMode: 'url' }, { setValueAs: trim }),
  pickerField('company_size', 'employerSize', 'company_size'),
  pickerField('company_industry', 'employerIndustry', 'company_industry'),
  locationPickerField('employer_location_tid', 'employerLocation', 'locations', '', {
    toPayload: createLocationSerializer('employer_location_tid', 'employer_location'),
  }),
] satisfies Fields;

export const jobApplicationFields = [
  textField(
    'application_url',
    'applicationUrl',
    {},
    { autoCapitalize: 'none', inputMode: 'url' },
    { setValueAs: trim },
  ),
  {
    ...mail('email', 'emailAddress', false),
    toPayload: (value: FieldValue) => ({ email_address: trim(String(value)) }),
  },
] satisfies Fields;

export const jobSeekerFirstPageFields = [
  titleField,
  bodyField('profile', 'profileDescError', 200),
  pickerField('job_position', 'position', 'job_role_position', 'missingJobPosition', { parentFields: ['type'] }),
  pickerField('location', 'jobSeekerLocation', 'seeker_location', 'missingLocation', {
    toPayload: createLocationSerializer('location', 'map_location_name'),
  }),
  pickerField('employment_type', 'employmentType', 'employment_type', 'missingEmploymentType', multiSelect),
  pickerField('job_level', 'jobLevel', 'job_level', 'missingJobLevel'),
  pickerField('years_of_experience', 'yearsOfExperience', 'years_of_experience', 'missingYearsOfExp'),
] satisfies Fields;

const isCVOptional = ({ path }: FormModelState) => CV_OPTIONAL_ARRAY.includes(Number(path[1]));

export const jobSeekerSecondPageFields = [
  genderField('jobseeker_gender'),
  pickerField('nationality', 'nationality', 'nationality', 'missingNationality'),
  pickerField('language', 'languages', 'language', 'missingLanguage', multiSelect),
  uploadField('cv', 'uploadCV', 'missingCV', {
    getRules: (form): FieldRules => (isCVOptional(form) ? { required: false } : {}),
  }),
] satisfies Fields;
