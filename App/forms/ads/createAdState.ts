import { createContext } from 'react';
import type { PropertyPermission } from '@/services/records/properties';
import type { EditFormAd } from '@/store/adDetail/selectors';
import { type AdFormTarget, getAdFormTarget } from './adFormTarget';

export interface AdBeingWritten extends AdFormTarget {
  /** The edited ad as it was when the form opened. Opening another ad doesn't change it. */
  editedAd?: EditFormAd;
  /** The user's permission to post properties of the form's type. */
  permission?: PropertyPermission | null;
}

export interface CreateAdState extends AdBeingWritten {
  /** Shows the loading overlay while the ad is being posted, but not while a dialog waits for the user. */
  hookSpinner: boolean;
  /** The request that posts the ad is running. */
  postingLoader: boolean;
  /** The ad has been submitted, so the form can close without asking. */
  isSent: boolean;
}

export const CreateAdStateContext = createContext<CreateAdState>({
  ...getAdFormTarget({}),
  hookSpinner: false,
  postingLoader: false,
  isSent: false,
});
