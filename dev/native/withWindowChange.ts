import { type ConfigPlugin, withMainActivity } from 'expo/config-plugins';

const CLASS_START = 'class MainActivity : ReactActivity() {\n';

const ON_DESTROY = `  // Expo reports the end of the old window only after the new one has opened (expo/expo#50386).
  override fun onDestroy() {
    reactHost?.onHostDestroy(this)
    super.onDestroy()
  }

`;

/**
 * Android opens a new window for the app when the text size, the display size or the phone's language changes. Without
 * this fix, react-native-avoid-softinput keeps listening to the old window, and the keyboard covers the fields.
 */
const withWindowChange: ConfigPlugin = (config) =>
  withMainActivity(config, (modConfig) => {
    const { contents } = modConfig.modResults;
    if (!contents.includes(ON_DESTROY))
      modConfig.modResults.contents = contents.replace(CLASS_START, () => CLASS_START + ON_DESTROY);
    return modConfig;
  });

export default withWindowChange;
