import { type ConfigPlugin, withAppDelegate } from 'expo/config-plugins';

const START = '    let delegate = ReactNativeDelegate()\n';
const MEND = '    FirebaseApp.configure()\n';

/** Firebase's own plugin does not find its place in an iPhone app of Expo 58 (invertase/react-native-firebase#9331). */
const withFirebaseStart: ConfigPlugin = (config) =>
  withAppDelegate(config, (built) => {
    const { contents } = built.modResults;
    if (!contents.includes(MEND)) built.modResults.contents = contents.replace(START, () => MEND + START);
    return built;
  });

export default withFirebaseStart;
