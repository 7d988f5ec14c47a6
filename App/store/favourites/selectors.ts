import type { Id } from '@/services/records/schema';
import { LoggedInSelector } from '../auth/selectors';
import type { RootState } from '../RootReducers';
import { toFavouriteCards } from '../selectors/adCards';
import { createLRUMemoizeSelector, createLRUResultMemoizeSelector } from '../selectors/factories';
import { toCardSections } from '../selectors/sections';

const selectFavourites = (state: RootState) => state.favouriteItems;

export const FavoriteAdMainListSelector = createLRUMemoizeSelector(
  [selectFavourites, LoggedInSelector],
  ({ error, fetching, removeFetching, refreshing, favouriteItems }, isSignedIn) => ({
    error,
    fetching: isSignedIn && fetching,
    removeFetching,
    refreshing,
    favouriteItems: toCardSections(isSignedIn ? favouriteItems : undefined, toFavouriteCards),
  }),
);

export const FavoriteCountSelector = createLRUResultMemoizeSelector(
  [selectFavourites, LoggedInSelector],
  ({ count, countFetching, error }, isSignedIn) => ({ count: isSignedIn ? count : 0, countFetching, error }),
);

/** The error message if the favourite status of this ad couldn't be changed, otherwise an empty string. */
export function FavoriteErrorSelector({ favouriteItems: { adId, error } }: RootState, id: Id) {
  return adId === id ? error : '';
}
