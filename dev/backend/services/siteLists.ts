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
import { type ApiRequest, type Env, matchesKeywords, page, sortByNewest } from '../request';
import { toSiteAdSummary } from '../responseRecords';
import { active, requireSiteAd } from './siteAdLookups';

function replyWithFeaturedAds(
  request: ApiRequest,
  types: readonly StoredSiteAd['type'][],
  sizeParameter: string,
): Response {
  const category = request.id('category');
  const matchingAds = active(request).filter(
    (ad) =>
      types.includes(ad.type) &&
      !ad.internal.sold &&
      (ad.category_id === category || ad.subcategory_id === category) &&
      (!request.flag('promoted') || ad.internal.promoted || ad.internal.featured),
  );
  const sortedAds = sortByNewest(matchingAds, (ad) => ad.publishDate);
  return request.respond<Infer<typeof mainSiteAdListSchema>>({
    items: page(sortedAds, 1, request.number(sizeParameter)).rows.map((ad) => toSiteAdSummary(request, ad)),
  });
}

/** The user's own ads, or the published ads of the seller with the id `user_id`. */
function replyWithAdsOfOwner(request: ApiRequest, list: AdListName): Response {
  const owner = (list === 'active' && request.number('user_id')) || request.signedInPerson.uid;
  const ads = request.market.items.filter(
    (ad) => ad.user_id === owner && ad.internal.listName === list && matchesKeywords(request.text('keyword'), ad.title),
  );
  const { rows: pageRows } = page(
    sortByNewest(ads, (ad) => ad.publishDate),
    request.number('page'),
    request.number('number_of_ads'),
  );
  return request.respond<Infer<typeof mainSiteAdListSchema>>({
    items: pageRows.map((ad) => toSiteAdSummary(request, ad)),
  });
}

function toShowroomRecord(person: Person, category: number, subcategory: number) {
  const { district } = person;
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
      name: district.area[1],
      translation: { en: district.area[1], ar: district.area[2] },
    },
    zones: toAddressField('zones', String(district.zone)),
    building: toAddressField('building', String(person.uid % 100)),
    street: toAddressField('street', String(200 + (person.uid % 100) * 5)),
  };
}

export const siteListRoutes = new Hono<Env>()
  .post('/featured-ads', (c) => replyWithFeaturedAds(c.var.request, ['classified'], 'number_of_ads'))
  .post('/featured-jobs', (c) => replyWithFeaturedAds(c.var.request, ['job'], 'number_of_ads'))
  .post('/featured-jobseekers', (c) => replyWithFeaturedAds(c.var.request, ['jobseeker'], 'number_of_jobseekers'))
  .post('/profile-current-ads', (c) => replyWithAdsOfOwner(c.var.request, 'active'))
  .post('/profile-unpublished-ads', (c) => replyWithAdsOfOwner(c.var.request, 'draft'))
  .post('/profile-history-ads', (c) => replyWithAdsOfOwner(c.var.request, 'archive'))
  .post('/favourites', (c) => {
    const { request } = c.var;
    request.signedInPerson;
    const saved = request.market.items.filter((ad) => request.isFavourite('site', ad.id));
    return request.respond<Infer<typeof mainSiteAdListSchema>>({
      items: page(saved, request.number('page'), request.number('number_of_ads')).rows.map((ad) =>
        toSiteAdSummary(request, ad),
      ),
    });
  })
  .post('/get-favourites-count', (c) => {
    const { request } = c.var;
    request.signedInPerson;
    return request.respond({ count: request.market.items.filter((ad) => request.isFavourite('site', ad.id)).length });
  })
  .post('/update-favourite', (c) => {
    const { request } = c.var;
    const ad = requireSiteAd(request, 'entity_id', ['classified', 'job', 'jobseeker']);
    request.setFavourite('site', ad.id, request.requiredText('action') !== '0');
    return request.respond({ status: true });
  })
  .post('/showrooms', (c) => {
    const { request } = c.var;
    const category = request.number('im_cl_category') ?? CATEGORIES_IDS.Vehicles;
    const subcategory = request.id('cl_category');
    const owners = getShowroomOwners(request.market, subcategory).filter((person) =>
      matchesKeywords(request.text('keyword'), person.name),
    );
    return request.respond<Infer<typeof showroomList>>({
      items: owners.map((person) => toShowroomRecord(person, category, subcategory)),
    });
  });
