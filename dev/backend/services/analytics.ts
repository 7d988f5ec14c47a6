import { Hono } from 'hono';
import { ANALYTIC_TYPE, ANALYTICS_LEAD, NEXT_VERTICALS } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { getObjectProperty } from '@/utils/ValueHelpers';
import type { MarketData } from '../market';
import { type ApiRequest, HttpError, parseBody } from '../request';

type Tree = { [key: string]: Tree | string };

/** Parses form fields such as `body[0][index][_id]=7` into nested objects. */
function parseNestedForm(form: URLSearchParams): Tree {
  // Objects without a prototype: in others, a key such as "__proto__" would have a special meaning.
  const root: Tree = Object.create(null);
  for (const [name, value] of form) {
    const path = name.split(/[[\]]+/).filter(Boolean);
    const lastKey = path.pop() ?? '';
    let node = root;
    for (const key of path) {
      const existing = node[key];
      const child: Tree = typeof existing === 'object' ? existing : Object.create(null);
      node[key] = child;
      node = child;
    }
    node[lastKey] = value;
  }
  return root;
}

/** The list is sent as JSON text, as an array, or as an object with the keys 0, 1, 2 and so on. */
function parseList(body: unknown): unknown[] {
  const list: unknown = typeof body === 'string' ? JSON.parse(body) : body;
  return Object.values(Object(list));
}

type AnalyticsRecord = {
  header: { index: { _index: string; _type: string; _id: string } };
  document: Record<'entity_id' | 'entity_uid' | 'bundle' | 'uid', string>;
};

const RECORD_TYPES = ['impression', 'view', 'call', 'sms', 'whatsapp', 'email', 'apply'];

/** Refuses a record that contradicts itself, or names an ad with another type or owner than it has. */
function checkRecord({ items, cars, homes, offers }: MarketData, { header, document }: AnalyticsRecord) {
  const { _index, _type, _id } = header.index;
  const { entity_id: adId, entity_uid: ownerId, bundle: adType, uid } = document;
  const isSameId = (id: number) => String(id) === adId;
  const siteAd = items.find(({ id }) => isSameId(id));
  const otherAd =
    [...cars, ...homes].find((ad) => isSameId(ad.adId)) ?? offers.find(({ offerId }) => isSameId(offerId));
  const isMainSiteAd =
    siteAd && [siteAd.type, 'drafts'].includes(adType) && [String(siteAd.user_id), ''].includes(ownerId);
  const isOtherAd = otherAd && adType === '' && String(getObjectProperty(otherAd.user, 'id')) === ownerId;
  const isValid =
    /^analytics-(dev|test|live)-\d{4}-\d\d-\d\d$/.test(_index) &&
    RECORD_TYPES.includes(_type) &&
    /^\d*$/.test(uid) &&
    _id === `U${uid}ETYPEnodeEID${adId}` &&
    (isMainSiteAd || isOtherAd);
  if (!isValid) throw new HttpError(422, `This record is wrong: ${JSON.stringify({ header, document })}`);
}

const LEADS: readonly string[] = Object.values(ANALYTICS_LEAD);
const SCREENS: readonly string[] = Object.values(NAVIGATION_SCREENS);

/** Stores an event of the shared service. Refuses it if a part is missing, or if its back end doesn't have the ads. */
export function storeAdEvent(request: ApiRequest) {
  const { cars, homes, offers } = request.market;
  const ids = {
    [NEXT_VERTICALS.VEHICLES]: cars.map(({ adId }) => adId),
    [NEXT_VERTICALS.PROPERTIES]: homes.map(({ adId }) => adId),
    [NEXT_VERTICALS.REWARDS]: offers.map(({ offerId }) => offerId),
  }[request.requireNumber('vertical')];
  const namedAds = [...request.numbers('adId'), ...request.numbers('impressions')];
  const isLead = request.requireNumber('type') === ANALYTIC_TYPE.LEAD;
  const lead = request.text('lead');
  const isValid =
    namedAds.length > 0 &&
    namedAds.every((id) => ids?.includes(id)) &&
    (isLead ? LEADS.includes(lead) && request.text('adId') : !lead) &&
    ['', ...SCREENS].includes(request.text('url'));
  if (!isValid) throw new HttpError(422, `This event is wrong: ${JSON.stringify(request.fields)}`);
  request.market.analytics.push({ vertical: request.number('vertical'), ...Object(request.body) });
}

/** The in-house analytics server. It receives a list in which each header is followed by its document. */
export const analytics = (market: MarketData) =>
  new Hono().post('/index.php', async (c) => {
    const payload = await parseBody(c);
    const fields = payload instanceof URLSearchParams ? parseNestedForm(payload) : payload;
    if (!/^[\w-]+$/.test(String(getObjectProperty(fields, 'token')))) throw new HttpError(422, 'The token is missing.');
    const entries = parseList(getObjectProperty(fields, 'body'));
    for (let index = 0; index + 1 < entries.length; index += 2) {
      const record = { header: entries[index], document: entries[index + 1] } as AnalyticsRecord;
      checkRecord(market, record);
      market.analytics.push(record);
    }
    return c.json({});
  });
