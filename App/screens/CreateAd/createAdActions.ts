import { createContext } from 'react';
import type { Id } from '@/services/records/schema';
import type { AdPayload } from '@/store/posting/payload';
import type { AdPreview } from './kinds/converter';

type ContactDetail = { userId: Id; contactMobile_1: string; contactWhatsapp_1: string };

export interface AdCreationActions {
  publishAd: (ad: AdPayload, source?: 'Form' | 'Preview') => void;
  saveDraft: (ad: AdPayload) => void;
  previewAd: (itemDetail: AdPreview, previewData: AdPayload) => void;
  updateAgentContact: (contact: ContactDetail) => void;
}

const noop = () => undefined;

export const CreateAdActionContext = createContext<AdCreationActions>({
  publishAd: noop,
  saveDraft: noop,
  previewAd: noop,
  updateAgentContact: noop,
});
