import type { Id } from '@/services/records/readers';
import { LoggedInSelector } from '../auth/selectors';
import type { RootState } from '../RootReducers';
import { favouriteCards } from '../selectors/adCards';
import { createLRUMemoizeSelector, createLRUResultMemoizeSelector } from '../selectors/factories';
import { toSections } from '../selectors/sections';

const selectFavourites = (state: RootState) => state.favouriteItems;

export const FavoriteAdMainListSelector = createLRUMemoizeSelector(
  [selectFavourites, LoggedInSelector],
  ({ error, fetching, removeFetching, refreshing, favouriteItems }, isSignedIn) => ({
    error,
    fetching: isSignedIn && fetching,
    removeFetching,
    refreshing,
    favouriteItems: toSections(isSignedIn ? favouriteItems : undefined, favouriteCards),
  }),
);

export const FavoriteCountSelector = createLRUResultMemoizeSelector(
  [selectFavourites, LoggedInSelector],
  ({ count, countFetching, error }, isSignedIn) => ({ count: isSignedIn ? count : 0, countFetching, error }),
);

/** The error message if the favourite mark of this ad couldn't be changed, otherwise empty. */
export const FavoriteErrorSelector = ({ favouriteItems: { adId, error } }: RootState, id: Id) =>
  adId === id ? error : '';
