import { type ConfigPlugin, withMainActivity } from 'expo/config-plugins';

const START = 'class MainActivity : ReactActivity() {\n';

const MEND = `  // Expo tells React Native only after the next window is there (expo/expo#50386). Packages would stay with the old one.
  override fun onDestroy() {
    reactHost?.onHostDestroy(this)
    super.onDestroy()
  }

`;

/**
 * A change of the text size, the display size or the phone's language gives an Android app a new window. Without this,
 * react-native-avoid-softinput goes on listening to the old one, and the soft keyboard covers the fields.
 */
const withWindowChange: ConfigPlugin = (config) =>
  withMainActivity(config, (built) => {
    const { contents } = built.modResults;
    if (!contents.includes(MEND)) built.modResults.contents = contents.replace(START, () => START + MEND);
    return built;
  });

export default withWindowChange;
