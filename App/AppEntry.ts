import './GestureRoot';
import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { App, AppIdentity } from './App';

AppRegistry.registerComponent(AppIdentity.name, () => App);
// Registers the app as "main", the name that Expo's native projects start. In browsers, this call also renders the app.
registerRootComponent(App);
