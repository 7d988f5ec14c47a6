import { all, put, select } from 'typed-redux-saga';
import { isProperty } from '@/config/PropertiesConstants';
import { callServer } from '@/services/callServer';
import { somethingWentWrong } from '@/services/failures';
import { initiateQuery } from '@/services/initiateQuery';
import type { CategoryNode } from '@/services/records/categories';
import type { Id } from '@/services/records/readers';
import { SharedApi } from '@/services/SharedApi';
import { hasOptions, loadOptions } from '../adOptions/loadOptions';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import type { RootState } from '../RootReducers';
import { CategoryActions, levelKey } from './slice';

const { getCategoriesData } = SharedApi.endpoints;

/** A query cache's answer. After a failure it may still hold the last good one. */
interface Counted {
  data?: CategoryNode[];
  error?: object;
}

const failed = ({ error }: Counted, level?: string) =>
  CategoryActions.getCategoryFailure(error && 'data' in error ? String(error.data) : somethingWentWrong(), level);

/** At the start the whole of what browsing, filters and forms need; later the numbers of ads, and what is missing. */
export function* getCategory(clients: Clients, { refreshing }: ReturnType<typeof CategoryActions.getCategories>) {
  const { failure } = yield* all({ counts: loadCounts(refreshing), failure: loadOptions(clients) });
  if (failure) yield* put(CategoryActions.getCategoryFailure(failure));
}

/** The tree of categories, with the numbers of ads. */
export function* loadCounts(refreshing: boolean) {
  const counts = yield* initiateQuery(getCategoriesData, {}, { forceRefetch: refreshing });
  yield* put(counts.data ? CategoryActions.getCategorySuccess(counts.data, refreshing) : failed(counts));
}

export const hasCategories = (state: RootState) => getCategoriesData.select({})(state).isSuccess && hasOptions(state);

export function* getSubCategory(_: Clients, { category, parentId }: ReturnType<typeof CategoryActions.getSubCategory>) {
  const categories = yield* select((state: RootState) => state.categoryData.categories);
  const top = categories.find(({ id }) => id === Number(parentId));
  const isDrupal8 = top?.isDrupal8 === 1 && !isProperty(top.id) ? 1 : undefined;
  const query = { categoryId: parentId, subCategoryId: category, forceRefetch: true, isDrupal8 };
  yield* storeLevel(category, parentId, yield* initiateQuery(getCategoriesData, query));
}

/** Job roles do not change within a run: the first good answer serves for all of it. */
export function* getJobSubCategory(_: Clients, request: ReturnType<typeof CategoryActions.getJobSubCategory>) {
  const { category, bundle, field_name: fieldName } = request;
  const counts = yield* initiateQuery(getCategoriesData, { categoryId: category, bundle, fieldName });
  yield* storeLevel(category, category, counts);
}

function* storeLevel(level: Id, categoryId: Id, counts: Counted) {
  yield* put(
    counts.data
      ? CategoryActions.getSubCategorySuccess({ [level]: counts.data }, categoryId)
      : failed(counts, levelKey(categoryId, level)),
  );
}

export function* getShowroomsListing(
  { main }: Clients,
  { category, subCategory, keyword }: ReturnType<typeof CategoryActions.getShowrooms>,
) {
  try {
    const query = { im_cl_category: category, cl_category: subCategory, keyword: keyword || undefined };
    const { res } = yield* callServer(main.getShowrooms, query, false, true);
    yield* put(CategoryActions.getSubCategorySuccess({ [subCategory]: res.items }, category));
  } catch (error) {
    yield* put(CategoryActions.getCategoryFailure(failureMessage(error), levelKey(category, subCategory)));
  }
}
