import { Hono } from 'hono';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import type {
  mainSitePostingResponseSchema,
  uploadedFileSchema,
  zelNextPostingResponseSchema,
} from '@/services/records/posting';
import type { Infer } from '@/services/records/schema';
import { isPlainObject } from '@/services/requestParams';
import { categories } from '../categoryTree';
import { type Car, toSellerRecord } from '../data/cars';
import { getDeviceDetailRows } from '../data/devices';
import { type District, districts, toLocationText } from '../data/districts';
import type { Home } from '../data/homes';
import { getCommonJobFields } from '../data/jobFields';
import { getVehicleDetailRows } from '../data/otherVehicles';
import { canManageAdsOf, getSignUpDate } from '../data/people';
import { priceOnRequest, type StoredSiteAd } from '../data/siteAd';
import { LocalizedText, type RelativeUrl } from '../localization';
import type { MarketData } from '../market';
import { type ApiRequest, type Env, HttpError } from '../request';
import { parseCarForm, parsePropertyForm } from './adForms';
import { requireManagedProperty, requireOwnCar } from './owners';
import { getUploadedPictureUrl, storeUploadedFile } from './uploads';

const { PUBLISHED } = NEXT_AD_STATUS;
const getNow = () => new Date().toISOString();

/** Tests can set the status of the next ads with `/dev/next-ads`. */
const takeNextStatus = ({ nextAdStatuses }: MarketData) => nextAdStatuses.shift() ?? PUBLISHED;

async function storeUpload(request: ApiRequest, field: string, isPicture = true) {
  request.signedInPerson;
  const form = await request.c.req.formData();
  const order = Number(form.get('image_order') ?? 1);
  return request.respond<Infer<typeof uploadedFileSchema>>({
    ...(await storeUploadedFile(request, field, isPicture)),
    order,
  });
}

/**
 * Returns the posted pictures in order. A new picture is identified by its upload id, an old one by its position in the
 * ad.
 */
function getPostedPictures(request: ApiRequest, editedAd: StoredSiteAd | undefined, prefix: string): RelativeUrl[] {
  const { url } = Object(editedAd?.company_logo ?? editedAd?.jobseeker_photo);
  const oldPictures: RelativeUrl[] = url ? [url] : (editedAd?.pictures ?? []);
  const fieldNames = Object.keys(request.fields).filter((name) => name.startsWith(prefix) && name.endsWith('[fid]'));
  return fieldNames
    .map((name) => ({ fid: request.text(name), order: Number(request.text(name.replace('[fid]', '[order]'))) }))
    .sort((a, b) => a.order - b.order)
    .flatMap(({ fid }) => getUploadedPictureUrl(request.market, fid) ?? oldPictures[Number(fid) - 1] ?? []);
}

/** Requests to the main site only contain the sub-category. */
function findTopCategory(market: MarketData, sub: number) {
  return categories(market).find(({ subCategories }) => subCategories.some(({ id }) => id === sub))?.id;
}

const AD_KINDS = {
  ad: { type: 'classified', prefix: 'images' },
  job: { type: 'job', prefix: 'company_logo', category: CATEGORIES_IDS.Jobs },
  jobseeker: { type: 'jobseeker', prefix: 'photo', category: CATEGORIES_IDS.JobSeeker },
} as const;
type AdKind = keyof typeof AD_KINDS;

function findEditedAd(request: ApiRequest) {
  const nid = request.number('nid') ?? request.number('draft_nid');
  if (nid === undefined) return undefined;
  const ad = request.market.items.find(({ id }) => id === nid);
  if (ad?.user_id !== request.signedInPerson.uid) throw new HttpError(403, 'This is not your ad.');
  return ad;
}

/** For drafts without a location. */
const NO_LOCATION: District = { ...districts[0]!, area: [0, '', ''], lat: 0, lon: 0 };

function postSiteAd(request: ApiRequest, kind: AdKind, isUpdate: boolean) {
  const { market } = request;
  const person = request.signedInPerson;
  const { type, prefix, ...fixedCategory } = AD_KINDS[kind];
  const editedAd = findEditedAd(request);
  const isDraft = request.text('is_draft') === '1';
  const subcategory = request.number('subcategoryId') ?? editedAd?.subcategory_id ?? 0;
  const category =
    'category' in fixedCategory
      ? fixedCategory.category
      : (findTopCategory(market, subcategory) ?? editedAd?.category_id);
  if (!category) throw new HttpError(422, 'Please choose a category.');
  if (!isDraft) request.requiredText('title', 'Please enter a title.');

  const publishStatus = isDraft ? '' : isUpdate ? '2' : takeNextStatus(market);
  const list = publishStatus === PUBLISHED || publishStatus === '2' ? 'active' : 'draft';
  const pictures = getPostedPictures(request, editedAd, prefix);
  const template = editedAd ?? market.items.find((ad) => ad.type === type && ad.category_id === category)!;
  const form = Object.fromEntries(Object.keys(request.fields).map((name) => [name, request.texts(name)]));
  const districtId = request.number('location') ?? request.number('employer_location_tid');
  const district = districts.find(({ area }) => area[0] === districtId) ?? editedAd?.internal.district ?? NO_LOCATION;
  const ad: StoredSiteAd = {
    ...template,
    location: district === NO_LOCATION ? new LocalizedText('', '') : toLocationText(district),
    id: editedAd?.id ?? Math.max(...market.items.map(({ id }) => id)) + 13,
    category_id: category,
    subcategory_id: subcategory,
    user_id: person.uid,
    type,
    title: request.text('title'),
    price: request.number('price') ?? '',
    price_visibility: request.flag('price_frequency') ? priceOnRequest : '',
    pictures,
    cover_picture: pictures[0] ?? '',
    ...(kind === 'job' ? { company_logo: { id: 1, url: pictures[0] } } : {}),
    ...(kind === 'jobseeker' ? { jobseeker_photo: { id: 1, url: pictures[0] } } : {}),
    image_count: pictures.length,
    poster: person.name,
    publishDate: getNow(),
    labels: editedAd?.labels ?? [],
    internal: {
      ...template.internal,
      listName: list,
      form,
      district,
      body: request.text('description') || request.text('body'),
      ...(editedAd ? {} : { promoted: false, featured: false, sold: false }),
      facts: [
        ...getDeviceDetailRows(request.number('device_make'), request.number('device_model')),
        ...getVehicleDetailRows(subcategory, (field) => request.text(field)),
      ],
    },
  };
  if (kind !== 'ad') {
    const { position, employment_type, years_of_experience } = getCommonJobFields(ad);
    Object.assign(ad, { position, employment_type });
    if (kind === 'jobseeker') Object.assign(ad, { years_of_experience, username: person.name });
  }
  market.items = [ad, ...market.items.filter((other) => other !== editedAd)];
  return request.respond<Infer<typeof mainSitePostingResponseSchema>>({
    nid: ad.id,
    publish_status: publishStatus,
    link: `/ads/${ad.id}`,
    message: '',
    ...(isDraft ? { is_draft: true } : {}),
  });
}

export const sitePostingRoutes = new Hono<Env>()
  .post('/upload-ad-image', (c) => storeUpload(c.var.request, 'files[field_picture_und_0]'))
  .post('/upload-company-logo', (c) => storeUpload(c.var.request, 'files[field_company_logo_und_0]'))
  .post('/upload-jobseeker-photo', (c) => storeUpload(c.var.request, 'files[field_jobseeker_photo_und_0]'))
  .post('/upload-jobseeker-cv', (c) => storeUpload(c.var.request, 'files[field_upload_cv_und_0]', false))
  .post('/create-ad', (c) => postSiteAd(c.var.request, 'ad', false))
  .post('/create-job', (c) => postSiteAd(c.var.request, 'job', false))
  .post('/create-jobseeker', (c) => postSiteAd(c.var.request, 'jobseeker', false))
  .post('/update-ad', (c) => postSiteAd(c.var.request, 'ad', true))
  .post('/update-job', (c) => postSiteAd(c.var.request, 'job', true))
  .post('/update-jobseeker', (c) => postSiteAd(c.var.request, 'jobseeker', true));

interface Picture {
  id: number;
  uri: string;
}

function getPostedImages({ fields }: ApiRequest, adId: number, oldPictures: readonly Picture[] = []): Picture[] {
  let lastId = Math.max(adId * 100 + 50, ...oldPictures.map(({ id }) => id));
  return (fields.imageOrders ?? fields.images ?? [])
    .filter(isPlainObject)
    .sort((a, b) => Number(a.sortOrder) - Number(b.sortOrder))
    .flatMap(({ uri, id, imageId = id }) => {
      if (imageId) return oldPictures.find((picture) => picture.id === Number(imageId)) ?? [];
      lastId += 1;
      return { id: lastId, uri: String(uri) };
    });
}

const replyWithPostedAd = (request: ApiRequest, adId: number, status: string, userId?: number) =>
  request.respond<Infer<typeof zelNextPostingResponseSchema>>({
    adId,
    status: Number(status),
    ...(userId ? { userId } : {}),
  });

/** An ad that is edited keeps its status, unless a test has set the next one. */
const getStatusAfterSave = (market: MarketData, editedAd?: { status: string }) =>
  market.nextAdStatuses.length || !editedAd ? takeNextStatus(market) : editedAd.status;

const getNewAdDefaults = (adId: number) => ({
  isFeatured: false,
  labels: [],
  styleGenerated: 1,
  urls: [{ urlAlias: `/${adId}` }],
});

function postCar(request: ApiRequest, editedCar?: Car) {
  const { market, signedInPerson: person } = request;
  const adId = editedCar?.adId ?? Math.max(...market.cars.map((car) => car.adId)) + 7;
  const oldPictures = editedCar?.images.map(({ image: { imageId: id, uri } }) => ({ id, uri }));
  const car: Car = {
    ...getNewAdDefaults(adId),
    isPromoted: false,
    isBasic: !person.company,
    publishDate: getNow(),
    ...editedCar,
    ...parseCarForm(request, editedCar),
    adId,
    ownerUid: person.uid,
    status: getStatusAfterSave(market, editedCar),
    images: getPostedImages(request, adId, oldPictures).map(({ id: imageId, uri }) => ({ image: { imageId, uri } })),
    user: toSellerRecord(person, getSignUpDate(market, person)),
    updatedAt: getNow(),
  };
  market.cars = [car, ...market.cars.filter((other) => other !== editedCar)];
  return replyWithPostedAd(request, adId, car.status);
}

export const vehiclePostingRoutes = new Hono<Env>()
  .post('/vehicles', (c) => postCar(c.var.request))
  .post('/vehicles/:id{\\d+}', (c) => {
    c.var.request.fields.id = [c.req.param('id')];
    return postCar(c.var.request, requireOwnCar(c.var.request));
  });

function postHome(request: ApiRequest, editedHome?: Home) {
  const { market, signedInPerson } = request;
  const selectedAgent = market.people.find(({ zelNextId }) => zelNextId === request.number('userId'));
  const person = selectedAgent && canManageAdsOf(signedInPerson, selectedAgent) ? selectedAgent : signedInPerson;
  const adId = editedHome?.adId ?? Math.max(...market.homes.map((home) => home.adId)) + 11;
  const home: Home = {
    ...getNewAdDefaults(adId),
    nearByAmenities: [],
    publishedDate: getNow(),
    ...editedHome,
    ...parsePropertyForm(request, editedHome),
    adId,
    ownerUid: person.uid,
    status: getStatusAfterSave(market, editedHome),
    images: getPostedImages(request, adId, editedHome?.images),
    user: toSellerRecord(person, getSignUpDate(market, person)),
    companyUser: undefined,
    modifiedDate: getNow(),
  };
  market.homes = [home, ...market.homes.filter((other) => other !== editedHome)];
  return replyWithPostedAd(request, adId, home.status, person.zelNextId);
}

export const propertyPostingRoutes = new Hono<Env>()
  .post('/properties', (c) => postHome(c.var.request))
  .post('/properties/:id{\\d+}', (c) => {
    return postHome(c.var.request, requireManagedProperty(c.var.request, Number(c.req.param('id'))).home);
  });
