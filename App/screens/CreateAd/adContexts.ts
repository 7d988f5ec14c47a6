import { createContext } from 'react';
import type { FormValue } from '@/components/formPages/formSpec';
import type { PropertyPermission } from '@/services/records/properties';
import type { Id } from '@/services/records/readers';
import { type AdKind, adKindOf } from './adKind';

/** A typed text that is also a row of the ad's details. */
export interface FormDetailValue {
  isConversion: true;
  dataObj: { key: string; value: string };
}

/** All that was filled in, by the names of the fields: what is posted and what is previewed are made of it. */
export type AdFormValues = Record<string, FormValue | FormDetailValue | Id | readonly Id[] | readonly object[]>;

/** The ad as its back end takes it. */
export type AdPostingPayload = Record<string, unknown>;

/** The ad that is being written. */
export interface WrittenAd extends AdKind {
  /** The ad that is edited, as it was when the form opened, whatever other ads are opened meanwhile. */
  editedAd?: Readonly<Record<string, unknown>>;
  /** As whom the user offers properties of the form's own type. */
  permission?: PropertyPermission | null;
}

export interface CreateAdState extends WrittenAd {
  /** The post, or what follows it, is on its way. */
  hookSpinner: boolean;
  /** The post itself is on its way. */
  postingLoader: boolean;
}

export const CreateAdStateContext = createContext<CreateAdState>({
  ...adKindOf({}),
  hookSpinner: false,
  postingLoader: false,
});

type ContactDetail = { userId: Id; contactMobile_1: string; contactWhatsapp_1: string };

export interface CreateAdActions {
  /** Takes the values of the form, or from the preview the payload that was made of them. */
  publishAd: (...ad: [values: AdFormValues, source?: 'Form'] | [payload: AdPostingPayload, source: 'Preview']) => void;
  saveDraft: (values: AdFormValues) => void;
  previewAd: (values: AdFormValues) => void;
  updateAgentContact: (contact: ContactDetail) => void;
}

const nothing = () => undefined;

export const CreateAdActionContext = createContext<CreateAdActions>({
  publishAd: nothing,
  saveDraft: nothing,
  previewAd: nothing,
  updateAgentContact: nothing,
});
