import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { isRecord } from '../params';
import { offer, type SentOffer } from './offers';
import { translation } from './options';
import { type PropertyAd, propertyAd } from './properties';
import { list, needed, number, type Read, type Reader, record, text, turned } from './readers';
import { type SiteItem, siteItem } from './siteAds';
import { type VehicleAd, vehicleAd } from './vehicles';

/** The home's rows: the ads of each come as the back end of its category sends them. */
export interface SentHomeRows {
  readonly [categoryId: string]: readonly (SiteItem | VehicleAd | PropertyAd | SentOffer)[] | undefined;
  readonly [CATEGORIES_IDS.Vehicles]?: readonly VehicleAd[];
  readonly [CATEGORIES_IDS.Properties]?: readonly PropertyAd[];
  readonly [CATEGORIES_IDS.CommercialProperties]?: readonly PropertyAd[];
  readonly [CATEGORIES_IDS.InternationalProperties]?: readonly PropertyAd[];
  readonly [CATEGORIES_IDS.ZelloraRewards]?: readonly SentOffer[];
}

const { Vehicles, Properties, CommercialProperties, InternationalProperties, ZelloraRewards } = CATEGORIES_IDS;
const homes = list(propertyAd);

const rows: Reader<SentHomeRows> = record(
  {
    [Vehicles]: list(vehicleAd),
    [Properties]: homes,
    [CommercialProperties]: homes,
    [InternationalProperties]: homes,
    [ZelloraRewards]: list(offer),
  },
  list(siteItem),
);

const page = record({
  items: rows,
  categories: list(record({ id: needed(number), name: needed(text), translation })),
});
export type FeaturedAds = Read<typeof page>;

/** The rows may also stand by themselves. */
export const featuredAds: Reader<FeaturedAds> = (sent) =>
  page(isRecord(sent) && !sent.items ? { ...sent, items: sent } : sent);

/** The whole home has rows; what comes without any, such as a message, is no home. */
export const wholeHome = turned(featuredAds, (home) => (Object.keys(home.items ?? {}).length ? home : undefined));
