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
import { getCategoryTree, servicePriceMeasures } from '../categoryTree';
import { type Car, toSellerRecord } from '../data/cars';
import { getDeviceDetailRows } from '../data/devices';
import { type District, districts, toLocationText } from '../data/districts';
import type { Home } from '../data/homes';
import { getCommonJobFields } from '../data/jobFields';
import { getVehicleDetailRows } from '../data/otherVehicles';
import { canManageAdsOf, getSignUpDate, type Person } from '../data/people';
import { priceOnRequest, type StoredSiteAd } from '../data/siteAd';
import { LocalizedText, type RelativeUrl } from '../localization';
import type { MarketData } from '../market';
import { type ApiRequest, type Env, HttpError } from '../request';
import { parseCarForm, parsePropertyForm } from './adForms';
import { requireManagedProperty, requireOwnCar } from './owners';
import { getUploadedPictureUrl, storeUploadedFile } from './uploads';

const { PUBLISHED } = NEXT_AD_STATUS;
/** The status that the main site returns for an edited ad. */
const UPDATED = '2';
/** The difference between the ids of two ads, in the demo data and for new ads. */
const ID_STEP = { siteAds: 13, cars: 7, homes: 11 };

const getNow = () => new Date().toISOString();

/** Tests can set the status of the next ads with `/dev/next-ads`. */
const takeNextStatus = ({ nextAdStatuses }: MarketData) => nextAdStatuses.shift() ?? PUBLISHED;

/** Stores an uploaded file before its ad is posted. The ad then refers to it by `fid`. */
async function replyWithStoredFile(request: ApiRequest, field: string, fileType: 'picture' | 'any' = 'picture') {
  request.requireSignedIn();
  const form = await request.c.req.formData();
  const order = Number(form.get('image_order') ?? 1);
  const storedFile = await storeUploadedFile(request, field, fileType);
  return request.respond<Infer<typeof uploadedFileSchema>>({ ...storedFile, order });
}

/** The only picture of a job or a job seeker, or all pictures of another ad. */
function getOldPictures(ad: StoredSiteAd): RelativeUrl[] {
  const { url } = Object(ad.company_logo ?? ad.jobseeker_photo);
  return url ? [url] : ad.pictures;
}

/**
 * Returns the posted pictures in order. They are sent as `images[0][fid]` and `images[0][order]`, or with another name
 * than `images`. The `fid` of a new picture is its upload id, that of an old one its position in the ad. Only new ones
 * are sent with their width.
 */
function getPostedPictures(request: ApiRequest, editedAd: StoredSiteAd | undefined, listName: string): RelativeUrl[] {
  const oldPictures = editedAd ? getOldPictures(editedAd) : [];
  const fidFields = Object.keys(request.fields).filter((name) => name.startsWith(listName) && name.endsWith('[fid]'));
  const postedPictures = fidFields.map((fidField) => {
    const fid = request.text(fidField);
    const isNew = request.text(fidField.replace('[fid]', '[width]')) !== '';
    return {
      url: isNew ? getUploadedPictureUrl(request.market, fid) : oldPictures[Number(fid) - 1],
      order: Number(request.text(fidField.replace('[fid]', '[order]'))),
    };
  });
  return postedPictures.sort((a, b) => a.order - b.order).flatMap(({ url }) => url ?? []);
}

/** Requests to the main site only contain the sub-category. */
function findTopCategory(market: MarketData, subcategory: number) {
  const topCategory = getCategoryTree(market).find(({ subCategories }) =>
    subCategories.some(({ id }) => id === subcategory),
  );
  return topCategory?.id;
}

/** The kinds of ads that users can post, by the name in the URL. */
const AD_KINDS = {
  ad: { type: 'classified', pictureList: 'images' },
  job: { type: 'job', pictureList: 'company_logo', fixedCategory: CATEGORIES_IDS.Jobs },
  jobseeker: { type: 'jobseeker', pictureList: 'photo', fixedCategory: CATEGORIES_IDS.JobSeeker },
} as const;
type AdKind = keyof typeof AD_KINDS;

/** Returns undefined if the request posts a new ad. */
function findEditedAd(request: ApiRequest) {
  const nid = request.number('nid') ?? request.number('draft_nid');
  if (nid === undefined) return undefined;
  const ad = request.market.items.find(({ id }) => id === nid);
  if (ad?.user_id !== request.requireSignedIn().uid) throw new HttpError(403, 'This is not your ad.');
  return ad;
}

/** For drafts without a location. */
const NO_LOCATION: District = { ...districts[0]!, area: [0, '', ''], lat: 0, lon: 0 };

/** Creates an ad of the main site, or replaces the edited one. */
function postSiteAd(request: ApiRequest, kind: AdKind, { isUpdate }: { isUpdate: boolean }) {
  const { market } = request;
  const person = request.requireSignedIn();
  const { type, pictureList } = AD_KINDS[kind];
  const editedAd = findEditedAd(request);
  const isDraft = request.text('is_draft') === '1';
  const subcategory = request.number('subcategoryId') ?? editedAd?.subcategory_id ?? 0;
  const category =
    kind === 'ad' ? (findTopCategory(market, subcategory) ?? editedAd?.category_id) : AD_KINDS[kind].fixedCategory;
  if (!category) throw new HttpError(422, 'Please choose a category.');
  if (!isDraft) request.requireText('title', 'Please enter a title.');

  let publishStatus = '';
  if (!isDraft) publishStatus = isUpdate ? UPDATED : takeNextStatus(market);
  const pictures = getPostedPictures(request, editedAd, pictureList);
  // The form doesn't have all fields of an ad: the others are copied from the edited ad, or from one of the same kind.
  const template = editedAd ?? market.items.find((ad) => ad.type === type && ad.category_id === category)!;
  const form = Object.fromEntries(Object.keys(request.fields).map((name) => [name, request.texts(name)]));
  const districtId = request.number('location') ?? request.number('employer_location_tid');
  const district = districts.find(({ area: [id] }) => id === districtId) ?? editedAd?.internal.district ?? NO_LOCATION;
  const ad: StoredSiteAd = {
    ...template,
    location: district === NO_LOCATION ? new LocalizedText('', '') : toLocationText(district),
    id: editedAd?.id ?? Math.max(...market.items.map(({ id }) => id)) + ID_STEP.siteAds,
    category_id: category,
    subcategory_id: subcategory,
    user_id: person.uid,
    type,
    title: request.text('title'),
    price: request.number('price') ?? '',
    price_measure: servicePriceMeasures[request.text('price_type')] ?? 'QAR',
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
      listName: publishStatus === PUBLISHED || publishStatus === UPDATED ? 'active' : 'draft',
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
  .post('/upload-ad-image', (c) => replyWithStoredFile(c.var.request, 'files[field_picture_und_0]'))
  .post('/upload-company-logo', (c) => replyWithStoredFile(c.var.request, 'files[field_company_logo_und_0]'))
  .post('/upload-jobseeker-photo', (c) => replyWithStoredFile(c.var.request, 'files[field_jobseeker_photo_und_0]'))
  .post('/upload-jobseeker-cv', (c) => replyWithStoredFile(c.var.request, 'files[field_upload_cv_und_0]', 'any'))
  .post('/create-ad', (c) => postSiteAd(c.var.request, 'ad', { isUpdate: false }))
  .post('/create-job', (c) => postSiteAd(c.var.request, 'job', { isUpdate: false }))
  .post('/create-jobseeker', (c) => postSiteAd(c.var.request, 'jobseeker', { isUpdate: false }))
  .post('/update-ad', (c) => postSiteAd(c.var.request, 'ad', { isUpdate: true }))
  .post('/update-job', (c) => postSiteAd(c.var.request, 'job', { isUpdate: true }))
  .post('/update-jobseeker', (c) => postSiteAd(c.var.request, 'jobseeker', { isUpdate: true }));

interface Picture {
  id: number;
  uri: string;
}

/**
 * Returns the posted pictures of a car or property in order. New pictures are sent with their path only, old ones with
 * their id: cars call it `imageId`, properties `id`.
 */
function getPostedImages({ fields }: ApiRequest, adId: number, oldPictures: readonly Picture[] = []): Picture[] {
  const postedImages = (fields.imageOrders ?? fields.images ?? [])
    .filter(isPlainObject)
    .sort((a, b) => Number(a.sortOrder) - Number(b.sortOrder));
  let lastId = Math.max(adId * 100 + 50, ...oldPictures.map(({ id }) => id));
  const pictures: Picture[] = [];
  for (const { uri, id, imageId = id } of postedImages) {
    if (imageId) {
      const oldPicture = oldPictures.find((picture) => picture.id === Number(imageId));
      if (oldPicture) pictures.push(oldPicture);
    } else {
      lastId += 1;
      pictures.push({ id: lastId, uri: String(uri) });
    }
  }
  return pictures;
}

const replyWithPostedAd = (request: ApiRequest, adId: number, status: string, userId?: number) =>
  request.respond<Infer<typeof zelNextPostingResponseSchema>>({
    adId,
    status: Number(status),
    ...(userId ? { userId } : {}),
  });

/** An edited ad keeps its status, unless a test has set the next one. */
function getStatusAfterSaving(market: MarketData, editedAd?: { status: string }) {
  const keepsStatus = editedAd && market.nextAdStatuses.length === 0;
  return keepsStatus ? editedAd.status : takeNextStatus(market);
}

const getNewAdDefaults = (adId: number) => ({
  isFeatured: false,
  labels: [],
  styleGenerated: 1,
  urls: [{ urlAlias: `/${adId}` }],
});

function postCar(request: ApiRequest, editedCar?: Car) {
  const { market } = request;
  const person = request.requireSignedIn();
  const adId = editedCar?.adId ?? Math.max(...market.cars.map((car) => car.adId)) + ID_STEP.cars;
  const oldPictures = editedCar?.images.map(({ image: { imageId: id, uri } }) => ({ id, uri }));
  const car: Car = {
    ...getNewAdDefaults(adId),
    isPromoted: false,
    // Private sellers can't change the make, model, trim and year later.
    isBasic: !person.company,
    publishDate: getNow(),
    ...editedCar,
    ...parseCarForm(request, editedCar),
    adId,
    ownerUid: person.uid,
    status: getStatusAfterSaving(market, editedCar),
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
    return postCar(c.var.request, requireOwnCar(c.var.request, Number(c.req.param('id'))));
  });

/** The head of an agency can post a property for one of its agents, who then owns the ad. */
function getPropertyOwner(request: ApiRequest): Person {
  const person = request.requireSignedIn();
  const selectedAgent = request.market.people.find(({ zelNextId }) => zelNextId === request.number('userId'));
  return selectedAgent && canManageAdsOf(person, selectedAgent) ? selectedAgent : person;
}

function postHome(request: ApiRequest, editedHome?: Home) {
  const { market } = request;
  const owner = getPropertyOwner(request);
  const adId = editedHome?.adId ?? Math.max(...market.homes.map((home) => home.adId)) + ID_STEP.homes;
  const home: Home = {
    ...getNewAdDefaults(adId),
    nearByAmenities: [],
    publishedDate: getNow(),
    ...editedHome,
    ...parsePropertyForm(request, editedHome),
    adId,
    ownerUid: owner.uid,
    status: getStatusAfterSaving(market, editedHome),
    images: getPostedImages(request, adId, editedHome?.images),
    user: toSellerRecord(owner, getSignUpDate(market, owner)),
    companyUser: undefined,
    modifiedDate: getNow(),
  };
  market.homes = [home, ...market.homes.filter((other) => other !== editedHome)];
  return replyWithPostedAd(request, adId, home.status, owner.zelNextId);
}

export const propertyPostingRoutes = new Hono<Env>()
  .post('/properties', (c) => postHome(c.var.request))
  .post('/properties/:id{\\d+}', (c) => {
    return postHome(c.var.request, requireManagedProperty(c.var.request, Number(c.req.param('id'))).home);
  });
