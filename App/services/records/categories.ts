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

const categoryFields = {
  id: needed(number),
  name: needed(text),
  translation,
  /** Number of ads. */
  count: number,
  /** Number of sub-categories. Some responses only say whether there are any: true becomes 1. */
  children: either(number, turned(flag, Number)),
  isDrupal8: number,
  purposeId: number,
  type: text,
  state: text,
  /** Names of the price types: by sub-category, then by price type id. */
  priceType: byKey(byKey(text)),
};
const categoryFieldsSchema = record(categoryFields);

export interface CategoryNode extends Read<typeof categoryFieldsSchema> {
  subCategories?: readonly CategoryNode[];
}
export const category: Reader<CategoryNode> = record({
  ...categoryFields,
  subCategories: list((input) => category(input)),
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
