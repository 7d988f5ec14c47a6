import { createSelectorCreator, lruMemoize, weakMapMemoize } from '@reduxjs/toolkit';
import type { RootState } from '../RootReducers';
import { isDeepEqual } from './isDeepEqual';

// These functions create memoized selectors: they return the same object until their input changes, so that components
// don't re-render unnecessarily. "By content" stands for a deep comparison, which also avoids a re-render after a
// reload with the same data.

/**
 * Number of cached results per selector. Several mounted screens may use the same selector with different arguments.
 */
const MAX_CACHE_SIZE = 5;

const compareResultByContent = { resultEqualityCheck: isDeepEqual };
const weakMapOptions = { memoize: weakMapMemoize, argsMemoize: weakMapMemoize };
const lruOptions = { memoize: lruMemoize, argsMemoize: lruMemoize };

/** Creates selectors that compare their input and result by reference. */
export const createAppSelector = createSelectorCreator(weakMapOptions).withTypes<RootState>();

/** Creates selectors that compare their input and result by content. */
export const createLRUMemoizeSelector = createSelectorCreator({
  ...lruOptions,
  memoizeOptions: { maxSize: MAX_CACHE_SIZE, equalityCheck: isDeepEqual, ...compareResultByContent },
  argsMemoizeOptions: compareResultByContent,
}).withTypes<RootState>();

/** Creates selectors that compare only their input by content. */
export const createLRUArgMemoizeSelector = createSelectorCreator({
  ...lruOptions,
  memoizeOptions: { maxSize: MAX_CACHE_SIZE, equalityCheck: isDeepEqual },
  argsMemoizeOptions: compareResultByContent,
}).withTypes<RootState>();

/** Creates selectors that compare only their result by content. */
export const createLRUResultMemoizeSelector = createSelectorCreator({
  ...lruOptions,
  memoizeOptions: { maxSize: MAX_CACHE_SIZE, ...compareResultByContent },
}).withTypes<RootState>();

/**
 * Creates selectors that compare only their result by content. Their cache is unlimited, because its entries are
 * garbage-collected with the arguments.
 */
export const createResultWeakMapMemoizeSelector = createSelectorCreator({
  ...weakMapOptions,
  memoizeOptions: compareResultByContent,
  argsMemoizeOptions: compareResultByContent,
}).withTypes<RootState>();

/** Options for a selector: while `canReuse` returns true, the selector returns its previous result. */
export const reusePreviousResultIf = <Model>(canReuse: (previous: Model, next: Model) => boolean) => ({
  memoize: lruMemoize,
  memoizeOptions: { maxSize: MAX_CACHE_SIZE, resultEqualityCheck: canReuse },
});

type ListModel<Field extends string> = Record<Field, readonly unknown[]> & { fetching: boolean; listKey?: unknown };

/**
 * Options for a selector: while a list reloads, the selector returns its previous result, so that the screen doesn't
 * re-render. It returns a new result if the number of items changes, or if `listKey` identifies another list. `field`
 * is the name of the list in the result.
 */
export function reusePreviousResultWhileReloading<Field extends string>(field: Field) {
  return reusePreviousResultIf<ListModel<Field>>((previous, next) => {
    const isSameList = previous.listKey === next.listKey && previous[field].length === next[field].length;
    // An empty list needs a new result, because its screen shows a loading state.
    const isReloading = next.fetching && next[field].length > 0;
    return (isSameList && isReloading) || isDeepEqual(previous, next);
  });
}
