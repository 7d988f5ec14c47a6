import { Hono } from 'hono';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import { isRecord } from '@/services/params';
import type { nextPostedAd, postedAd, uploadedFile } from '@/services/records/posting';
import type { Read } from '@/services/records/readers';
import { categories } from '../catalogue';
import { makes, yearOptions } from '../data/carModels';
import { deviceFacts } from '../data/devices';
import type { Home } from '../data/homes';
import { type Item, locationOf } from '../data/item';
import { pickedFacts } from '../data/otherVehicles';
import { looksAfter, type Person } from '../data/people';
import { places } from '../data/places';
import type { Market } from '../market';
import { type Asked, type Env, Refusal } from '../request';
import type { Address } from '../words';
import { keptHome, ownCar } from './owners';
import { keepPicture, pictureOf } from './uploads';

// Ads come in here. Of what a form holds, the lists and the ad's page show what stands in these tables.

const { PUBLISHED } = NEXT_AD_STATUS;
const now = () => new Date().toISOString();

/** The newer back ends describe the seller in each ad. */
const sellerOf = (before: unknown, { nextId, uid, name }: Person) => ({
  ...(isRecord(before) && before),
  id: nextId,
  userId: nextId,
  drupalUid: uid,
  name,
});

/** A test may say what becomes of the next ad. */
const nextState = ({ nextStates }: Market) => nextStates.shift() ?? PUBLISHED;

async function keep(asked: Asked, field: string, isPicture = true) {
  asked.signedIn;
  const form = await asked.c.req.formData();
  const order = Number(form.get('image_order') ?? 1);
  return asked.reply<Read<typeof uploadedFile>>({ ...(await keepPicture(asked, field, isPicture)), order });
}

/** The pictures in their order, new ones by the number of their upload and others by their place in the ad. */
function picturesIn(asked: Asked, item: Item | undefined, prefix: string): Address[] {
  const { url } = Object(item?.company_logo ?? item?.jobseeker_photo);
  const stored: Address[] = url ? [url] : (item?.pictures ?? []);
  const sent = Object.keys(asked.fields).filter((name) => name.startsWith(prefix) && name.endsWith('[fid]'));
  return sent
    .map((name) => ({ fid: asked.text(name), order: Number(asked.text(name.replace('[fid]', '[order]'))) }))
    .sort((one, other) => one.order - other.order)
    .flatMap(({ fid }) => pictureOf(asked.market, fid) ?? stored[Number(fid) - 1] ?? []);
}

/** The main site is told the last sub-category alone. */
function topCategoryOf(market: Market, sub: number) {
  return categories(market).find(({ subCategories }) => subCategories.some(({ id }) => id === sub))?.id;
}

const kinds = {
  ad: { type: 'classified', prefix: 'images' },
  job: { type: 'job', prefix: 'company_logo', category: CATEGORIES_IDS.Jobs },
  jobseeker: { type: 'jobseeker', prefix: 'photo', category: CATEGORIES_IDS.JobSeeker },
} as const;
type Kind = keyof typeof kinds;

function ownBefore(asked: Asked) {
  const nid = asked.number('nid') ?? asked.number('draft_nid');
  if (nid === undefined) return undefined;
  const item = asked.market.items.find(({ id }) => id === nid);
  if (item?.user_id !== asked.signedIn.uid) throw new Refusal(403, 'This is not your ad.');
  return item;
}

function post(asked: Asked, kind: Kind, isUpdate: boolean) {
  const { market } = asked;
  const person = asked.signedIn;
  const { type, prefix, ...where } = kinds[kind];
  const before = ownBefore(asked);
  const isDraft = asked.text('is_draft') === '1';
  const sub = asked.number('subcategoryId') ?? before?.subcategory_id ?? 0;
  const category = 'category' in where ? where.category : (topCategoryOf(market, sub) ?? before?.category_id);
  if (!category) throw new Refusal(422, 'Please choose a category.');
  if (!isDraft) asked.needed('title', 'Please enter a title.');

  const state = isDraft ? '' : isUpdate ? '2' : nextState(market);
  const shelf = state === PUBLISHED || state === '2' ? 'active' : 'draft';
  const pictures = picturesIn(asked, before, prefix);
  const template = before ?? market.items.find((item) => item.type === type && item.category_id === category)!;
  const form = Object.fromEntries(Object.keys(asked.fields).map((name) => [name, asked.texts(name)]));
  const area = asked.number('location') ?? asked.number('employer_location_tid');
  const place = places.find((one) => one.area[0] === area) ?? template.hidden.place;
  const item: Item = {
    ...template,
    location: locationOf(place),
    id: before?.id ?? Math.max(...market.items.map(({ id }) => id)) + 13,
    category_id: category,
    subcategory_id: sub,
    user_id: person.uid,
    type,
    title: asked.text('title'),
    price: asked.number('price') ?? '',
    price_visibility: '',
    pictures,
    cover_picture: pictures[0] ?? '',
    ...(kind === 'job' ? { company_logo: { id: 1, url: pictures[0] } } : {}),
    ...(kind === 'jobseeker' ? { jobseeker_photo: { id: 1, url: pictures[0] } } : {}),
    image_count: pictures.length,
    poster: person.name,
    publishDate: now(),
    labels: before?.labels ?? [],
    hidden: {
      ...template.hidden,
      shelf,
      form,
      place,
      body: asked.text('description') || asked.text('body') || template.hidden.body,
      ...(before ? {} : { promoted: false, featured: false, sold: false }),
      facts: [
        ...deviceFacts(asked.number('device_make'), asked.number('device_model')),
        ...pickedFacts(sub, (field) => asked.text(field)),
      ],
    },
  };
  market.items = [item, ...market.items.filter((one) => one !== before)];
  return asked.reply<Read<typeof postedAd>>({
    nid: item.id,
    publish_status: state,
    link: `/ads/${item.id}`,
    message: '',
    ...(isDraft ? { is_draft: true } : {}),
  });
}

export const sitePosting = new Hono<Env>()
  .post('/upload-ad-image', (c) => keep(c.var.asked, 'files[field_picture_und_0]'))
  .post('/upload-company-logo', (c) => keep(c.var.asked, 'files[field_company_logo_und_0]'))
  .post('/upload-jobseeker-photo', (c) => keep(c.var.asked, 'files[field_jobseeker_photo_und_0]'))
  .post('/upload-jobseeker-cv', (c) => keep(c.var.asked, 'files[field_upload_cv_und_0]', false))
  .post('/create-ad', (c) => post(c.var.asked, 'ad', false))
  .post('/create-job', (c) => post(c.var.asked, 'job', false))
  .post('/create-jobseeker', (c) => post(c.var.asked, 'jobseeker', false))
  .post('/update-ad', (c) => post(c.var.asked, 'ad', true))
  .post('/update-job', (c) => post(c.var.asked, 'job', true))
  .post('/update-jobseeker', (c) => post(c.var.asked, 'jobseeker', true));

interface SentPicture {
  uri?: unknown;
  sortOrder?: unknown;
  imageId?: unknown;
  id?: unknown;
}

const recordsIn = (body: unknown, name: string): SentPicture[] => {
  const sent = isRecord(body) ? body[name] : undefined;
  return Array.isArray(sent) ? sent.filter(isRecord) : [];
};

/** Paths come with the environment in front or without it. */
const stored = (uri: unknown) => String(uri).replace(/^(dev|qa|prod)\//, '');

/** New pictures and kept ones, in the order that the request gives them. */
function inOrder<Picture>(body: unknown, kept: readonly (Picture & { key: number })[], make: (uri: string) => Picture) {
  const orders = recordsIn(body, 'imageOrders');
  const news = recordsIn(body, 'images');
  if (!orders.length) return news.map(({ uri }) => make(stored(uri)));
  return [...orders]
    .sort((one, other) => Number(one.sortOrder) - Number(other.sortOrder))
    .flatMap(({ uri, id, imageId }) => {
      const known = kept.find(({ key }) => key === Number(imageId ?? id));
      return known ?? (uri && !id && !imageId ? make(stored(uri)) : []);
    });
}

const answer = (asked: Asked, adId: number, state: string, userId?: number) =>
  asked.reply<Read<typeof nextPostedAd>>({ adId, status: Number(state), ...(userId ? { userId } : {}) });

/** An update of a published ad leaves it published. */
const stateAfter = (market: Market, before?: { status: string }) =>
  market.nextStates.length || !before ? nextState(market) : before.status;

function postCar(asked: Asked, before?: ReturnType<typeof ownCar>) {
  const { market, signedIn: person, body } = asked;
  const make = makes.find(({ id }) => id === asked.number('makeId'));
  const model = make?.models.find(({ id }) => id === asked.number('modelId'));
  const trim = model?.trims.find(({ id }) => id === asked.number('trimId'));
  const year = yearOptions(market.start.getUTCFullYear()).find(({ id }) => id === asked.number('yearId'));
  const template = before ?? market.cars[0]!;
  if (!before && (!make || !model || !year)) throw new Refusal(422, 'Please choose make, model and year.');
  const adId = before?.adId ?? Math.max(...market.cars.map((car) => car.adId)) + 7;
  const state = stateAfter(market, before);
  const kept = (before?.images ?? []).map((picture) => ({ ...picture, key: picture.image.imageId }));
  let imageId = adId * 100 + 50;
  const car = {
    ...template,
    adId,
    ownerUid: person.uid,
    status: state,
    price: asked.number('price') ?? template.price,
    milage: asked.number('milage') ?? template.milage,
    title: asked.text('title') || [make?.name, model?.name, year?.name].filter(Boolean).join(' ') || template.title,
    description: asked.text('description') || template.description,
    ...(make ? { vehicleMake: { makeId: make.id, makeName: make.name } } : {}),
    ...(model ? { vehicleModel: { modelId: model.id, modelName: model.name } } : {}),
    ...(trim ? { vehicleTrim: { trimId: trim.id, trimName: trim.name } } : {}),
    ...(year ? { year: { yearId: year.id, yearName: year.name } } : {}),
    images: inOrder(body, kept, (uri) => {
      imageId += 1;
      return { image: { uri, imageId } };
    }).map(({ image }) => ({ image })),
    user: sellerOf(template.user, person),
    contactMobile_1: asked.text('contactMobile_1') || asked.text('contactMobile') || person.phone,
    publishDate: before?.publishDate ?? now(),
    updatedAt: now(),
    ...(before ? {} : { isPromoted: false, isFeatured: false, labels: [] }),
  };
  market.cars = [car, ...market.cars.filter((one) => one !== before)];
  return answer(asked, adId, state);
}

export const vehiclePosting = new Hono<Env>()
  .post('/vehicles', (c) => postCar(c.var.asked))
  .post('/vehicles/:id{\\d+}', (c) => {
    c.var.asked.fields.id = [c.req.param('id')];
    return postCar(c.var.asked, ownCar(c.var.asked));
  });

function postHome(asked: Asked, before?: Home) {
  const { market, signedIn, body } = asked;
  const chosen = market.people.find(({ nextId }) => nextId === asked.number('userId'));
  const person = chosen && looksAfter(signedIn, chosen) ? chosen : signedIn;
  const category = asked.number('purposeId') === undefined ? undefined : asked.number('categoryId');
  const type = asked.number('propertyTypeId');
  const likeIt = market.homes.filter((home) => home.propertyType.id === type);
  const template = before ?? likeIt.find((home) => home.category.id === category) ?? likeIt[0] ?? market.homes[0]!;
  const adId = before?.adId ?? Math.max(...market.homes.map((home) => home.adId)) + 11;
  const state = stateAfter(market, before);
  const kept = (before?.images ?? []).map((picture) => ({ ...picture, key: picture.id }));
  let id = adId * 100 + 50;
  const home = {
    ...template,
    adId,
    ownerUid: person.uid,
    status: state,
    title: asked.text('title') || template.title,
    description: asked.text('description') || template.description,
    price: asked.number('price') ?? template.price,
    images: inOrder(body, kept, (uri) => {
      id += 1;
      return { id, uri };
    }).map((picture) => ({ id: picture.id, uri: picture.uri })),
    user: sellerOf(template.user, person),
    companyUser: undefined,
    publishedDate: before?.publishedDate ?? now(),
    modifiedDate: now(),
    ...(before ? {} : { isFeatured: false, isPromoted: false, labels: [] }),
  };
  market.homes = [home, ...market.homes.filter((one) => one !== before)];
  return answer(asked, adId, state, person.nextId);
}

export const propertyPosting = new Hono<Env>()
  .post('/properties', (c) => postHome(c.var.asked))
  .post('/properties/:id{\\d+}', (c) => {
    return postHome(c.var.asked, keptHome(c.var.asked, Number(c.req.param('id'))).home);
  });
