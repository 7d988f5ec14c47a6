import { createContext } from 'react';
import type { PropertyPostingPermission } from '@/services/records/properties';
import type { EditableAd } from '@/store/adDetail/selectors';
import { type AdIdAndCategory, getAdIdAndCategory } from './adIdAndCategory';

export interface AdBeingWritten extends AdIdAndCategory {
  /**
   * A copy of the edited ad, taken when the form opened. The store replaces its own copy when the user opens another
   * ad.
   */
  editedAd?: EditableAd;
  permission?: PropertyPostingPermission | null;
}

export interface AdCreationState extends AdBeingWritten {
  /** Whether to show the loading overlay. It is hidden while a dialog asks the user how to continue after posting. */
  hookSpinner: boolean;
  /** Whether the request that posts the ad is running. */
  postingLoader: boolean;
  /**
   * Whether the ad is being posted or has been posted. If so, the form closes without asking whether to discard the ad.
   */
  isSent: boolean;
}

export const CreateAdStateContext = createContext<AdCreationState>({
  ...getAdIdAndCategory({}),
  hookSpinner: false,
  postingLoader: false,
  isSent: false,
});
