import { Hono } from 'hono';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import type { FilterOrderEntry, OptionsByField } from '@/services/records/options';
import type { PropertyAd, PropertyLocations, propertyAdsSchema } from '@/services/records/properties';
import type { Infer } from '@/services/records/schema';
import { getObjectProperty } from '@/utils/ValueHelpers';
import { districts, foreignCities } from '../data/districts';
import { propertyFilters } from '../data/filters';
import type { Home } from '../data/homes';
import { canManageAdsOf } from '../data/people';
import { propertyOptions } from '../data/propertyKinds';
import {
  LocalizedText,
  type Option,
  options,
  type ResponseData,
  type Translation,
  toNamedOption,
} from '../localization';
import { type ApiRequest, type Env, HttpError, matchesKeywords, page } from '../request';
import { toPropertyDetails, toPropertySummary } from '../responseRecords';
import { propertyOwnerRoutes, requireManagedProperty } from './owners';
import { propertyPaymentRoutes } from './payments';
import { propertyPostingRoutes } from './posting';
import { propertyPermissionRoutes } from './postingPermissions';
import { createUploadUrls } from './uploads';

const comparators: Record<string, (a: Home, b: Home) => number> = {
  price_asc: (a, b) => a.price - b.price,
  price_desc: (a, b) => b.price - a.price,
  createdDate_desc: (a, b) => b.publishedDate.localeCompare(a.publishedDate),
  createdDate_asc: (a, b) => a.publishedDate.localeCompare(b.publishedDate),
  modifiedDate_desc: (a, b) => b.modifiedDate.localeCompare(a.modifiedDate),
  modifiedDate_asc: (a, b) => a.modifiedDate.localeCompare(b.modifiedDate),
};

const compareByDefault = (a: Home, b: Home) =>
  Number(b.isFeatured) - Number(a.isFeatured) || b.publishedDate.localeCompare(a.publishedDate);

function createFilter(request: ApiRequest): (home: Home) => boolean {
  const matchesAny = (key: string, value: (home: Home) => unknown) => {
    const wantedIds = request.texts(key);
    return (home: Home) => wantedIds.length === 0 || wantedIds.includes(String(value(home)));
  };
  const getOptionId = (home: Home, name: string) => (home[name] as { id?: number } | undefined)?.id;
  const optionFilters = [
    matchesAny('category', (home) => home.category.id),
    matchesAny('propertyTypeIds', (home) => home.propertyType.id),
    matchesAny('areaIds', (home) => home.location.area?.id),
    matchesAny('cityIds', (home) => home.location.city.id),
    matchesAny('countryIds', (home) => home.location.country.id),
    matchesAny('bedroomIds', (home) => getOptionId(home, 'bedroom')),
    matchesAny('bathroomIds', (home) => getOptionId(home, 'bathroom')),
    matchesAny('furnishingIds', (home) => getOptionId(home, 'furnishing')),
    matchesAny('isFeatured', (home) => home.isFeatured),
    matchesAny('hasInternet', (home) => home.hasInternet === true),
    matchesAny('hasKahramaa', (home) => home.hasKahramaa === true),
    matchesAny('userId', (home) => (home.user as { id: number }).id),
    matchesAny('companyUserId', (home) => (home.companyUser as { id: number } | undefined)?.id),
  ];
  const features = request.numbers('featureIds');
  const minPrice = request.number('priceMin') ?? 0;
  const maxPrice = request.number('priceMax') ?? Number.POSITIVE_INFINITY;
  const excludedIds = request.numbers('excludeAdIds');
  const keywords = request.text('keywords');
  return (home) =>
    !excludedIds.includes(home.adId) &&
    home.price >= minPrice &&
    home.price <= maxPrice &&
    optionFilters.every((matchesOption) => matchesOption(home)) &&
    features.every((id) => home.features.some((feature) => feature.id === id)) &&
    matchesKeywords(keywords, home.title, home.description, home.location, home.propertyType);
}

/**
 * Requests for related ads contain the property type, bedrooms and location of the current ad. Ads with the most
 * matches come first.
 */
function createRelatedComparator(request: ApiRequest): ((a: Home, b: Home) => number) | undefined {
  const wantedNames = ['propertyTypes', 'bedrooms', 'areaNames', 'cityNames', 'zoneNames', 'countryNames'].map((name) =>
    request.texts(name),
  );
  if (!wantedNames.some(({ length }) => length)) return undefined;
  const countMatches = ({ propertyType, bedroom, location: { area, city, zone, country } }: Home) =>
    [propertyType, bedroom, area, city, zone, country].filter((field, index) => hasName(field, wantedNames[index]!))
      .length;
  return (a, b) => countMatches(b) - countMatches(a) || compareByDefault(a, b);
}

const hasName = (field: unknown, names: readonly string[]) => {
  const name = getObjectProperty(field, 'name');
  return names.some((wantedName) => (name instanceof LocalizedText ? [name.en, name.ar] : [name]).includes(wantedName));
};

function replyWithProperties(
  request: ApiRequest,
  homes: readonly Home[],
  toRecord: (home: Home) => ResponseData<PropertyAd> = (home) => toPropertySummary(request, home),
) {
  const sorted = [...homes].sort(
    comparators[request.text('sort_by')] ?? createRelatedComparator(request) ?? compareByDefault,
  );
  const { rows, total } = page(sorted, request.number('cur_page'), request.number('per_page'));
  return request.respond<Infer<typeof propertyAdsSchema>>({ ads: rows.map(toRecord), meta: { totalResults: total } });
}

function requireProperty(request: ApiRequest, id: number): Home {
  const home = request.market.homes.find((candidate) => candidate.adId === id);
  if (!home) throw new HttpError(404, 'This property is no longer here.');
  return home;
}

const AMOUNT_FIELDS: Record<string, { translation: Translation; suffix: string }> = {
  Cash: { translation: { en: 'Amount', ar: 'المبلغ' }, suffix: 'QAR' },
  Percentage: { translation: { en: 'Share of the price', ar: 'النسبة من السعر' }, suffix: '%' },
};

/** Options such as "Cash" need an amount: adds the field in which the app sends it. */
const addAmountFields = (options: readonly Option[], fieldName: string) =>
  options.map((option) => {
    const amount = AMOUNT_FIELDS[option.name];
    return amount ? { ...option, dependent: { name: fieldName, label: option.name, ...amount } } : option;
  });

export const properties = new Hono<Env>()
  .route('/', propertyOwnerRoutes)
  .route('/', propertyPaymentRoutes)
  .route('/', propertyPostingRoutes)
  .route('/', propertyPermissionRoutes)
  .get('/properties', (c) => {
    const { request } = c.var;
    return replyWithProperties(
      request,
      request.market.homes.filter((home) => home.status === NEXT_AD_STATUS.PUBLISHED).filter(createFilter(request)),
    );
  })
  .get('/properties/id', (c) => {
    const { request } = c.var;
    const home = requireProperty(request, request.id('id'));
    const category = request.number('categoryId');
    if (category !== undefined && category !== home.category.id)
      throw new HttpError(404, 'This property is no longer here.');
    return request.respond<PropertyAd>(toPropertyDetails(request, home));
  })
  .get('/properties/generateSignedURL', (c) => c.var.request.respond(createUploadUrls(c.var.request, 'properties')))
  .get('/user-favorites', (c) => {
    const { request } = c.var;
    request.signedInPerson;
    return request.respond(request.numbers('adIds').filter((id) => request.isFavourite('properties', id)));
  })
  .get('/user-favorites/ads', (c) => {
    const { request } = c.var;
    request.signedInPerson;
    const saved = request.market.homes.filter((home) => request.isFavourite('properties', home.adId));
    return replyWithProperties(request, saved, (home) => ({
      ...toPropertySummary(request, home),
      images: home.images[0],
    }));
  })
  .post('/user-favorites/mark', (c) => {
    const { request } = c.var;
    request.setFavourite('properties', requireProperty(request, request.id('adId')).adId, true);
    return request.respond({ message: 'Saved.' }, 201);
  })
  .post('/user-favorites/un-mark', (c) => {
    c.var.request.setFavourite('properties', c.var.request.id('adId'), false);
    return c.var.request.respond({ message: 'Removed.' });
  })
  .get('/dashboard', (c) => {
    const { request } = c.var;
    const ownerUids = request.market.people
      .filter((owner) => canManageAdsOf(request.signedInPerson, owner))
      .map(({ uid }) => uid);
    const status = request.texts('status');
    const ownHomes = request.market.homes.filter(
      (home) => ownerUids.includes(home.ownerUid) && (status.length === 0 || status.includes(home.status)),
    );
    return replyWithProperties(
      request,
      ownHomes.filter((home) => matchesKeywords(request.text('keyword'), home.title)),
    );
  })
  .get('/dashboard/:id/preview', (c) => {
    const { request } = c.var;
    const { home } = requireManagedProperty(request, Number(c.req.param('id')));
    const { location, ...details } = toPropertyDetails(request, home);
    const { geo, ...addressFields } = location;
    return request.respond<PropertyAd>({
      contactEmail: request.signedInPerson.mail,
      ...details,
      ...addressFields,
      latitude: geo?.lat,
      longitude: geo?.lon,
      isPublish: home.status === NEXT_AD_STATUS.PUBLISHED,
    });
  })
  .get('/filters', (c) => {
    const optionLists = Object.fromEntries(
      Object.entries(propertyOptions).map(([name, rows]) => [name, options(rows)]),
    );
    const { commission = [], downPayment = [] } = optionLists;
    return c.var.request.respond<OptionsByField>({
      ...optionLists,
      feature: propertyOptions.feature.map(toNamedOption),
      commission: addAmountFields(commission, 'commissionValue'),
      downPayment: addAmountFields(downPayment, 'downpaymentValue'),
    });
  })
  .get('/filters/order', (c) => c.var.request.respond<readonly FilterOrderEntry[]>(propertyFilters))
  .get('/filters/locations', (c) => {
    const { request } = c.var;
    return request.respond<PropertyLocations>(
      request.flag('international')
        ? foreignCities.map(({ city, country }) => ({ ...toNamedOption(city), country: toNamedOption(country) }))
        : districts.map(({ area, city, zone }) => ({
            ...toNamedOption(area),
            city: toNamedOption(city),
            zones: [{ id: zone }],
          })),
    );
  })
  .get('/filters/location/coordinates', (c) => {
    const { request } = c.var;
    const [zone, city] = [request.number('zoneId'), request.number('cityId')];
    const location = city
      ? foreignCities.find(
          (location) => location.city[0] === city && location.country[0] === request.number('countryId'),
        )
      : districts.find((location) => location.zone === zone);
    return request.respond(location ? [location.lat, location.lon] : []);
  });
