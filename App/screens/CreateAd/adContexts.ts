import { createContext } from 'react';
import type { PropertyPermission } from '@/services/records/properties';
import type { Id } from '@/services/records/readers';
import type { EditedAd } from '@/store/adDetail/selectors';
import type { AdPayload } from '@/store/posting/payload';
import { type AdKind, adKindOf } from './adKind';
import type { PreviewedAd } from './kinds/converter';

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

type ContactDetail = { userId: Id; contactMobile_1: string; contactWhatsapp_1: string };

export interface CreateAdActions {
  publishAd: (ad: AdPayload, source?: 'Form' | 'Preview') => void;
  saveDraft: (ad: AdPayload) => void;
  /** Shows the ad as buyers will see it; from there it can be published, too. */
  previewAd: (itemDetail: PreviewedAd, previewData: AdPayload) => void;
  updateAgentContact: (contact: ContactDetail) => void;
}

const nothing = () => undefined;

export const CreateAdActionContext = createContext<CreateAdActions>({
  publishAd: nothing,
  saveDraft: nothing,
  previewAd: nothing,
  updateAgentContact: nothing,
});
