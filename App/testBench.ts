import { StackActions } from '@react-navigation/native';
import { DevSettings } from 'react-native';
import { RootNavigation } from './services/navigation';

/**
 * Adds the gallery of UI components to the developer menu of phones. `testBench.web.ts` has more tools for browsers.
 */
if (__DEV__) DevSettings.addMenuItem('Gallery', () => RootNavigation.dispatch(StackActions.push('Gallery')));
