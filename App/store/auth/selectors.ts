import { CV_VISIBLE_ROLES } from '@/config/AdFormConstants';
import type { Id } from '@/services/records/readers';
import type { RootState } from '../RootReducers';
import {
  createAppSelector,
  createLRUArgMemoizeSelector,
  createLRUResultMemoizeSelector,
  keepIf,
} from '../selectors/factories';
import { isEqual } from '../selectors/isEqual';

const account = (state: RootState) => state.auth;

export const LoggedInSelector = (state: RootState) => Boolean(state.auth.authToken);

/** By the phone's clock; the server alone knows. */
export const TokenHasRunOut = ({ auth: { authToken, expiry } }: RootState) =>
  Boolean(authToken && expiry && expiry * 1000 <= Date.now());

const signedInUser = (state: RootState) => (LoggedInSelector(state) && state.auth.auth) || null;

/** While the account is busy, with a sign-in or a profile update, screens keep the user that they had. */
export const UserInfoSelector = createAppSelector(
  [account, signedInUser],
  ({ fetching, error, status }, userInfo) => ({ fetching, userInfo, error, profileUpdated: status }),
  keepIf((held, fresh: { fetching: boolean }) => fresh.fetching || isEqual(held, fresh)),
);

export const LoginSelector = createLRUArgMemoizeSelector([account], ({ fetching, error, status, message }) => ({
  fetching,
  error,
  status,
  message,
}));

export const BiometricSelector = createLRUResultMemoizeSelector([account], ({ biometric }) => ({ biometric }));

export const DataUsageSelector = createLRUResultMemoizeSelector([account], ({ lowData }) => ({
  lowDataUsage: lowData,
}));

const rolesOf = (state: RootState): readonly string[] => Object.values(signedInUser(state)?.roles ?? {});

/** Job seekers' CVs are for companies that hire, and for the site's own people. */
export function AllowedCVSelector(state: RootState) {
  const user = signedInUser(state);
  const hires = String(user?.subscription) === '1' && user?.subscription_type === 'job';
  return hires || CV_VISIBLE_ROLES.every((role) => rolesOf(state).includes(role));
}

export const AllowedDateSortSelector = (state: RootState) => rolesOf(state).includes('administrator');

/** The address of the raffle's banner in a category; empty where there is no raffle. */
export const raffleValueSelector = (state: RootState, categoryId?: Id) =>
  state.auth.config.raffle?.[categoryId ?? ''] ?? '';
