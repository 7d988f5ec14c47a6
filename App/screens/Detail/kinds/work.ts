import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { TextKey } from '@/i18n/texts';
import { t } from '@/i18n/translate';
import type { SiteAdDetail } from '@/services/records/adDetails';
import type { Id } from '@/services/records/readers';
import type { DetailTableRow } from '@/services/records/siteAds';
import { analyticsOf, filled, numbersOf, pointOf, siteSeller } from './common';
import type { AdPageModel, Contact, Viewing } from './page';
import { siteBase } from './site';

/** A row for each of the ad's own fields that the table names and the ad has. */
const rowsOf = (fields: readonly (readonly [TextKey, Id | undefined])[]): readonly DetailTableRow[] =>
  filled(fields.map(([label, value], id) => ({ id, label: t(label), value })));

export function jobPage(ad: SiteAdDetail, viewing: Viewing): AdPageModel {
  const [category, categoryId] = [t('common:job'), CATEGORIES_IDS.Jobs];
  const employer = typeof ad.poster === 'string' ? ad.poster : ad.poster?.name;
  const logo = ad.company_logo?.url ?? '';
  const place = ad.employer_location ?? '';
  return {
    ...siteBase(ad, viewing),
    categoryId,
    subCategoryId: Number(ad.role_id) || undefined,
    category,
    subCategory: ad.role ?? '',
    pictures: [logo],
    originals: logo ? [logo] : [],
    isWholePicture: true,
    isUnpublished: ad.pay_to_publish,
    employmentType: ad.employment_type,
    place: {
      name: place,
      coordinates: pointOf(ad.employer_map_location),
      details: [{ field: 'location', value: place }],
    },
    sections: [
      { part: 'text', title: 'detailedScreen:description', html: ad.content ?? '' },
      {
        part: 'rows',
        title: category,
        rows: rowsOf([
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
      { part: 'text', title: 'detailedScreen:desiredSkills', html: ad.desired_skills ?? '' },
      {
        part: 'rows',
        title: t('detailedScreen:employerDetail'),
        rows: rowsOf([
          ['adForm:employerType', ad.employer_type],
          ['adForm:employerName', ad.company_name || employer],
          ['adForm:employerSize', ad.employer_size],
          ['adForm:employerIndustry', ad.employer_industry],
        ]),
      },
    ],
    seller: { ...siteSeller(ad.user), username: ad.user?.name ?? '' },
    owner: { name: ad.user?.name, picture: ad.user?.picture },
    contacts: waysToApply(ad),
    viewer: viewing.uid,
    analytics: analyticsOf(
      { id: ad.id, category, categoryId, subCategory: ad.role, subCategoryId: ad.role_id },
      viewing,
    ),
  };
}

/** By mail, on the ad's own page, or both, as the employer wishes; on the page where no wish is known. */
function waysToApply({ email_address, application_url, url = '' }: SiteAdDetail): readonly Contact[] {
  const ways: Contact[] = [];
  if (email_address) ways.push({ medium: 'email', to: [email_address] });
  if (application_url || (!email_address && url)) ways.push({ medium: 'apply', to: numbersOf(url) });
  return ways;
}

export function jobSeekerPage(ad: SiteAdDetail, viewing: Viewing): AdPageModel {
  const [category, categoryId] = [t('common:jobseeker'), CATEGORIES_IDS.JobSeeker];
  const photo = ad.jobseeker_photo?.url ?? '';
  const seller = siteSeller(ad.poster);
  const numbers = numbersOf(ad.phone || seller.phone);
  const showsCV = viewing.mayReadCVs || viewing.isOwn || viewing.isPreview;
  const rows = rowsOf([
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
    ...siteBase(ad, viewing),
    categoryId,
    subCategoryId: Number(ad.job_category_id) || undefined,
    category,
    subCategory: ad.job_category ?? '',
    pictures: [photo],
    originals: photo ? [photo] : [],
    isWholePicture: true,
    isUnpublished: ad.pay_to_publish,
    employmentType: ad.employment_type,
    sections: [
      { part: 'text', title: 'detailedScreen:professionalProfile', html: ad.content ?? '' },
      { part: 'rows', title: category, rows: showsCV ? [...rows, ...filled([cv])] : rows },
    ],
    seller,
    owner: seller,
    contacts: [
      { medium: 'sms', to: numbers },
      { medium: 'call', to: numbers },
      { medium: 'email', label: 'adForm:email', to: numbersOf(ad.email_address) },
    ],
    viewer: viewing.uid,
    analytics: analyticsOf(
      { id: ad.id, category, categoryId, subCategory: ad.job_category, subCategoryId: ad.job_category_id },
      viewing,
    ),
  };
}
