import type { FormStepSpec } from '@/forms/formSpec';
import type { Id } from '@/services/records/readers';

/** Forms by the ids along the path of a category. */
export interface FormTable {
  readonly [id: string]: FormTable | FormStepSpec;
}

export const isStep = (node: FormTable | FormStepSpec | undefined): node is FormStepSpec => Array.isArray(node?.fields);

const at = (table: FormTable, path: readonly Id[]) =>
  path.reduce<FormTable | FormStepSpec | undefined>(
    (node, id) => (node && !isStep(node) && Object.hasOwn(node, id) ? node[id] : undefined),
    table,
  );

/** The form of a type, else of the nearest type above it, else the one that serves the whole category. */
export function lookupFormStep(
  table: FormTable,
  categoryId: Id | undefined,
  subCategoryId: readonly Id[],
): FormStepSpec | undefined {
  if (categoryId === undefined) return undefined;
  const path = String(subCategoryId[0]) === String(categoryId) ? subCategoryId : [categoryId, ...subCategoryId];
  for (let length = path.length; length > 1; length -= 1) {
    const node = at(table, path.slice(0, length));
    if (isStep(node)) return node;
  }
  const common = at(table, [categoryId, categoryId]);
  return isStep(common) ? common : undefined;
}
