import { optionName } from '@/i18n/optionName';
import type { FilterOption, OptionTree, Translation } from '@/services/records/options';
import type { Id } from '@/services/records/schema';
import { type FieldValue, type FormFieldSpec, type FormModelState, getSelectedId } from './formSpec';

const isList = (tree: OptionTree): tree is readonly FilterOption[] => Array.isArray(tree);

/** Converts an option list to an array. Some lists are objects that map ids to names. */
function toOptionList(tree: string | OptionTree | undefined): readonly FilterOption[] | undefined {
  if (typeof tree !== 'object') return undefined;
  if (isList(tree)) return tree;
  // Some lists are wrapped in an object: `{ options: [...] }`.
  if ('options' in tree) return toOptionList(tree.options);
  return Object.entries(tree).flatMap(([id, name]) => (typeof name === 'string' ? { id, name } : []));
}

/** Returns the options below one option, such as the models of a make. */
function getSubTree(tree: OptionTree | undefined, id: Id | undefined): OptionTree | undefined {
  if (!tree || isList(tree)) return undefined;
  const subTree = tree[String(id)];
  // A text is the name of an option that has no options below it.
  return typeof subTree === 'string' ? undefined : subTree;
}

/** The ids "0" and "" mean "nothing selected", but the number 0 is a real id. */
export const isSelectableOption = ({ id }: FilterOption) => id !== '' && id !== '0';

/** Returns the key under which the options for a parent field's value are stored: an option's id, "true" or "false". */
const toKey = (value: FieldValue) => (typeof value === 'boolean' ? String(value) : getSelectedId(value));

/**
 * Returns a field's options. The result is undefined until the options have loaded and the fields in
 * `field.parentFields` are filled in.
 */
export function getFieldOptions(field: FormFieldSpec, { values, path, options }: FormModelState) {
  let tree = options?.[field.dataKey ?? ''];
  for (const name of field.parentFields ?? []) {
    // "type" isn't a field. It stands for the ad's sub-category, whose id is the last one in `path`.
    const parentId = name === 'type' ? path.at(-1) : toKey(values[name]);
    tree = getSubTree(tree, parentId);
  }
  return toOptionList(tree)?.filter(isSelectableOption);
}

/** Some options of the main site have a different name in ad forms, `alt_name`. */
type FormOption = FilterOption & { alt_name?: string; alt_translation?: Translation };

export const getFormOptionName = ({ alt_translation, alt_name, ...option }: FormOption): string =>
  optionName({ name: alt_name, translation: alt_translation }) || optionName(option);
