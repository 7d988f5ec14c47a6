import type { LinkingOptions } from '@react-navigation/native';
import type { RootStackParams } from './params';

/** Only needed in browsers: on phones, the navigator itself handles the back button and gesture. */
export const browserLinking: LinkingOptions<RootStackParams> | undefined = undefined;
