import type { AdPageModel, Viewing } from '@/components/adDetail/AdPageModel';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { PropertyDetail, SiteAdDetail, VehicleDetail } from '@/services/records/adDetails';
import { carPage, propertyPage } from './next';
import { sitePage } from './site';
import { jobPage, jobSeekerPage } from './work';

type WithoutRelatedAds<Ad> = Ad extends unknown ? Omit<Ad, 'relatedAds'> : never;
type PageAd = WithoutRelatedAds<SiteAdDetail | VehicleDetail | PropertyDetail>;

/** Converts an ad of any back end, except offers, to the model that `AdPage` renders. */
export function pageOf(ad: PageAd, viewer: Viewing): AdPageModel {
  if (ad.zelNextCategory === 'vehicles') return carPage(ad, viewer);
  if (ad.zelNextCategory === 'properties') return propertyPage(ad, viewer);
  if (ad.category_id === CATEGORIES_IDS.Jobs) return jobPage(ad, viewer);
  if (ad.category_id === CATEGORIES_IDS.JobSeeker) return jobSeekerPage(ad, viewer);
  return sitePage(ad, viewer);
}
