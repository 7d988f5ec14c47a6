import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { Calendar } from './cars';
import { deviceDrafts } from './devices';
import type { Dice } from './dice';
import { type Draft, type Item, ItemWriter } from './item';
import { makeJobs, makeSeekers } from './jobs';
import type { Person } from './people';
import { classifieds, items, otherVehicles, services, type ThingRow } from './things';

/** `minPictures` is what the category's form asks for. */
const rowsOf = (category: number, rows: readonly ThingRow[], minPictures = 1): Draft[] =>
  rows.map(([title, body, [sub, price, picture, told = {}]], index) => ({
    category,
    sub,
    title,
    body,
    price,
    picture,
    pictures: Math.max(minPictures, 1 + ((index * 7) % 3)),
    told,
  }));

export function makeItems(people: readonly Person[], calendar: Calendar, dice: Dice): Item[] {
  const writer = new ItemWriter(people, calendar, dice);
  return [
    ...[
      ...rowsOf(CATEGORIES_IDS.Vehicles, otherVehicles, 3),
      ...deviceDrafts(dice),
      ...rowsOf(CATEGORIES_IDS.Classifieds, classifieds),
      ...rowsOf(CATEGORIES_IDS.Items, items, 3),
      ...rowsOf(CATEGORIES_IDS.Services, services),
    ].map((draft) => writer.write(draft)),
    ...makeJobs(writer, people, dice),
    ...makeSeekers(writer, people, dice),
  ];
}
