import { CV_VISIBLE_ROLES } from '@/config/AdFormConstants';
import type { Id } from '@/services/records/schema';
import type { RootState } from '../RootReducers';
import {
  createAppSelector,
  createLRUArgMemoizeSelector,
  createLRUResultMemoizeSelector,
  reusePreviousResultIf,
} from '../selectors/factories';
import { isDeepEqual } from '../selectors/isDeepEqual';

const selectAuth = (state: RootState) => state.auth;

export const LoggedInSelector = (state: RootState) => Boolean(state.auth.authToken);

/** Compares the expiry time with the phone's clock. If the clock is wrong, the server may still accept the token. */
export function isTokenExpired({ auth: { authToken, expiry } }: RootState) {
  return Boolean(authToken && expiry && expiry * 1000 <= Date.now());
}

const selectSignedInUser = (state: RootState) => (LoggedInSelector(state) ? (state.auth.auth ?? null) : null);

/**
 * While an account request is in flight, returns the previous result, so that screens don't re-render. `fetching` is
 * therefore only true if there is no previous result.
 */
export const UserInfoSelector = createAppSelector(
  [selectAuth, selectSignedInUser],
  ({ fetching, error, status }, userInfo) => ({ fetching, userInfo, error, profileUpdated: status }),
  reusePreviousResultIf((previous, next: { fetching: boolean }) => next.fetching || isDeepEqual(previous, next)),
);

export const LoginSelector = createLRUArgMemoizeSelector([selectAuth], ({ fetching, error, status, message }) => ({
  fetching,
  error,
  status,
  message,
}));

export const BiometricSelector = createLRUResultMemoizeSelector([selectAuth], ({ biometric }) => ({ biometric }));

export const DataUsageSelector = createLRUResultMemoizeSelector([selectAuth], ({ lowData }) => ({
  lowDataUsage: lowData,
}));

const selectRoles = (state: RootState): readonly string[] => Object.values(selectSignedInUser(state)?.roles ?? {});

/** Job seekers' CVs are visible to employers with a job subscription, and to users who have all `CV_VISIBLE_ROLES`. */
export function AllowedCVSelector(state: RootState) {
  const user = selectSignedInUser(state);
  const isEmployer = String(user?.subscription) === '1' && user?.subscription_type === 'job';
  return isEmployer || CV_VISIBLE_ROLES.every((role) => selectRoles(state).includes(role));
}

export const AllowedDateSortSelector = (state: RootState) => selectRoles(state).includes('administrator');

/** The URL of the raffle banner in a category; empty if there is no raffle. */
export function raffleValueSelector(state: RootState, categoryId?: Id) {
  return state.auth.config.raffle?.[categoryId ?? ''] ?? '';
}
