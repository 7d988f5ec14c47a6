import { optionName } from '@/i18n/optionName';
import type { FilterOption, OptionTree, Translation } from '@/services/records/options';
import type { Id } from '@/services/records/readers';
import { type FormFieldSpec, type FormState, type FormValue, pickedId } from './formSpec';

const isList = (tree: OptionTree): tree is readonly FilterOption[] => Array.isArray(tree);

/** Options come as a list, or as names by id. */
function listOf(tree: string | OptionTree | undefined): readonly FilterOption[] | undefined {
  if (tree === undefined || typeof tree === 'string') return undefined;
  if (isList(tree)) return tree;
  if ('options' in tree) return listOf(tree.options);
  return Object.entries(tree).flatMap(([id, name]) => (typeof name === 'string' ? { id, name } : []));
}

const below = (tree: string | OptionTree | undefined, id: Id | undefined) =>
  tree === undefined || typeof tree === 'string' || isList(tree) ? undefined : tree[String(id)];

/** "0" and an empty id stand for no choice; the number 0 is one. */
export const isReal = ({ id }: FilterOption) => id !== '' && id !== '0';

const stepOf = (value: FormValue) => (typeof value === 'boolean' ? String(value) : pickedId(value));

/** A field's options; nothing while their list has not come, or what they depend on has not been chosen. */
export function optionsOf(field: FormFieldSpec, { values, path, options }: FormState) {
  const steps = (field.under ?? []).map((name) => (name === 'type' ? path.at(-1) : stepOf(values[name])));
  return listOf(steps.reduce<string | OptionTree | undefined>(below, options?.[field.dataKey ?? '']))?.filter(isReal);
}

/** The main site words some options in another way where an ad is written. */
type Worded = FilterOption & { alt_name?: string; alt_translation?: Translation };

export const nameOfOption = ({ alt_translation, alt_name, ...option }: Worded): string =>
  optionName({ name: alt_name, translation: alt_translation }) || optionName(option);
