import { type Ref, useImperativeHandle, useState } from 'react';
import { t } from '@/i18n/translate';

export type SheetEntry = { title: string; action: () => void };

export type ActionSheetHandle = { showModal: () => void; closeModal: () => void };

export type ActionSheetProps = {
  ref?: Ref<ActionSheetHandle>;
  modalTitle?: string;
  /** The last one cancels: its action closes the sheet. */
  actionArray?: readonly SheetEntry[];
};

/** What the sheet of every platform keeps: whether it is up, and the way its owner opens it. */
export function useSheet({ ref, modalTitle, actionArray = [] }: ActionSheetProps) {
  const [visible, setVisible] = useState(false);
  const [handle] = useState<ActionSheetHandle>(() => ({
    showModal: () => setVisible(true),
    closeModal: () => setVisible(false),
  }));
  useImperativeHandle(ref, () => handle, [handle]);
  return {
    visible,
    close: handle.closeModal,
    title: modalTitle || t('filters:actionSheetTitle'),
    entries: actionArray,
  };
}
