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
import { type ApiRequest, type Env, getPage, HttpError, matchesKeywords } from '../request';
import { toPropertyDetails, toPropertySummary } from '../responseRecords';
import { propertyOwnerRoutes, requireManagedProperty } from './owners';
import { propertyPaymentRoutes } from './payments';
import { propertyPostingRoutes } from './posting';
import { propertyPermissionRoutes } from './postingPermissions';
import { createUploadUrls } from './uploads';

const { PUBLISHED, SOLD } = NEXT_AD_STATUS;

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
  const matchesAny = (field: string, getValue: (home: Home) => unknown) => {
    const wantedValues = request.texts(field);
    return (home: Home) => wantedValues.length === 0 || wantedValues.includes(String(getValue(home)));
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
    // Whether the price includes water and electricity, which Kahramaa supplies.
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

/** The fields of a request for ads like the current one: they contain its property type, bedrooms and location. */
const RELATED_AD_FIELDS = ['propertyTypes', 'bedrooms', 'areaNames', 'cityNames', 'zoneNames', 'countryNames'];

/**
 * Puts the ads first that have the most in common with the current one. Returns undefined if the request isn't for
 * related ads.
 */
function createRelatedComparator(request: ApiRequest): ((a: Home, b: Home) => number) | undefined {
  if (RELATED_AD_FIELDS.every((field) => request.texts(field).length === 0)) return undefined;
  const countMatches = ({ propertyType, bedroom, location }: Home) => {
    const matches = [
      hasName(propertyType, request.texts('propertyTypes')),
      hasName(bedroom, request.texts('bedrooms')),
      hasName(location.area, request.texts('areaNames')),
      hasName(location.city, request.texts('cityNames')),
      hasName(location.zone, request.texts('zoneNames')),
      hasName(location.country, request.texts('countryNames')),
    ];
    return matches.filter(Boolean).length;
  };
  return (a, b) => countMatches(b) - countMatches(a) || compareByDefault(a, b);
}

/** Whether an option, such as a city, has one of these names. A translated option matches in both languages. */
function hasName(option: unknown, wantedNames: readonly string[]) {
  const name = getObjectProperty(option, 'name');
  const ownNames = name instanceof LocalizedText ? [name.en, name.ar] : [name];
  return wantedNames.some((wantedName) => ownNames.includes(wantedName));
}

function replyWithProperties(
  request: ApiRequest,
  homes: readonly Home[],
  toRecord: (home: Home) => ResponseData<PropertyAd> = (home) => toPropertySummary(request, home),
) {
  const sorted = [...homes].sort(
    comparators[request.text('sort_by')] ?? createRelatedComparator(request) ?? compareByDefault,
  );
  const { rows, total } = getPage(sorted, request.number('cur_page'), request.number('per_page'));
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

/** Options such as "Cash" need an amount: adds the form field that the app then shows below the option. */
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
    const publishedHomes = request.market.homes.filter((home) => home.status === PUBLISHED);
    return replyWithProperties(request, publishedHomes.filter(createFilter(request)));
  })
  .get('/properties/id', (c) => {
    const { request } = c.var;
    const home = requireProperty(request, request.requireNumber('id'));
    const category = request.number('categoryId');
    // Owners see their unpublished properties through `/dashboard/:id/preview`.
    const isPublic = home.status === PUBLISHED || home.status === SOLD;
    if (!isPublic || (category !== undefined && category !== home.category.id))
      throw new HttpError(404, 'This property is no longer here.');
    return request.respond<PropertyAd>(toPropertyDetails(request, home));
  })
  .get('/properties/generateSignedURL', (c) => c.var.request.respond(createUploadUrls(c.var.request, 'properties')))
  .get('/user-favorites', (c) => {
    const { request } = c.var;
    request.requireSignedIn();
    return request.respond(request.numbers('adIds').filter((id) => request.isFavourite('properties', id)));
  })
  .get('/user-favorites/ads', (c) => {
    const { request } = c.var;
    request.requireSignedIn();
    const saved = request.market.homes.filter((home) => request.isFavourite('properties', home.adId));
    return replyWithProperties(request, saved, (home) => ({
      ...toPropertySummary(request, home),
      images: home.images[0],
    }));
  })
  .post('/user-favorites/mark', (c) => {
    const { request } = c.var;
    const { adId } = requireProperty(request, request.requireNumber('adId'));
    request.setFavourite('properties', adId, true);
    return request.respond({ message: 'Saved.' }, 201);
  })
  .post('/user-favorites/un-mark', (c) => {
    c.var.request.setFavourite('properties', c.var.request.requireNumber('adId'), false);
    return c.var.request.respond({ message: 'Removed.' });
  })
  .get('/dashboard', (c) => {
    const { request } = c.var;
    const ownerUids = request.market.people
      .filter((owner) => canManageAdsOf(request.requireSignedIn(), owner))
      .map(({ uid }) => uid);
    const wantedStatuses = request.texts('status');
    const ownHomes = request.market.homes.filter(
      (home) =>
        ownerUids.includes(home.ownerUid) &&
        (wantedStatuses.length === 0 || wantedStatuses.includes(home.status)) &&
        matchesKeywords(request.text('keyword'), home.title),
    );
    return replyWithProperties(request, ownHomes);
  })
  .get('/dashboard/:id/preview', (c) => {
    const { request } = c.var;
    const { home } = requireManagedProperty(request, Number(c.req.param('id')));
    const { location, ...details } = toPropertyDetails(request, home);
    const { geo, ...addressFields } = location;
    return request.respond<PropertyAd>({
      contactEmail: request.requireSignedIn().mail,
      ...details,
      ...addressFields,
      latitude: geo?.lat,
      longitude: geo?.lon,
      isPublish: home.status === PUBLISHED,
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
