import { Hono } from 'hono';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { showroomsSchema as showroomList } from '@/services/records/categories';
import type { mainSiteAdListSchema } from '@/services/records/mainSiteAds';
import type { Infer } from '@/services/records/schema';
import { getShowroomOwners } from '../categoryTree';
import type { AdListName } from '../data/ownerActions';
import type { Person } from '../data/people';
import { showrooms, toSitePictureUrl } from '../data/pictureNames';
import type { StoredSiteAd } from '../data/siteAd';
import { type ApiRequest, type Env, getPage, matchesKeywords, sortByNewest } from '../request';
import { toSiteAdSummary } from '../responseRecords';
import { getActiveAds, requireSiteAd } from './siteAdLookups';

/** `sizeField` contains the number of ads that the app wants: requests for job seekers use another name for it. */
function replyWithFeaturedAds(request: ApiRequest, type: StoredSiteAd['type'], sizeField = 'number_of_ads'): Response {
  const category = request.requireNumber('category');
  const onlyPromoted = request.flag('promoted');
  const matchingAds = getActiveAds(request).filter(
    (ad) =>
      ad.type === type &&
      !ad.internal.sold &&
      (ad.category_id === category || ad.subcategory_id === category) &&
      (!onlyPromoted || ad.internal.promoted || ad.internal.featured),
  );
  const sortedAds = sortByNewest(matchingAds, (ad) => ad.publishDate);
  const { rows } = getPage(sortedAds, 1, request.number(sizeField));
  return replyWithAds(request, rows);
}

const replyWithAds = (request: ApiRequest, ads: readonly StoredSiteAd[]) =>
  request.respond<Infer<typeof mainSiteAdListSchema>>({ items: ads.map((ad) => toSiteAdSummary(request, ad)) });

/** Replies with the user's own ads, or with the active ads of the seller in `user_id`. */
function replyWithAdsOfOwner(request: ApiRequest, list: AdListName): Response {
  const sellerId = list === 'active' ? request.number('user_id') : undefined;
  const ownerId = sellerId || request.requireSignedIn().uid;
  const ads = request.market.items.filter(
    (ad) =>
      ad.user_id === ownerId && ad.internal.listName === list && matchesKeywords(request.text('keyword'), ad.title),
  );
  const sortedAds = sortByNewest(ads, (ad) => ad.publishDate);
  const { rows } = getPage(sortedAds, request.number('page'), request.number('number_of_ads'));
  return replyWithAds(request, rows);
}

const getFavourites = (request: ApiRequest) => request.market.items.filter((ad) => request.isFavourite('site', ad.id));

function toShowroomRecord(person: Person, category: number, subcategory: number) {
  const { district } = person;
  const [, districtInEnglish, districtInArabic] = district.area;
  const toAddressField = (field: string, value: string) => ({ field, value });
  return {
    id: person.uid,
    title: person.name,
    pictures: [toSitePictureUrl(showrooms[person.uid % showrooms.length]!)],
    path: `/showrooms/${person.username}`,
    poster: { uid: person.uid, name: person.name },
    category_id: category,
    subcategory_id: subcategory,
    phone: person.phone,
    email: person.mail,
    whatsapp: person.phone,
    url: `/showrooms/${person.username}`,
    location: {
      lat: district.lat,
      long: district.lon,
      name: districtInEnglish,
      translation: { en: districtInEnglish, ar: districtInArabic },
    },
    // Demo companies have no address: the numbers of the building and the street depend on the company's id.
    zones: toAddressField('zones', String(district.zone)),
    building: toAddressField('building', String(person.uid % 100)),
    street: toAddressField('street', String(200 + (person.uid % 100) * 5)),
  };
}

export const siteListRoutes = new Hono<Env>()
  .post('/featured-ads', (c) => replyWithFeaturedAds(c.var.request, 'classified'))
  .post('/featured-jobs', (c) => replyWithFeaturedAds(c.var.request, 'job'))
  .post('/featured-jobseekers', (c) => replyWithFeaturedAds(c.var.request, 'jobseeker', 'number_of_jobseekers'))
  .post('/profile-current-ads', (c) => replyWithAdsOfOwner(c.var.request, 'active'))
  .post('/profile-unpublished-ads', (c) => replyWithAdsOfOwner(c.var.request, 'draft'))
  .post('/profile-history-ads', (c) => replyWithAdsOfOwner(c.var.request, 'archive'))
  .post('/favourites', (c) => {
    const { request } = c.var;
    request.requireSignedIn();
    const { rows } = getPage(getFavourites(request), request.number('page'), request.number('number_of_ads'));
    return replyWithAds(request, rows);
  })
  .post('/get-favourites-count', (c) => {
    const { request } = c.var;
    request.requireSignedIn();
    return request.respond({ count: getFavourites(request).length });
  })
  .post('/update-favourite', (c) => {
    const { request } = c.var;
    const ad = requireSiteAd(request, 'entity_id', ['classified', 'job', 'jobseeker']);
    request.setFavourite('site', ad.id, request.requireText('action') !== '0');
    return request.respond({ status: true });
  })
  .post('/showrooms', (c) => {
    const { request } = c.var;
    const category = request.number('im_cl_category') ?? CATEGORIES_IDS.Vehicles;
    const subcategory = request.requireNumber('cl_category');
    const owners = getShowroomOwners(request.market, subcategory).filter((person) =>
      matchesKeywords(request.text('keyword'), person.name),
    );
    return request.respond<Infer<typeof showroomList>>({
      items: owners.map((person) => toShowroomRecord(person, category, subcategory)),
    });
  });
