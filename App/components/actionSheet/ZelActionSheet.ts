import { memo } from 'react';
import { __iOS__ } from '@/platform/flags';
import { CardSheet } from './CardSheet';
import { SystemSheet } from './SystemSheet';

/** Asks the user to pick one of a few actions: `sheet.current?.showModal()`. */
export const ZelActionSheet = memo(__iOS__ ? SystemSheet : CardSheet);
