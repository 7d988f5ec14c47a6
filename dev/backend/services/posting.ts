import { Hono } from 'hono';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import type { newerBackEndPostedAdSchema, postedAdSchema, uploadedFileSchema } from '@/services/records/posting';
import type { Infer } from '@/services/records/schema';
import { isPlainObject } from '@/services/requestParams';
import { categories } from '../catalogue';
import { type Car, sellerOf } from '../data/cars';
import { deviceFacts } from '../data/devices';
import { locationOf } from '../data/givenTo';
import type { Home } from '../data/homes';
import { type Item, onRequest } from '../data/item';
import { chosenInBoth } from '../data/jobChoices';
import { pickedFacts } from '../data/otherVehicles';
import { joined, looksAfter } from '../data/people';
import { type Place, places } from '../data/places';
import type { Market } from '../market';
import { type Asked, type Env, Refusal } from '../request';
import { type Address, Words } from '../words';
import { keptHome, ownCar } from './owners';
import { sentCar, sentHome } from './sentAds';
import { keepPicture, pictureOf } from './uploads';

// Ads come in here. Of what a form holds, the lists and the ad's page show what stands in these tables.

const { PUBLISHED } = NEXT_AD_STATUS;
const now = () => new Date().toISOString();

/** A test may say what becomes of the next ad. */
const nextState = ({ nextStates }: Market) => nextStates.shift() ?? PUBLISHED;

async function keep(asked: Asked, field: string, isPicture = true) {
  asked.signedIn;
  const form = await asked.c.req.formData();
  const order = Number(form.get('image_order') ?? 1);
  return asked.reply<Infer<typeof uploadedFileSchema>>({ ...(await keepPicture(asked, field, isPicture)), order });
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

/** Where a draft is that does not say so yet. */
const nowhere: Place = { ...places[0]!, area: [0, '', ''], lat: 0, lon: 0 };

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
  const place = places.find((one) => one.area[0] === area) ?? before?.hidden.place ?? nowhere;
  const item: Item = {
    ...template,
    location: place === nowhere ? new Words('', '') : locationOf(place),
    id: before?.id ?? Math.max(...market.items.map(({ id }) => id)) + 13,
    category_id: category,
    subcategory_id: sub,
    user_id: person.uid,
    type,
    title: asked.text('title'),
    price: asked.number('price') ?? '',
    price_visibility: asked.flag('price_frequency') ? onRequest : '',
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
      body: asked.text('description') || asked.text('body'),
      ...(before ? {} : { promoted: false, featured: false, sold: false }),
      facts: [
        ...deviceFacts(asked.number('device_make'), asked.number('device_model')),
        ...pickedFacts(sub, (field) => asked.text(field)),
      ],
    },
  };
  if (kind !== 'ad') {
    // What lists say of work.
    const { position, employment_type, years_of_experience } = chosenInBoth(item);
    Object.assign(item, { position, employment_type });
    if (kind === 'jobseeker') Object.assign(item, { years_of_experience, username: person.name });
  }
  market.items = [item, ...market.items.filter((one) => one !== before)];
  return asked.reply<Infer<typeof postedAdSchema>>({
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

interface Picture {
  id: number;
  uri: string;
}

/** New pictures and kept ones, in the order that the request gives them. */
function orderedPictures({ fields }: Asked, adId: number, kept: readonly Picture[] = []): Picture[] {
  let last = Math.max(adId * 100 + 50, ...kept.map(({ id }) => id));
  return (fields.imageOrders ?? fields.images ?? [])
    .filter(isPlainObject)
    .sort((one, other) => Number(one.sortOrder) - Number(other.sortOrder))
    .flatMap(({ uri, id, imageId = id }) => {
      if (imageId) return kept.find((picture) => picture.id === Number(imageId)) ?? [];
      last += 1;
      return { id: last, uri: String(uri) };
    });
}

const answer = (asked: Asked, adId: number, state: string, userId?: number) =>
  asked.reply<Infer<typeof newerBackEndPostedAdSchema>>({ adId, status: Number(state), ...(userId ? { userId } : {}) });

/** An update of a published ad leaves it published. */
const stateAfter = (market: Market, before?: { status: string }) =>
  market.nextStates.length || !before ? nextState(market) : before.status;

/** What nobody writes: a new ad begins with it. */
const fresh = (adId: number) => ({
  isFeatured: false,
  labels: [],
  styleGenerated: 1,
  urls: [{ urlAlias: `/${adId}` }],
});

function postCar(asked: Asked, before?: Car) {
  const { market, signedIn: person } = asked;
  const adId = before?.adId ?? Math.max(...market.cars.map((car) => car.adId)) + 7;
  const kept = before?.images.map(({ image: { imageId: id, uri } }) => ({ id, uri }));
  const car: Car = {
    ...fresh(adId),
    isPromoted: false,
    isBasic: !person.company,
    publishDate: now(),
    ...before,
    ...sentCar(asked, before),
    adId,
    ownerUid: person.uid,
    status: stateAfter(market, before),
    images: orderedPictures(asked, adId, kept).map(({ id: imageId, uri }) => ({ image: { imageId, uri } })),
    user: sellerOf(person, joined(market, person)),
    updatedAt: now(),
  };
  market.cars = [car, ...market.cars.filter((one) => one !== before)];
  return answer(asked, adId, car.status);
}

export const vehiclePosting = new Hono<Env>()
  .post('/vehicles', (c) => postCar(c.var.asked))
  .post('/vehicles/:id{\\d+}', (c) => {
    c.var.asked.fields.id = [c.req.param('id')];
    return postCar(c.var.asked, ownCar(c.var.asked));
  });

function postHome(asked: Asked, before?: Home) {
  const { market, signedIn } = asked;
  const chosen = market.people.find(({ nextId }) => nextId === asked.number('userId'));
  const person = chosen && looksAfter(signedIn, chosen) ? chosen : signedIn;
  const adId = before?.adId ?? Math.max(...market.homes.map((home) => home.adId)) + 11;
  const home: Home = {
    ...fresh(adId),
    nearByAmenities: [],
    publishedDate: now(),
    ...before,
    ...sentHome(asked, before),
    adId,
    ownerUid: person.uid,
    status: stateAfter(market, before),
    images: orderedPictures(asked, adId, before?.images),
    user: sellerOf(person, joined(market, person)),
    companyUser: undefined,
    modifiedDate: now(),
  };
  market.homes = [home, ...market.homes.filter((one) => one !== before)];
  return answer(asked, adId, home.status, person.nextId);
}

export const propertyPosting = new Hono<Env>()
  .post('/properties', (c) => postHome(c.var.asked))
  .post('/properties/:id{\\d+}', (c) => {
    return postHome(c.var.asked, keptHome(c.var.asked, Number(c.req.param('id'))).home);
  });
