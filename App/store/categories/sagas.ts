import { all, put, select } from 'typed-redux-saga';
import { isPropertyCategory } from '@/config/PropertiesConstants';
import { sendRequest } from '@/services/callServer';
import { somethingWentWrong } from '@/services/failures';
import { initiateQuery } from '@/services/initiateQuery';
import type { CategoryNode } from '@/services/records/categories';
import type { Id } from '@/services/records/schema';
import { SharedApi } from '@/services/SharedApi';
import { hasLoadedFormOptions, loadFormOptions } from '../adOptions/loadFormOptions';
import type { ApiClients } from '../apiClients';
import type { RootState } from '../RootReducers';
import { reportErrorAndGetMessage } from '../reportError';
import { CategoryActions, getCategoryLevelKey } from './slice';

const { getCategoriesData } = SharedApi.endpoints;

/** The result of a cached query. After an error, `data` may still hold an earlier response. */
interface QueryResult {
  data?: CategoryNode[];
  error?: object;
}

function createFailureAction({ error }: QueryResult, levelKey?: string) {
  const message = error && 'data' in error ? String(error.data) : somethingWentWrong();
  return CategoryActions.getCategoryFailure(message, levelKey);
}

export function* getCategory(clients: ApiClients, { refreshing }: ReturnType<typeof CategoryActions.getCategories>) {
  // Both sagas store what they load. `loadFormOptions` returns its error message instead of storing it.
  const { formOptionsError } = yield* all({
    categories: loadCategoryTree(refreshing),
    formOptionsError: loadFormOptions(clients),
  });
  // The message is stored last, because the categories clear the error when they arrive.
  if (formOptionsError) yield* put(CategoryActions.getCategoryFailure(formOptionsError));
}

/** Loads the categories into the store, or stores the error message. */
export function* loadCategoryTree(refreshing = false) {
  const result = yield* initiateQuery(getCategoriesData, {}, { forceRefetch: refreshing });
  yield* put(result.data ? CategoryActions.getCategorySuccess(result.data, refreshing) : createFailureAction(result));
}

export const hasLoadedCategoriesAndOptions = (state: RootState) =>
  getCategoriesData.select({})(state).isSuccess && hasLoadedFormOptions(state);

export function* getSubCategory(
  _: ApiClients,
  { category: openedCategoryId, parentId: topCategoryId }: ReturnType<typeof CategoryActions.getSubCategory>,
) {
  const categories = yield* select((state: RootState) => state.categoryData.categories);
  const topCategory = categories.find(({ id }) => id === Number(topCategoryId));
  // The main site marks some categories with `isDrupal8`, and needs the mark in requests for their sub-categories.
  // Properties are on another back end.
  const isMarked = topCategory?.isDrupal8 === 1 && !isPropertyCategory(topCategory.id);
  const result = yield* initiateQuery(getCategoriesData, {
    categoryId: topCategoryId,
    subCategoryId: openedCategoryId,
    forceRefetch: true,
    isDrupal8: isMarked ? 1 : undefined,
  });
  yield* storeSubCategories(result, topCategoryId, openedCategoryId);
}

/** Job roles don't change while the app runs, so the query may return a cached response. */
export function* getJobSubCategory(_: ApiClients, request: ReturnType<typeof CategoryActions.getJobSubCategory>) {
  const { category, bundle, field_name: fieldName } = request;
  const result = yield* initiateQuery(getCategoriesData, { categoryId: category, bundle, fieldName });
  yield* storeSubCategories(result, category);
}

/** Stores the sub-categories of the opened category, which is the top-level category itself or one below it. */
function* storeSubCategories(result: QueryResult, topCategoryId: Id, openedCategoryId = topCategoryId) {
  yield* put(
    result.data
      ? CategoryActions.getSubCategorySuccess({ [openedCategoryId]: result.data }, topCategoryId)
      : createFailureAction(result, getCategoryLevelKey(topCategoryId, openedCategoryId)),
  );
}

export function* getShowroomsListing(
  { main }: ApiClients,
  { category, subCategory, keyword }: ReturnType<typeof CategoryActions.getShowrooms>,
) {
  try {
    const query = { im_cl_category: category, cl_category: subCategory, keyword: keyword || undefined };
    const { items } = yield* sendRequest(main.getShowrooms, query);
    yield* put(CategoryActions.getSubCategorySuccess({ [subCategory]: items }, category));
  } catch (error) {
    yield* put(
      CategoryActions.getCategoryFailure(reportErrorAndGetMessage(error), getCategoryLevelKey(category, subCategory)),
    );
  }
}
