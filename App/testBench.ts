import { StackActions } from '@react-navigation/native';
import { DevSettings } from 'react-native';
import { RootNavigation } from './services/navigation';

/** On a phone the developer menu opens the page with all of the kit; `testBench.web.ts` has more for a browser. */
if (__DEV__) DevSettings.addMenuItem('Gallery', () => RootNavigation.dispatch(StackActions.push('Gallery')));
