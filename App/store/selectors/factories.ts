import { createSelectorCreator, lruMemoize, weakMapMemoize } from '@reduxjs/toolkit';
import type { RootState } from '../RootReducers';
import { isEqual } from './isEqual';

// A selector hands back the same model while nothing that it reads has changed. The factories differ in what they also
// compare by content, for a reload that brings the same data again. What stands in the store as it is, such as a flag
// or a whole slice, needs no memory: its selector is a plain function.

/** Screens stay mounted below one another, each with arguments of its own. */
const maxSize = 5;

const equalResult = { resultEqualityCheck: isEqual };
const weak = { memoize: weakMapMemoize, argsMemoize: weakMapMemoize };
const recent = { memoize: lruMemoize, argsMemoize: lruMemoize };

/** Compares nothing by content, unless a selector's own settings say what it may keep. */
export const createAppSelector = createSelectorCreator(weak).withTypes<RootState>();

/** Compares what comes in and what goes out. */
export const createLRUMemoizeSelector = createSelectorCreator({
  ...recent,
  memoizeOptions: { maxSize, equalityCheck: isEqual, ...equalResult },
  argsMemoizeOptions: equalResult,
}).withTypes<RootState>();

/** Compares what comes in. */
export const createLRUArgMemoizeSelector = createSelectorCreator({
  ...recent,
  memoizeOptions: { maxSize, equalityCheck: isEqual },
  argsMemoizeOptions: equalResult,
}).withTypes<RootState>();

/** Compares what goes out. */
export const createLRUResultMemoizeSelector = createSelectorCreator({
  ...recent,
  memoizeOptions: { maxSize, ...equalResult },
}).withTypes<RootState>();

/** Compares what goes out, and remembers every call whose arguments are still alive. */
export const createResultWeakMapMemoizeSelector = createSelectorCreator({
  ...weak,
  memoizeOptions: equalResult,
  argsMemoizeOptions: equalResult,
}).withTypes<RootState>();

/** Settings of a selector that may hand out an earlier model in place of a fresh one. */
export const keepIf = <Model>(mayKeep: (held: Model, fresh: Model) => boolean) => ({
  memoize: lruMemoize,
  memoizeOptions: { maxSize, resultEqualityCheck: mayKeep },
});

type ListModel<Field extends string> = Record<Field, readonly unknown[]> & { fetching: boolean; of?: unknown };

/**
 * While a list reloads at its old length, its screen keeps what it shows. A model says in `of` which list it holds: no
 * category ever shows another's.
 */
export const keepWhileReloading = <Field extends string>(field: Field) =>
  keepIf<ListModel<Field>>(
    (held, fresh) =>
      isEqual(held, fresh) ||
      (fresh.fetching && held.of === fresh.of && fresh[field].length > 0 && fresh[field].length === held[field].length),
  );
