import { createContext } from 'react';
import type { PropertyPermission } from '@/services/records/properties';
import type { EditedAd } from '@/store/adDetail/selectors';
import { type AdKind, adKindOf } from './adKind';

export interface WrittenAd extends AdKind {
  /** The edited ad as it was when the form opened. Opening another ad doesn't change it. */
  editedAd?: EditedAd;
  /** The user's permission to post properties of the form's type. */
  permission?: PropertyPermission | null;
}

export interface CreateAdState extends WrittenAd {
  /** Shows the loading overlay while the ad is being posted, but not while a dialog waits for the user. */
  hookSpinner: boolean;
  /** The request that posts the ad is running. */
  postingLoader: boolean;
  /** The ad has been submitted, so the form can close without asking. */
  isSent: boolean;
}

export const CreateAdStateContext = createContext<CreateAdState>({
  ...adKindOf({}),
  hookSpinner: false,
  postingLoader: false,
  isSent: false,
});
