import { memo } from 'react';
import { __iOS__ } from '@/platform/flags';
import { ActionSheetDialog } from './ActionSheetDialog';
import { NativeActionSheet } from './NativeActionSheet';

/** Lets the user pick one of a few actions. Open it with `ref.current?.showModal()`. */
export const ZelActionSheet = memo(__iOS__ ? NativeActionSheet : ActionSheetDialog);
