import { imageUrlSchema } from './ads';
import { addressPartSchema } from './mainSiteAds';
import { translationSchema } from './options';
import {
  array,
  arrayOrKeyedObject,
  arrayOrSingle,
  boolean,
  defaultToEmpty,
  type Infer,
  id,
  number,
  object,
  record,
  required,
  type Schema,
  string,
  stringOrNumber,
  transform,
  union,
} from './schema';

const categoryFields = {
  id: required(number),
  name: required(string),
  translation: translationSchema,
  /** Number of ads. */
  count: number,
  /** Number of sub-categories. Some responses have a boolean instead, which is converted to 1 or 0. */
  children: union(number, transform(boolean, Number)),
  isDrupal8: number,
  purposeId: number,
  type: string,
  state: string,
  /** Names of price types, as `priceType[subCategoryId][priceTypeId]`. */
  priceType: record(record(string)),
};
const categoryFieldsSchema = object(categoryFields);

export interface CategoryNode extends Infer<typeof categoryFieldsSchema> {
  subCategories?: readonly CategoryNode[];
}
export const categorySchema: Schema<CategoryNode> = object({
  ...categoryFields,
  subCategories: array((input) => categorySchema(input)),
});

export const showroomSchema = object({
  id: required(id),
  title: string,
  pictures: arrayOrSingle(imageUrlSchema),
  path: string,
  poster: object({ uid: id, name: string }),
  category_id: id,
  subcategory_id: id,
  phone: string,
  email: string,
  whatsapp: string,
  url: string,
  location: object({ lat: stringOrNumber, long: stringOrNumber, name: string, translation: translationSchema }),
  zones: addressPartSchema,
  building: addressPartSchema,
  street: addressPartSchema,
});
export type Showroom = Infer<typeof showroomSchema>;

export const showroomsSchema = object({ items: defaultToEmpty(arrayOrKeyedObject(showroomSchema)) });
