import { Hono } from 'hono';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import type { FilterOrderEntry, OptionLists } from '@/services/records/options';
import type { PropertyAd, PropertyLocations, propertyAdsSchema } from '@/services/records/properties';
import type { Infer } from '@/services/records/schema';
import { getMember } from '@/utils/ValueHelpers';
import { homeFilters } from '../data/filters';
import { homeOptions } from '../data/homeKinds';
import type { Home } from '../data/homes';
import { looksAfter } from '../data/people';
import { citiesAbroad, places } from '../data/places';
import { type Asked, type Env, matches, page, Refusal } from '../request';
import { sendHome, sendHomeDetail } from '../sends';
import { named, type Option, options, type Translation, Words, type Written } from '../words';
import { keptHome, propertyOwners } from './owners';
import { propertyPayments } from './payments';
import { propertyPosting } from './posting';
import { propertyRights } from './postingRights';
import { signUploads } from './uploads';

const sorts: Record<string, (one: Home, other: Home) => number> = {
  price_asc: (one, other) => one.price - other.price,
  price_desc: (one, other) => other.price - one.price,
  createdDate_desc: (one, other) => other.publishedDate.localeCompare(one.publishedDate),
  createdDate_asc: (one, other) => one.publishedDate.localeCompare(other.publishedDate),
  modifiedDate_desc: (one, other) => other.modifiedDate.localeCompare(one.modifiedDate),
  modifiedDate_asc: (one, other) => one.modifiedDate.localeCompare(other.modifiedDate),
};

const usual = (one: Home, other: Home) =>
  Number(other.isFeatured) - Number(one.isFeatured) || other.publishedDate.localeCompare(one.publishedDate);

function fits(asked: Asked): (home: Home) => boolean {
  const any = (key: string, value: (home: Home) => unknown) => {
    const wanted = asked.texts(key);
    return (home: Home) => wanted.length === 0 || wanted.includes(String(value(home)));
  };
  const member = (home: Home, name: string) => (home[name] as { id?: number } | undefined)?.id;
  const choices = [
    any('category', (home) => home.category.id),
    any('propertyTypeIds', (home) => home.propertyType.id),
    any('areaIds', (home) => home.location.area?.id),
    any('cityIds', (home) => home.location.city.id),
    any('countryIds', (home) => home.location.country.id),
    any('bedroomIds', (home) => member(home, 'bedroom')),
    any('bathroomIds', (home) => member(home, 'bathroom')),
    any('furnishingIds', (home) => member(home, 'furnishing')),
    any('isFeatured', (home) => home.isFeatured),
    any('hasInternet', (home) => home.hasInternet === true),
    any('hasKahramaa', (home) => home.hasKahramaa === true),
    any('userId', (home) => (home.user as { id: number }).id),
    any('companyUserId', (home) => (home.companyUser as { id: number } | undefined)?.id),
  ];
  const features = asked.numbers('featureIds');
  const from = asked.number('priceMin') ?? 0;
  const to = asked.number('priceMax') ?? Number.POSITIVE_INFINITY;
  const left = asked.numbers('excludeAdIds');
  const keywords = asked.text('keywords');
  return (home) =>
    !left.includes(home.adId) &&
    home.price >= from &&
    home.price <= to &&
    choices.every((choice) => choice(home)) &&
    features.every((id) => home.features.some((feature) => feature.id === id)) &&
    matches(keywords, home.title, home.description, home.location, home.propertyType);
}

/** Related ads are asked for with the names of the shown one: those that share most of them come first. */
function nearest(asked: Asked): ((one: Home, other: Home) => number) | undefined {
  const wanted = ['propertyTypes', 'bedrooms', 'areaNames', 'cityNames', 'zoneNames', 'countryNames'].map((name) =>
    asked.texts(name),
  );
  if (!wanted.some(({ length }) => length)) return undefined;
  const close = ({ propertyType, bedroom, location: { area, city, zone, country } }: Home) =>
    [propertyType, bedroom, area, city, zone, country].filter((part, index) => isNamed(part, wanted[index]!)).length;
  return (one, other) => close(other) - close(one) || usual(one, other);
}

/** In either language. */
const isNamed = (part: unknown, names: readonly string[]) => {
  const name = getMember(part, 'name');
  return names.some((wanted) => (name instanceof Words ? [name.en, name.ar] : [name]).includes(wanted));
};

function list(
  asked: Asked,
  homes: readonly Home[],
  send: (home: Home) => Written<PropertyAd> = (home) => sendHome(asked, home),
) {
  const sorted = [...homes].sort(sorts[asked.text('sort_by')] ?? nearest(asked) ?? usual);
  const { rows, total } = page(sorted, asked.number('cur_page'), asked.number('per_page'));
  return asked.reply<Infer<typeof propertyAdsSchema>>({ ads: rows.map(send), meta: { totalResults: total } });
}

function homeOf(asked: Asked, id: number): Home {
  const home = asked.market.homes.find((one) => one.adId === id);
  if (!home) throw new Refusal(404, 'This property is no longer here.');
  return home;
}

const amounts: Record<string, { translation: Translation; suffix: string }> = {
  Cash: { translation: { en: 'Amount', ar: 'المبلغ' }, suffix: 'QAR' },
  Percentage: { translation: { en: 'Share of the price', ar: 'النسبة من السعر' }, suffix: '%' },
};

/** Choices that ask for an amount say under which name it is sent. */
const withAmounts = (rows: readonly Option[], name: string) =>
  rows.map((row) => {
    const amount = amounts[row.name];
    return amount ? { ...row, dependent: { name, label: row.name, ...amount } } : row;
  });

export const properties = new Hono<Env>()
  .route('/', propertyOwners)
  .route('/', propertyPayments)
  .route('/', propertyPosting)
  .route('/', propertyRights)
  .get('/properties', (c) => {
    const { asked } = c.var;
    return list(
      asked,
      asked.market.homes.filter((home) => home.status === NEXT_AD_STATUS.PUBLISHED).filter(fits(asked)),
    );
  })
  .get('/properties/id', (c) => {
    const { asked } = c.var;
    const home = homeOf(asked, asked.id('id'));
    const category = asked.number('categoryId');
    if (category !== undefined && category !== home.category.id)
      throw new Refusal(404, 'This property is no longer here.');
    return asked.reply<PropertyAd>(sendHomeDetail(asked, home));
  })
  .get('/properties/generateSignedURL', (c) => c.var.asked.reply(signUploads(c.var.asked, 'properties')))
  .get('/user-favorites', (c) => {
    const { asked } = c.var;
    asked.signedIn;
    return asked.reply(asked.numbers('adIds').filter((id) => asked.saved('properties', id)));
  })
  .get('/user-favorites/ads', (c) => {
    const { asked } = c.var;
    asked.signedIn;
    const saved = asked.market.homes.filter((home) => asked.saved('properties', home.adId));
    return list(asked, saved, (home) => ({ ...sendHome(asked, home), images: home.images[0] }));
  })
  .post('/user-favorites/mark', (c) => {
    const { asked } = c.var;
    asked.save('properties', homeOf(asked, asked.id('adId')).adId, true);
    return asked.reply({ message: 'Saved.' }, 201);
  })
  .post('/user-favorites/un-mark', (c) => {
    c.var.asked.save('properties', c.var.asked.id('adId'), false);
    return c.var.asked.reply({ message: 'Removed.' });
  })
  .get('/dashboard', (c) => {
    const { asked } = c.var;
    const kept = asked.market.people.filter((owner) => looksAfter(asked.signedIn, owner)).map(({ uid }) => uid);
    const status = asked.texts('status');
    const own = asked.market.homes.filter(
      (home) => kept.includes(home.ownerUid) && (status.length === 0 || status.includes(home.status)),
    );
    return list(
      asked,
      own.filter((home) => matches(asked.text('keyword'), home.title)),
    );
  })
  .get('/dashboard/:id/preview', (c) => {
    const { asked } = c.var;
    const { home } = keptHome(asked, Number(c.req.param('id')));
    const { location, ...sent } = sendHomeDetail(asked, home);
    const { geo, ...named } = location;
    return asked.reply<PropertyAd>({
      contactEmail: asked.signedIn.mail,
      ...sent,
      ...named,
      latitude: geo?.lat,
      longitude: geo?.lon,
      isPublish: home.status === NEXT_AD_STATUS.PUBLISHED,
    });
  })
  .get('/filters', (c) => {
    const rows = Object.fromEntries(Object.entries(homeOptions).map(([name, list]) => [name, options(list)]));
    const { commission = [], downPayment = [] } = rows;
    return c.var.asked.reply<OptionLists>({
      ...rows,
      feature: homeOptions.feature.map(named),
      commission: withAmounts(commission, 'commissionValue'),
      downPayment: withAmounts(downPayment, 'downpaymentValue'),
    });
  })
  .get('/filters/order', (c) => c.var.asked.reply<readonly FilterOrderEntry[]>(homeFilters))
  .get('/filters/locations', (c) => {
    const { asked } = c.var;
    return asked.reply<PropertyLocations>(
      asked.flag('international')
        ? citiesAbroad.map(({ city, country }) => ({ ...named(city), country: named(country) }))
        : places.map(({ area, city, zone }) => ({ ...named(area), city: named(city), zones: [{ id: zone }] })),
    );
  })
  .get('/filters/location/coordinates', (c) => {
    const { asked } = c.var;
    const [zone, city] = [asked.number('zoneId'), asked.number('cityId')];
    const found = city
      ? citiesAbroad.find((place) => place.city[0] === city && place.country[0] === asked.number('countryId'))
      : places.find((place) => place.zone === zone);
    return asked.reply(found ? [found.lat, found.lon] : []);
  });
