import { createContext } from 'react';
import type { PropertyPermission } from '@/services/records/properties';
import type { EditedAd } from '@/store/adDetail/selectors';
import { type AdKind, adKindOf } from './adKind';

/** The ad that is being written. */
export interface WrittenAd extends AdKind {
  /** The ad that is edited, as it was when the form opened, whatever other ads are opened meanwhile. */
  editedAd?: EditedAd;
  /** As whom the user offers properties of the form's own type. */
  permission?: PropertyPermission | null;
}

export interface CreateAdState extends WrittenAd {
  /** The post, or what follows it, is on its way, and not waiting for the user. */
  hookSpinner: boolean;
  /** The post itself is on its way. */
  postingLoader: boolean;
  /** Nothing is left to lose: the form may go. */
  isSent: boolean;
}

export const CreateAdStateContext = createContext<CreateAdState>({
  ...adKindOf({}),
  hookSpinner: false,
  postingLoader: false,
  isSent: false,
});
