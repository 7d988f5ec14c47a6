import { type ConfigPlugin, withAppDelegate } from 'expo/config-plugins';

const INSERTION_POINT = '    let delegate = ReactNativeDelegate()\n';
const CONFIGURE_FIREBASE = '    FirebaseApp.configure()\n';

/**
 * Starts Firebase in the iPhone app. Firebase's own plugin can't do this with Expo 58: it doesn't find the line where
 * its code belongs (invertase/react-native-firebase#9331).
 */
const withFirebaseStart: ConfigPlugin = (config) =>
  withAppDelegate(config, (modConfig) => {
    const { contents } = modConfig.modResults;
    if (!contents.includes(CONFIGURE_FIREBASE))
      modConfig.modResults.contents = contents.replace(INSERTION_POINT, () => CONFIGURE_FIREBASE + INSERTION_POINT);
    return modConfig;
  });

export default withFirebaseStart;
