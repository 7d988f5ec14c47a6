import type { MarketData } from '../market';
import type { Car } from './cars';
import type { Home } from './homes';
import { toLabels } from './labels';
import { oddAds } from './oddAds';
import type { Offer } from './offers';
import { toSitePictureUrl } from './pictureNames';
import { oddOffers } from './rewards';
import { formatDateAfter } from './rewardsAccounts';
import type { StoredSiteAd } from './siteAd';

/** A new ad: a copy of the ad with the id `copyOf`, with what is different. */
type Copy<Ad> = Partial<Ad> & {
  copyOf: number;
  /** By default, the new ad is older than all others, and so the last one in most lists. */
  daysAgo?: number;
  /** A featured ad is at the top of most lists. Offers can't be promoted. */
  isFeatured?: boolean;
  isPromoted?: boolean;
};

const readingCornerPictures = [1, 2, 3].map((view) => toSitePictureUrl(`armchair-blue/2-${view}`));

/** Has links, a table and lists. The last link contains a script, which the app must not run. */
const HTML_DESCRIPTION = `<h3>Another pair from the hotel</h3>
<p>The big table is sold, these are still here. Call <b>+974 0555 0122</b> after work, or <a href="mailto:layla.farouk@example.com">write to us</a>.
There are more pictures on <a href="https://example.com/armchairs/05550197">the maker's page</a> and <a href="javascript:alert(1)">on ours</a>.</p>
<table><tr><th>Piece</th><th>Price</th></tr><tr><td>Two armchairs</td><td>500</td></tr><tr><td>Side table</td><td>150</td></tr></table>
<ul><li>No smoking</li><li>No pets</li></ul><p>The frames are solid wood, and the covers come off and can be washed. Like our other pair, they come from the lounge of a hotel that has closed. These two stood in its reading corner. One armrest has a small mark that a blanket hides. The side table takes a lamp and a cup of tea, and no more than that. Come to West Bay and sit in them before you decide, any evening after six. We carry everything down and help to load the car.</p>`;

/**
 * Ads that aren't created from random numbers, so that they don't change any other ad. Their ids can be any free ones
 * below those of the other ads: the ids of ads that are posted through the app then stay the same, too.
 */
const addedAds: {
  cars: readonly (Copy<Car> & { adId: number })[];
  homes: readonly (Copy<Home> & { adId: number })[];
  /** Ads of the main site: things, services, jobs, job seekers, and vehicles other than cars. */
  siteAds: readonly (Copy<StoredSiteAd> & { id: number; body: string })[];
  offers: readonly (Copy<Offer> & { offerId: number })[];
} = {
  cars: [
    {
      copyOf: 310904,
      adId: oddAds.carWithTwoNumbers,
      price: 298500,
      milage: 12500,
      isComputerChecked: true,
      contactMobile_1: '+97405550190',
      contactMobile_2: '+97405550191',
      contactWhatsapp_1: '+97405550192',
      contactWhatsapp_2: '+97405550193',
    },
  ],
  homes: [],
  siteAds: [
    {
      copyOf: 901349,
      id: oddAds.richText,
      title: 'Reading corner for two',
      body: HTML_DESCRIPTION,
      pictures: readingCornerPictures,
      cover_picture: readingCornerPictures[0],
    },
  ],
  offers: [
    {
      copyOf: 70016,
      offerId: oddOffers.severalItems,
      title: 'Any burger with fries and a drink',
      isMultiItems: true,
      price: 0,
    },
  ],
};

/** Returns the ad to copy. Fails if it doesn't exist, or if there already is an ad with the id of the new one. */
function getOriginal<Ad>(ads: readonly Ad[], getId: (ad: Ad) => number, newId: number, copyOf: number): Ad {
  const original = ads.find((ad) => getId(ad) === copyOf);
  if (!original) throw new Error(`There is no ad ${copyOf} to copy.`);
  if (ads.some((ad) => getId(ad) === newId)) throw new Error(`The id ${newId} is taken: choose another one.`);
  return original;
}

const getPromotion = ({ isFeatured = false, isPromoted = false }) => ({
  isFeatured,
  isPromoted,
  labels: toLabels({ featured: isFeatured, promoted: isPromoted }),
});

export function addAds({ start, cars, homes, items, offers }: MarketData) {
  const getDate = (daysAgo = 60) => formatDateAfter(start, -daysAgo);
  const getTime = (daysAgo?: number) => `${getDate(daysAgo)}T06:00:00.000Z`;

  for (const { copyOf, daysAgo, ...changes } of addedAds.cars)
    cars.push({
      ...getOriginal(cars, ({ adId }) => adId, changes.adId, copyOf),
      ...getPromotion(changes),
      publishDate: getTime(daysAgo),
      updatedAt: getTime(daysAgo),
      urls: [{ urlAlias: `/${changes.adId}` }],
      ...changes,
    });
  for (const { copyOf, daysAgo, ...changes } of addedAds.homes)
    homes.push({
      ...getOriginal(homes, ({ adId }) => adId, changes.adId, copyOf),
      ...getPromotion(changes),
      publishedDate: getTime(daysAgo),
      modifiedDate: getTime(daysAgo),
      referenceNumber: `ZP-${changes.adId}`,
      urls: [{ urlAlias: `/${changes.adId}` }],
      ...changes,
    });
  for (const { copyOf, daysAgo, body, isFeatured, isPromoted, ...changes } of addedAds.siteAds) {
    const original = getOriginal(items, ({ id }) => id, changes.id, copyOf);
    const promotion = { featured: isFeatured ?? false, promoted: isPromoted ?? false };
    const internal = { ...original.internal, ...promotion, body };
    items.push({ ...original, labels: toLabels(promotion), publishDate: getTime(daysAgo), internal, ...changes });
  }
  for (const { copyOf, daysAgo, ...changes } of addedAds.offers)
    offers.push({
      ...getOriginal(offers, ({ offerId }) => offerId, changes.offerId, copyOf),
      isFeatured: false,
      labels: [],
      startDate: getDate(daysAgo),
      urls: [{ urlAlias: `/offers/${changes.offerId}` }],
      ...changes,
    });
}
