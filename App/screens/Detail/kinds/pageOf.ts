import type { AdPageModel, Viewing } from '@/components/adDetail/AdPageModel';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { PropertyDetail, SiteAdDetail, VehicleDetail } from '@/services/records/adDetails';
import { carPage, propertyPage } from './next';
import { sitePage } from './site';
import { jobPage, jobSeekerPage } from './work';

type Unrelated<Ad> = Ad extends unknown ? Omit<Ad, 'relatedAds'> : never;
type PageAd = Unrelated<SiteAdDetail | VehicleDetail | PropertyDetail>;

/** What the page of an ad shows: cars and properties come from back ends of their own, and work has fields of its own. */
export function pageOf(ad: PageAd, viewing: Viewing): AdPageModel {
  if (ad.zelNextCategory === 'vehicles') return carPage(ad, viewing);
  if (ad.zelNextCategory === 'properties') return propertyPage(ad, viewing);
  if (ad.category_id === CATEGORIES_IDS.Jobs) return jobPage(ad, viewing);
  if (ad.category_id === CATEGORIES_IDS.JobSeeker) return jobSeekerPage(ad, viewing);
  return sitePage(ad, viewing);
}
