import { memo } from 'react';
import { __iOS__ } from '@/platform/flags';
import { CardSheet } from './CardSheet';
import { SystemSheet } from './SystemSheet';

/** Lets the user pick one of a few actions. Open it with `ref.current?.showModal()`. */
export const ZelActionSheet = memo(__iOS__ ? SystemSheet : CardSheet);
