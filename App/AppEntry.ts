import './GestureRoot';
import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { App, AppIdentity } from './App';

AppRegistry.registerComponent(AppIdentity.name, () => App);
// Expo's native projects and browsers look for a component with the name "main".
registerRootComponent(App);
