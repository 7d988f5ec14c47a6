import type { FormStepSpec } from '@/forms/formSpec';
import type { Id } from '@/services/records/schema';

/** Form steps, keyed by category id. Each level of sub-categories is a nested level. */
export interface FormStepTree {
  readonly [id: string]: FormStepTree | FormStepSpec;
}

export const isFormStep = (node: FormStepTree | FormStepSpec | undefined): node is FormStepSpec =>
  Array.isArray(node?.fields);

const findNode = (table: FormStepTree, path: readonly Id[]) =>
  path.reduce<FormStepTree | FormStepSpec | undefined>(
    (node, id) => (node && !isFormStep(node) && Object.hasOwn(node, id) ? node[id] : undefined),
    table,
  );

/** Finds the form step for a sub-category. If there is none, falls back to the step of the nearest parent category. */
export function lookupFormStep(
  table: FormStepTree,
  categoryId: Id | undefined,
  subCategoryId: readonly Id[],
): FormStepSpec | undefined {
  if (categoryId === undefined) return undefined;
  const path = String(subCategoryId[0]) === String(categoryId) ? subCategoryId : [categoryId, ...subCategoryId];
  for (let length = path.length; length > 1; length -= 1) {
    const node = findNode(table, path.slice(0, length));
    if (isFormStep(node)) return node;
  }
  const categoryStep = findNode(table, [categoryId, categoryId]);
  return isFormStep(categoryStep) ? categoryStep : undefined;
}
