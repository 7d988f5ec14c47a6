import type { LinkingOptions } from '@react-navigation/native';
import type { RootStackParams } from './params';

/** Phones have a back key or a swipe, which the navigator knows. */
export const browserHistory: LinkingOptions<RootStackParams> | undefined = undefined;
