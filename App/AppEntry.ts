import './GestureRoot';
import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { App, AppIdentity } from './App';

AppRegistry.registerComponent(AppIdentity.name, () => App);
// Expo's native projects and browsers expect the component under another name.
registerRootComponent(App);
