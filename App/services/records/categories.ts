import { address } from './ads';
import { translation } from './options';
import {
  byKey,
  either,
  flag,
  id,
  list,
  listOrMap,
  listOrOne,
  needed,
  number,
  orEmpty,
  type Read,
  type Reader,
  record,
  text,
  turned,
  value,
} from './readers';
import { placePart } from './siteAds';

const ofCategory = {
  id: needed(number),
  name: needed(text),
  translation,
  /** How many ads it has. */
  count: number,
  /** Their number, or whether there are any. */
  children: either(number, turned(flag, Number)),
  isDrupal8: number,
  purposeId: number,
  type: text,
  state: text,
  /** Names of price types by id, by sub-category. */
  priceType: byKey(byKey(text)),
};
const levelOfCategories = record(ofCategory);

/** A category with its number of ads, and those below it. */
export interface CategoryNode extends Read<typeof levelOfCategories> {
  subCategories?: readonly CategoryNode[];
}
export const category: Reader<CategoryNode> = record({
  ...ofCategory,
  subCategories: list((sent) => category(sent)),
});

export const showroom = record({
  id: needed(id),
  title: text,
  pictures: listOrOne(address),
  path: text,
  poster: record({ uid: id, name: text }),
  category_id: id,
  subcategory_id: id,
  phone: text,
  email: text,
  whatsapp: text,
  url: text,
  location: record({ lat: value, long: value, name: text, translation }),
  zones: placePart,
  building: placePart,
  street: placePart,
});
export type Showroom = Read<typeof showroom>;

export const showrooms = record({ items: orEmpty(listOrMap(showroom)) });
