import type { AdContactOption, AdPageModel, ViewingUser } from '@/components/adDetail/AdPageModel';
import {
  parseCoordinates,
  removeEmptyRows,
  toAdEventParams,
  toSellerDetails,
  toUniqueNonEmptyStrings,
} from '@/components/adDetail/adPageHelpers';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { TextKey } from '@/i18n/texts';
import { t } from '@/i18n/translate';
import type { MainSiteAdDetail } from '@/services/records/adDetails';
import type { DetailTableRow } from '@/services/records/mainSiteAds';
import type { Id } from '@/services/records/schema';
import { getCommonMainSiteFields } from './mainSiteAds';

type LabelledValue = readonly [label: TextKey, value: Id | undefined];

const toRows = (fields: readonly LabelledValue[]): readonly DetailTableRow[] =>
  removeEmptyRows(fields.map(([label, value], id) => ({ id, label: t(label), value })));

interface CategoryFields {
  category: string;
  categoryId: number;
  subCategory?: string;
  subCategoryId?: Id;
  /** URL of the company's logo or the job seeker's photo. */
  picture?: string;
}

/** Converts the fields that jobs and job seekers have in common. */
function toJobBaseModel(
  ad: MainSiteAdDetail,
  viewer: ViewingUser,
  { picture = '', ...categoryFields }: CategoryFields,
) {
  return {
    ...getCommonMainSiteFields(ad, viewer),
    ...categoryFields,
    subCategory: categoryFields.subCategory ?? '',
    subCategoryId: Number(categoryFields.subCategoryId) || undefined,
    // Without a picture, the empty URL shows a placeholder.
    pictures: [picture],
    fullSizePictures: picture ? [picture] : [],
    isUncropped: true,
    isUnpublished: ad.pay_to_publish,
    employmentType: ad.employment_type,
    analytics: toAdEventParams({ id: ad.id, ...categoryFields }, viewer),
  };
}

export function toJobPageModel(ad: MainSiteAdDetail, viewer: ViewingUser): AdPageModel {
  const category = t('common:job');
  const employer = typeof ad.poster === 'string' ? ad.poster : ad.poster?.name;
  const locationName = ad.employer_location ?? '';
  return {
    ...toJobBaseModel(ad, viewer, {
      category,
      categoryId: CATEGORIES_IDS.Jobs,
      subCategory: ad.role,
      subCategoryId: ad.role_id,
      picture: ad.company_logo?.url,
    }),
    location: {
      name: locationName,
      coordinates: parseCoordinates(ad.employer_map_location),
      details: [{ field: 'location', value: locationName }],
    },
    sections: [
      { kind: 'text', title: 'detailedScreen:description', html: ad.content ?? '' },
      {
        kind: 'rows',
        title: category,
        rows: toRows([
          ['adForm:jobRole', ad.role],
          ['adForm:position', ad.position],
          ['adForm:employmentType', ad.employment_type],
          ['adForm:jobLevel', ad.job_level],
          ['adForm:language', ad.language],
          ['adForm:yearsOfExperience', ad.years_of_experience],
          ['adForm:SalaryRange', ad.salary_range],
          ['adForm:gender', ad.gender],
          ['adForm:applicationLocation', typeof ad.location === 'string' ? ad.location : undefined],
        ]),
      },
      { kind: 'text', title: 'detailedScreen:desiredSkills', html: ad.desired_skills ?? '' },
      {
        kind: 'rows',
        title: t('detailedScreen:employerDetail'),
        rows: toRows([
          ['adForm:employerType', ad.employer_type],
          ['adForm:employerName', ad.company_name || employer],
          ['adForm:employerSize', ad.employer_size],
          ['adForm:employerIndustry', ad.employer_industry],
        ]),
      },
    ],
    seller: { ...toSellerDetails(ad.user), username: ad.user?.name ?? '' },
    owner: { name: ad.user?.name, picture: ad.user?.picture },
    contacts: getApplyContacts(ad),
  };
}

/** Returns how users can apply for a job: by email, or on the ad's web page. */
function getApplyContacts(ad: MainSiteAdDetail): readonly AdContactOption[] {
  const { email_address: email, application_url: employerPage, url: adPage = '' } = ad;
  const contacts: AdContactOption[] = [];
  if (email) contacts.push({ medium: 'email', targets: [email] });
  const isAdPageOnlyContact = !email && adPage !== '';
  // "Apply" opens the ad's page, even if the employer has entered a page of their own.
  if (employerPage || isAdPageOnlyContact) contacts.push({ medium: 'apply', targets: toUniqueNonEmptyStrings(adPage) });
  return contacts;
}

export function toJobSeekerPageModel(ad: MainSiteAdDetail, viewer: ViewingUser): AdPageModel {
  const category = t('common:jobseeker');
  const seller = toSellerDetails(ad.poster);
  const phoneNumbers = toUniqueNonEmptyStrings(ad.phone || seller.phone);
  const showsCV = viewer.mayReadCVs || viewer.isOwner || viewer.isPreview;
  const rows = toRows([
    ['adForm:jobCategory', ad.job_category],
    ['adForm:employmentType', ad.employment_type],
    ['adForm:jobLevel', ad.job_level],
    ['adForm:position', ad.position],
    ['adForm:yearsOfExperience', ad.years_of_experience],
    ['adForm:gender', ad.jobseeker_gender],
    ['adForm:nationality', ad.jobseeker_nationality],
    ['adForm:language', ad.language],
    ['adForm:location', ad.jobseeker_location],
  ]);
  const cv = { id: 'cv', label: t('adForm:cv'), field: 'cv', value: ad.cv?.split('/').at(-1), link: ad.cv };
  return {
    ...toJobBaseModel(ad, viewer, {
      category,
      categoryId: CATEGORIES_IDS.JobSeeker,
      subCategory: ad.job_category,
      subCategoryId: ad.job_category_id,
      picture: ad.jobseeker_photo?.url,
    }),
    sections: [
      { kind: 'text', title: 'detailedScreen:professionalProfile', html: ad.content ?? '' },
      { kind: 'rows', title: category, rows: showsCV ? [...rows, ...removeEmptyRows([cv])] : rows },
    ],
    seller,
    owner: seller,
    contacts: [
      { medium: 'sms', targets: phoneNumbers },
      { medium: 'call', targets: phoneNumbers },
      { medium: 'email', label: 'adForm:email', targets: toUniqueNonEmptyStrings(ad.email_address) },
    ],
  };
}
