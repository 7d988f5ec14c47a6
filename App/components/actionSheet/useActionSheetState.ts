import { type Ref, useImperativeHandle, useState } from 'react';
import { t } from '@/i18n/translate';

export type ActionSheetOption = { title: string; action: () => void };

export type ActionSheetHandle = { showModal: () => void; closeModal: () => void };

export type ActionSheetProps = {
  ref?: Ref<ActionSheetHandle>;
  modalTitle?: string;
  /** The actions to choose from. The last one is the cancel button, whose action has to close the sheet. */
  actionArray?: readonly ActionSheetOption[];
};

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
