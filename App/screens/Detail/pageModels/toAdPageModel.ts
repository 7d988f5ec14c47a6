import type { AdPageModel, ViewingUser } from '@/components/adDetail/AdPageModel';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { MainSiteAdDetail, PropertyDetail, VehicleDetail } from '@/services/records/adDetails';
import { toCarPageModel, toPropertyPageModel } from './carsAndProperties';
import { toJobPageModel, toJobSeekerPageModel } from './jobs';
import { toClassifiedPageModel } from './mainSiteAds';

type WithoutRelatedAds<Ad> = Ad extends unknown ? Omit<Ad, 'relatedAds'> : never;
type PageAd = WithoutRelatedAds<MainSiteAdDetail | VehicleDetail | PropertyDetail>;

/** Converts an ad of any back end, except offers, to the model that `AdPage` renders. */
export function toAdPageModel(ad: PageAd, viewer: ViewingUser): AdPageModel {
  if (ad.zelNextCategory === 'vehicles') return toCarPageModel(ad, viewer);
  if (ad.zelNextCategory === 'properties') return toPropertyPageModel(ad, viewer);
  if (ad.category_id === CATEGORIES_IDS.Jobs) return toJobPageModel(ad, viewer);
  if (ad.category_id === CATEGORIES_IDS.JobSeeker) return toJobSeekerPageModel(ad, viewer);
  return toClassifiedPageModel(ad, viewer);
}
