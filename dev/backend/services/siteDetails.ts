import { Hono } from 'hono';
import type { MainSiteAdResponse } from '@/services/records/mainSiteAds';
import { districts } from '../data/districts';
import type { StoredSiteAd } from '../data/siteAd';
import { type ApiRequest, type Env, HttpError } from '../request';
import { toSiteAdSummary } from '../responseRecords';
import { toSiteAdDetails } from '../siteAdDetails';
import { getActiveAds, requireSiteAd } from './siteAdLookups';

/** Returns up to six ads of the same category, first those of the same sub-category. */
const getRelatedAds = (request: ApiRequest, ad: StoredSiteAd) =>
  getActiveAds(request)
    .filter((candidate) => candidate.id !== ad.id && candidate.category_id === ad.category_id)
    .sort((a, b) => Number(b.subcategory_id === ad.subcategory_id) - Number(a.subcategory_id === ad.subcategory_id))
    .slice(0, 6)
    .map((relatedAd) => toSiteAdSummary(request, relatedAd));

/** Unpublished ads are only returned to requests with `unpublished`. */
function requireClassified(request: ApiRequest) {
  const ad = requireSiteAd(request, 'id', ['classified']);
  if (ad.internal.listName === 'draft' && !request.number('unpublished'))
    throw new HttpError(404, 'This ad is not published yet.');
  return ad;
}

function replyWithJobDetails(request: ApiRequest, type: StoredSiteAd['type']) {
  const ad = requireSiteAd(request, 'entity_id', [type]);
  return request.respond<MainSiteAdResponse>({
    item: toSiteAdDetails(request, ad),
    related: getRelatedAds(request, ad),
  });
}

/** Zones that simulate failures of the address search: an error message, and a response without coordinates. */
const UNKNOWN_ZONE = 57;
const EMPTY_RESPONSE_ZONE = 91;

/** Moves the centre of the district slightly, depending on street or building number, so that addresses differ. */
function toCoordinate(centre: number, streetOrBuilding: string) {
  const number = Number.parseInt(streetOrBuilding, 10) || 0;
  return Number((centre + (number % 100) / 50_000).toFixed(5));
}

function findAddress(request: ApiRequest) {
  const district = districts.find(({ area: [id] }) => id === request.number('location_tid'));
  // The zone is sent as a text such as "Zone 66", or not at all.
  const zone = Number(/\d+/.exec(request.text('zone'))?.[0] ?? district?.zone);
  if (!district || zone === UNKNOWN_ZONE)
    return request.respond({ status: false, message: 'This address was not found on the map.' });
  if (zone === EMPTY_RESPONSE_ZONE) return request.respond({ status: true });
  return request.respond({
    status: true,
    long: toCoordinate(district.lon, request.text('street')),
    // The app accepts a number and a text here, so the response has one of each.
    lat: String(toCoordinate(district.lat, request.text('building'))),
  });
}

export const siteDetailRoutes = new Hono<Env>()
  .post('/detail-ads', (c) => {
    const ad = requireClassified(c.var.request);
    return c.var.request.respond<MainSiteAdResponse>({
      item: toSiteAdDetails(c.var.request, ad),
      related_ads: getRelatedAds(c.var.request, ad),
    });
  })
  .post('/detail-drafts', (c) => {
    const ad = requireSiteAd(c.var.request, 'id', ['classified', 'job', 'jobseeker']);
    return c.var.request.respond<MainSiteAdResponse>({
      item: { ...toSiteAdDetails(c.var.request, ad), type: ad.type, draft_id: ad.id },
    });
  })
  .post('/detail-job', (c) => replyWithJobDetails(c.var.request, 'job'))
  .post('/detail-jobseeker', (c) => replyWithJobDetails(c.var.request, 'jobseeker'))
  .post('/report', (c) => {
    c.var.request.requireText('entity_id');
    return c.var.request.respond({ status: true, message: 'Thank you. We will look at this ad.' });
  })
  .post('/report-user', (c) => {
    c.var.request.requireText('user_id');
    return c.var.request.respond({ status: true, message: 'Thank you. We will look at what this seller does.' });
  })
  .post('/block-user', (c) => {
    c.var.request.requireText('user_id');
    return c.var.request.respond({ status: true, message: 'Your request has been received.' });
  })
  .get('/address-find', (c) => findAddress(c.var.request));
