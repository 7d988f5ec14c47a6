import './GestureRoot';
import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { App, AppIdentity } from './App';

AppRegistry.registerComponent(AppIdentity.name, () => App);
// The generated native projects, and the browser, ask for the component by a name of their own.
registerRootComponent(App);
