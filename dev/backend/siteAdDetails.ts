import { CATEGORIES_IDS as ids } from '@/config/CategoryConstants';
import { jobRoles, subCategories, topCategories } from './data/categories';
import { getJobFields, getJobSeekerFields } from './data/jobFields';
import { getSignUpDate, type Person } from './data/people';
import type { StoredSiteAd } from './data/siteAd';
import { isArabic, LocalizedText, RelativeUrl, toLocalizedText } from './localization';
import type { ApiRequest } from './request';
import { toSiteAdSummary } from './responseRecords';

const QATAR_UTC_OFFSET_HOURS = 3;

/** Formats a date as "2026-01-05 10:00:00", in the local time of Qatar. */
const formatSiteTime = (date: string) =>
  new Date(Date.parse(date) + QATAR_UTC_OFFSET_HOURS * 60 * 60 * 1000).toISOString().slice(0, 19).replace('T', ' ');

const categoryNames = new Map(
  [...topCategories, ...Object.values(subCategories).flat(), ...jobRoles.map(([role]) => role)].map((row) => [
    row[0],
    toLocalizedText(row),
  ]),
);

/** The value that was posted with the ad, or the default for a demo ad. */
const getFormValue = <Default>({ internal: { form } }: StoredSiteAd, field: string, defaultValue: Default) =>
  form ? (form[field]?.[0] ?? '') : defaultValue;

const toAddressField = (field: string, value: string) => ({
  // A text such as "12B" has no id.
  id: Number(value) || undefined,
  field,
  value,
});

function getSubscriptionType({ hasRecruiterPlan, company }: Person) {
  if (hasRecruiterPlan) return 'job';
  return company ? 'classified' : '';
}

const toPosterRecord = (request: ApiRequest, person: Person) => ({
  uid: person.uid,
  name: person.name,
  phone: person.phone,
  mail: person.mail,
  created: getSignUpDate(request.market, person),
  picture: person.picture,
  subscription: getSubscriptionType(person) ? 1 : 0,
  subscription_type: getSubscriptionType(person),
});

const detailLabels: Record<string, LocalizedText> = {
  Make: new LocalizedText('Make', 'الماركة'),
  Model: new LocalizedText('Model', 'الطراز'),
  Trim: new LocalizedText('Trim', 'الفئة'),
  Storage: new LocalizedText('Storage', 'السعة'),
  Year: new LocalizedText('Year', 'السنة'),
  Kilometres: new LocalizedText('Kilometres', 'الكيلومترات'),
  Condition: new LocalizedText('Condition', 'الحالة'),
  Delivery: new LocalizedText('Delivery', 'التوصيل'),
  'Service Area': new LocalizedText('Service Area', 'منطقة الخدمة'),
};

/** Starts a new paragraph after each sentence, if at least four words follow. */
const toParagraphs = (text: string) => `<p>${text.replaceAll(/(?<=\.) (?=\S+ \S+ \S+ \S+)/g, '</p><p>')}</p>`;

const adTypeTexts: Record<string, LocalizedText> = {
  advert: new LocalizedText('Offered', 'معروض'),
  wanted: new LocalizedText('Wanted', 'مطلوب'),
};

/** Plain text becomes HTML: posted text keeps its line breaks, demo text is split after sentences. */
const getDescription = ({ internal: { body, form } }: StoredSiteAd) => {
  if (!body || body.startsWith('<')) return body;
  return form ? `<p>${body.replaceAll('\n', '</p><p>')}</p>` : toParagraphs(body);
};

/** The coordinates that were posted with the ad, or those of its district. */
function getMapLocation({ internal: { form, district } }: StoredSiteAd) {
  const { longt: [longitude] = [], lat: [latitude] = [] } = form ?? {};
  return `POINT (${longitude ?? district.lon} ${latitude ?? district.lat})`;
}

function getCommonFields(request: ApiRequest, ad: StoredSiteAd) {
  const { district, sold } = ad.internal;
  return {
    ...toSiteAdSummary(request, ad),
    pictures: ad.pictures.map((url, index) => ({ id: index + 1, url })),
    category: categoryNames.get(ad.category_id),
    subcategory: categoryNames.get(ad.subcategory_id),
    is_sold: sold,
    url: new RelativeUrl(`/web/ads/${ad.id}`),
    updated_time: formatSiteTime(ad.publishDate),
    map_location: getMapLocation(ad),
    location_id: district.area[0],
    // Demo ads have no address: the numbers of the building and the street depend on the ad's id.
    zones: toAddressField('zones', getFormValue(ad, 'zones', String(district.zone))),
    building: toAddressField('building', getFormValue(ad, 'building', String(10 + (ad.id % 90)))),
    street: toAddressField('street', getFormValue(ad, 'street', String(200 + (ad.id % 700)))),
  };
}

const findSeller = ({ market }: ApiRequest, ad: StoredSiteAd) =>
  market.people.find((person) => person.uid === ad.user_id)!;

function toClassifiedDetails(request: ApiRequest, ad: StoredSiteAd) {
  const seller = findSeller(request, ad);
  return {
    ...getCommonFields(request, ad),
    details: ad.internal.facts.map((row, index) => ({
      id: index + 1,
      ...row,
      label: detailLabels[row.label] ?? row.label,
    })),
    body: getDescription(ad),
    phone: getFormValue(ad, 'phone', seller.phone),
    email_address: getFormValue(ad, 'email', seller.mail),
    // The main site misspells this field.
    posert_name: seller.name,
    category_list: [{ id: ad.subcategory_id, name: categoryNames.get(ad.subcategory_id) }],
    price_type: getFormValue(ad, 'price_type', ad.category_id === ids.Services ? '1' : ''),
    ad_type: adTypeTexts[getFormValue(ad, 'field_cl_type', 'advert')],
    poster: toPosterRecord(request, seller),
  };
}

const getWorkFields = (ad: StoredSiteAd) => ({ content: getDescription(ad), pay_to_publish: 0 as const });

const defaultSkills = {
  en: '<ul><li>Good English and Arabic</li><li>Friendly with customers and colleagues</li><li>Residence permit that can be transferred</li></ul>',
  ar: '<ul><li>إجادة العربية والإنجليزية</li><li>حسن التعامل مع العملاء والزملاء</li><li>إقامة قابلة للنقل</li></ul>',
};
/** How to apply for a job: by e-mail, on the employer's web page, either way, or only through the app. */
const APPLICATION_CHANNELS = [
  { byMail: true, onWebPage: false },
  { byMail: false, onWebPage: true },
  { byMail: true, onWebPage: true },
  { byMail: false, onWebPage: false },
];

/** Successive demo jobs have different channels: their ids are 13 apart. */
const getApplicationChannel = (adId: number) =>
  APPLICATION_CHANNELS[Math.floor(adId / 13) % APPLICATION_CHANNELS.length]!;

function toJobDetails(request: ApiRequest, ad: StoredSiteAd) {
  const employer = findSeller(request, ad);
  const { byMail, onWebPage } = getApplicationChannel(ad.id);
  return {
    ...getCommonFields(request, ad),
    ...getWorkFields(ad),
    ...getJobFields(ad),
    user: toPosterRecord(request, employer),
    desired_skills: getFormValue(ad, 'desired_skills', defaultSkills[isArabic(ad.title) ? 'ar' : 'en']),
    company_name: getFormValue(ad, 'company_name', employer.name),
    employer_map_location: getMapLocation(ad),
    email_address: getFormValue(ad, 'email_address', byMail ? employer.mail : ''),
    application_url: getFormValue(ad, 'application_url', onWebPage ? new RelativeUrl(`/web/careers/${ad.id}`) : ''),
    company_url: getFormValue(ad, 'company_url', undefined),
  };
}

function toJobSeekerDetails(request: ApiRequest, ad: StoredSiteAd) {
  const jobSeeker = findSeller(request, ad);
  return {
    ...getJobSeekerFields(ad),
    // Replaces the `position` of `getJobSeekerFields`, which lacks the feminine job title.
    ...getCommonFields(request, ad),
    ...getWorkFields(ad),
    poster: toPosterRecord(request, jobSeeker),
    // The main site misspells this field.
    posert_name: jobSeeker.name,
    phone: getFormValue(ad, 'phone', jobSeeker.phone),
    email_address: getFormValue(ad, 'email', jobSeeker.mail),
    cv: new RelativeUrl(`/web/cv/${ad.id}/curriculum-vitae.pdf`),
  };
}

const toDetailsByType = { classified: toClassifiedDetails, job: toJobDetails, jobseeker: toJobSeekerDetails };

export const toSiteAdDetails = (request: ApiRequest, ad: StoredSiteAd) => toDetailsByType[ad.type](request, ad);
