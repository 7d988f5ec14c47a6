import type { JobField, JobSeekerField } from '@/forms/ads/formSteps';
import { capitalizeWord } from '@/forms/ads/jobForms';
import { getFiles } from '@/forms/formSpec';
import { type InitialValuesFor, toInitialPickerValue } from '@/forms/initialValues';
import type { MainSiteAdDetail } from '@/services/records/adDetails';
import type { MainSiteAd } from '@/services/records/mainSiteAds';
import type { Id } from '@/services/records/schema';
import { removeHtmlTags, removeSpaces } from '@/services/sharedHelpers';
import { type AdConverterContext, createFormReader, getAdImages, getPreviewImages, toWktPoint } from './converter';
import {
  createFormToMainSiteAdConverter,
  getMainSiteContactDetails,
  getMainSiteLocationName,
  parseWktPoint,
} from './mainSiteAd';

// Jobs and job seekers have separate functions, because the main site uses different names for the same fields.

/**
 * Converts the ids of selected options to a picker's initial value. The id 0 means that nothing is selected. If there
 * are several ids, `name` contains their names, separated by commas.
 */
function toOptions(idOrIds: Id | readonly Id[] = [], name?: string) {
  const ids = [idOrIds].flat();
  const names = ids.length > 1 ? name?.split(/[,،]\s*/) : [name];
  return toInitialPickerValue(...ids.flatMap((id, index) => (id ? { id, name: names?.[index] } : [])));
}

export function getJobInitialValues(ad: MainSiteAd): InitialValuesFor<JobField> {
  const { employer_location_id: id, employer_location: name } = ad;
  return {
    title: ad.title,
    body: removeHtmlTags(ad.content),
    job_role_position: toOptions(ad.position_id, ad.position),
    employment_type: toOptions(ad.employment_type_id, ad.employment_type),
    job_level: toOptions(ad.job_level_id, ad.job_level),
    gender: toOptions(ad.gender_id, ad.gender),
    languages: toOptions(ad.language_id, ad.language),
    year_of_experience: toOptions(ad.years_of_experience_id, ad.years_of_experience),
    salary_range: toOptions(ad.salary_range_id, ad.salary_range),
    applicant_location: toOptions(ad.location_id, getMainSiteLocationName(ad)),
    desired_skills: removeHtmlTags(ad.desired_skills),
    company_type: toOptions(ad.employer_type_id, ad.employer_type),
    company_name: removeHtmlTags(ad.company_name),
    company_url: ad.company_url,
    company_size: toOptions(ad.employer_size_id, ad.employer_size),
    company_industry: toOptions(ad.employer_industry_id, ad.employer_industry),
    employer_location_tid: id
      ? toInitialPickerValue({ id, name, coordinates: parseWktPoint(ad.employer_map_location) })
      : undefined,
    application_url: ad.application_url,
    email: getMainSiteContactDetails(ad).email,
    images: getAdImages(ad),
  };
}

const getJobSeekerInitialValues = (ad: MainSiteAd): InitialValuesFor<JobSeekerField> => ({
  ...getMainSiteContactDetails(ad),
  title: ad.title,
  body: removeHtmlTags(ad.content),
  job_position: toOptions(ad.position_id, ad.position),
  location: toOptions(ad.jobseeker_location_id, ad.jobseeker_location),
  employment_type: toOptions(ad.employment_type_id, ad.employment_type),
  job_level: toOptions(ad.job_level_id, ad.job_level),
  years_of_experience: toOptions(ad.years_of_experience_id, ad.years_of_experience),
  gender: toOptions(ad.jobseeker_gender_id, ad.jobseeker_gender),
  nationality: toOptions(ad.jobseeker_nationality_id, ad.jobseeker_nationality),
  language: toOptions(ad.language_id, ad.language),
  cv: ad.cv ? { name: ad.cv.split('/').at(-1), url: ad.cv, type: 'application/pdf' } : undefined,
  images: getAdImages(ad),
});

export function createFormToJobConverter(context: AdConverterContext, edited?: MainSiteAdDetail) {
  const { ad, user } = context;
  // A job's last sub-category is its role.
  const [roleId, roleName] = [ad.subCategoryId.at(-1), ad.subCategoryName.at(-1)];
  return createFormToMainSiteAdConverter(context, edited, {
    getInitialValues: getJobInitialValues,
    extraPayload: {
      name: user?.name,
      phone: user?.phone && removeSpaces(user.phone),
      job_role: roleId,
    },
    getPreviewFields(form) {
      const { text, selectedName, selectedNames, selectedOptions } = createFormReader<JobField>(form);
      return {
        type: 'job',
        title: text('title'),
        content: text('body'),
        email_address: text('email'),
        application_url: text('application_url'),
        role: roleName,
        role_id: String(roleId ?? ''),
        position: selectedName('job_role_position'),
        employment_type: selectedNames('employment_type'),
        job_level: selectedName('job_level'),
        gender: capitalizeWord(selectedName('gender')),
        language: selectedNames('languages'),
        years_of_experience: selectedName('year_of_experience'),
        salary_range: selectedName('salary_range'),
        location: selectedName('applicant_location'),
        desired_skills: text('desired_skills'),
        company_name: text('company_name'),
        company_logo: getPreviewImages(form)[0],
        employer_type: selectedName('company_type'),
        employer_size: selectedName('company_size'),
        employer_industry: selectedName('company_industry'),
        employer_location: selectedName('employer_location_tid'),
        employer_map_location: toWktPoint(selectedOptions('employer_location_tid')[0]),
      };
    },
  });
}

export function createFormToJobSeekerConverter(context: AdConverterContext, edited?: MainSiteAdDetail) {
  const { subCategoryId, subCategoryName } = context.ad;
  const [jobCategoryId, jobCategoryName] = [subCategoryId.at(-1), subCategoryName.at(-1)];
  return createFormToMainSiteAdConverter(context, edited, {
    getInitialValues: getJobSeekerInitialValues,
    extraPayload: { job_category: jobCategoryId },
    getPreviewFields(form) {
      const { text, selectedName, selectedNames } = createFormReader<JobSeekerField>(form);
      return {
        type: 'jobseeker',
        title: text('title'),
        content: text('body'),
        phone: text('phone'),
        email_address: text('email'),
        job_category: jobCategoryName,
        job_category_id: String(jobCategoryId ?? ''),
        position: selectedName('job_position'),
        employment_type: selectedNames('employment_type'),
        job_level: selectedName('job_level'),
        years_of_experience: selectedName('years_of_experience'),
        jobseeker_location: selectedName('location'),
        jobseeker_gender: capitalizeWord(selectedName('gender')),
        jobseeker_nationality: selectedName('nationality'),
        language: selectedNames('language'),
        jobseeker_photo: getPreviewImages(form)[0],
        cv: getFiles(form.state.values.cv)[0]?.name,
      };
    },
  });
}
