import { createContext } from 'react';
import type { PropertyPostingPermission } from '@/services/records/properties';
import type { EditableAd } from '@/store/adDetail/selectors';
import { type AdFormTarget, getAdFormTarget } from './adFormTarget';

export interface AdBeingWritten extends AdFormTarget {
  /**
   * The edited ad as it was when the form opened. It stays the same when the user opens another ad on top of the form.
   */
  editedAd?: EditableAd;
  /** The user's permission to post properties of the form's type. */
  permission?: PropertyPostingPermission | null;
}

export interface AdCreationState extends AdBeingWritten {
  /** Whether to show the loading overlay: while the ad is being posted, but not while a dialog waits for the user. */
  hookSpinner: boolean;
  /** Whether the request that posts the ad is running. */
  postingLoader: boolean;
  /** Whether the ad is being posted or has been posted. Then the form can close without asking. */
  isSent: boolean;
}

export const CreateAdStateContext = createContext<AdCreationState>({
  ...getAdFormTarget({}),
  hookSpinner: false,
  postingLoader: false,
  isSent: false,
});
