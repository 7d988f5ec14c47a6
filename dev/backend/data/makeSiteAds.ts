import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { DateGenerator } from './cars';
import { createDeviceDrafts } from './devices';
import { makeJobSeekers, makeJobs } from './jobs';
import type { Person } from './people';
import type { SeededRandom } from './seededRandom';
import { type Draft, SiteAdWriter, type StoredSiteAd } from './siteAd';
import { classifieds, items, otherVehicles, type SiteAdRow, services } from './siteAdRows';

const toDrafts = (category: number, rows: readonly SiteAdRow[], minPictures = 1): Draft[] =>
  rows.map(([title, body, [sub, price, picture, implied = {}]], index) => ({
    category,
    sub,
    title,
    body,
    price,
    picture,
    pictures: Math.max(minPictures, 1 + ((index * 7) % 3)),
    told: implied,
  }));

export function makeSiteAds(people: readonly Person[], calendar: DateGenerator, dice: SeededRandom): StoredSiteAd[] {
  const writer = new SiteAdWriter(people, calendar, dice);
  return [
    ...[
      ...toDrafts(CATEGORIES_IDS.Vehicles, otherVehicles, 3),
      ...createDeviceDrafts(dice),
      ...toDrafts(CATEGORIES_IDS.Classifieds, classifieds),
      ...toDrafts(CATEGORIES_IDS.Items, items, 3),
      ...toDrafts(CATEGORIES_IDS.Services, services),
    ].map((draft) => writer.write(draft)),
    ...makeJobs(writer, people, dice),
    ...makeJobSeekers(writer, people, dice),
  ];
}
