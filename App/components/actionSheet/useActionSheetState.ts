import { type Ref, useImperativeHandle, useState } from 'react';
import { t } from '@/i18n/translate';

export type ActionSheetOption = { title: string; action: () => void };

export type ActionSheetHandle = { showModal: () => void; closeModal: () => void };

export type ActionSheetProps = {
  ref?: Ref<ActionSheetHandle>;
  modalTitle?: string;
  /** The last entry is the cancel button. Its action has to close the sheet. */
  actionArray?: readonly ActionSheetOption[];
};

/** State that the Android and iOS action sheets share: visibility, the methods of `ref`, title and entries. */
export function useActionSheetState({ ref, modalTitle, actionArray = [] }: ActionSheetProps) {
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
