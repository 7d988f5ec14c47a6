import type { FormStepSpec } from '@/forms/formSpec';
import type { Id } from '@/services/records/schema';

/** Form steps, keyed by category id. Each level of sub-categories is a nested level. */
export interface FormStepTree {
  readonly [id: string]: FormStepTree | FormStepSpec;
}

export const isFormStep = (node: FormStepTree | FormStepSpec | undefined): node is FormStepSpec =>
  Array.isArray(node?.fields);

function findNode(table: FormStepTree, path: readonly Id[]) {
  let node: FormStepTree | FormStepSpec | undefined = table;
  for (const id of path) node = node && !isFormStep(node) && Object.hasOwn(node, id) ? node[id] : undefined;
  return node;
}

/**
 * Finds the form step for the last of `subCategoryIds`, which are ordered from the top level down. If there is none,
 * falls back to the step of the nearest parent category.
 */
export function lookupFormStep(
  table: FormStepTree,
  categoryId: Id | undefined,
  subCategoryIds: readonly Id[],
): FormStepSpec | undefined {
  if (categoryId === undefined) return undefined;
  // The path of some ads already starts with the category.
  let path = String(subCategoryIds[0]) === String(categoryId) ? subCategoryIds : [categoryId, ...subCategoryIds];
  // Only sub-categories have steps, and their path contains at least two ids.
  while (path.length > 1) {
    const node = findNode(table, path);
    if (isFormStep(node)) return node;
    path = path.slice(0, -1);
  }
  // A step for all sub-categories of a category is stored as if the category were its own sub-category.
  const categoryStep = findNode(table, [categoryId, categoryId]);
  return isFormStep(categoryStep) ? categoryStep : undefined;
}
