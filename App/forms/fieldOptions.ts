import { optionName } from '@/i18n/optionName';
import type { FilterOption, OptionTree, Translation } from '@/services/records/options';
import type { Id } from '@/services/records/schema';
import { type FieldValue, type FormFieldSpec, type FormModelState, getSelectedId } from './formSpec';

const isList = (tree: OptionTree): tree is readonly FilterOption[] => Array.isArray(tree);

/** Converts an option list to an array. Some lists are objects that map ids to names. */
function toOptionList(tree: string | OptionTree | undefined): readonly FilterOption[] | undefined {
  if (tree === undefined || typeof tree === 'string') return undefined;
  if (isList(tree)) return tree;
  if ('options' in tree) return toOptionList(tree.options);
  return Object.entries(tree).flatMap(([id, name]) => (typeof name === 'string' ? { id, name } : []));
}

const getSubTree = (tree: string | OptionTree | undefined, id: Id | undefined) =>
  tree === undefined || typeof tree === 'string' || isList(tree) ? undefined : tree[String(id)];

/** The ids "0" and "" mean "nothing selected", but the number 0 is a real id. */
export const isSelectableOption = ({ id }: FilterOption) => id !== '' && id !== '0';

const toKey = (value: FieldValue) => (typeof value === 'boolean' ? String(value) : getSelectedId(value));

/**
 * Returns a field's options. The result is undefined until the options have loaded and the fields in
 * `field.parentFields` are filled in.
 */
export function getFieldOptions(field: FormFieldSpec, { values, path, options }: FormModelState) {
  let tree: string | OptionTree | undefined = options?.[field.dataKey ?? ''];
  for (const name of field.parentFields ?? []) {
    const isSubCategory = name === 'type';
    tree = getSubTree(tree, isSubCategory ? path.at(-1) : toKey(values[name]));
  }
  return toOptionList(tree)?.filter(isSelectableOption);
}

/** Some options of the main site have a different name in ad forms, `alt_name`. */
type FormOption = FilterOption & { alt_name?: string; alt_translation?: Translation };

export const getFormOptionName = ({ alt_translation, alt_name, ...option }: FormOption): string =>
  optionName({ name: alt_name, translation: alt_translation }) || optionName(option);
