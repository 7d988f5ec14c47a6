import './GestureRoot';
import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { App, AppIdentity } from './App';

AppRegistry.registerComponent(AppIdentity.name, () => App);
// Registers the component again as "main", the name that Expo's native projects and browsers expect.
registerRootComponent(App);
