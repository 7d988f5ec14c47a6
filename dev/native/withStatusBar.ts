import { type ConfigPlugin, withAppDelegate } from 'expo/config-plugins';

const DELEGATE = 'class ReactNativeDelegate: ExpoReactNativeFactoryDelegate {\n';
const ROOT_VIEW_CONTROLLER = `/// Lets React Native choose the status bar's style. Otherwise, react-native-screens would.
class RootViewController: ExpoRootViewController {
  override var childForStatusBarStyle: UIViewController? { nil }
  override var childForStatusBarHidden: UIViewController? { nil }
}

`;
const CREATE_ROOT_VIEW_CONTROLLER = `  override func createRootViewController() -> UIViewController {
    RootViewController()
  }

`;

/**
 * Makes the app's status bar settings work on iPhones. Otherwise, react-native-screens answers for the whole app, and
 * draws dark text on the dark header (software-mansion/react-native-screens#708).
 */
const withStatusBar: ConfigPlugin = (config) =>
  withAppDelegate(config, (modConfig) => {
    const { contents } = modConfig.modResults;
    if (!contents.includes(ROOT_VIEW_CONTROLLER))
      modConfig.modResults.contents = contents.replace(
        DELEGATE,
        () => ROOT_VIEW_CONTROLLER + DELEGATE + CREATE_ROOT_VIEW_CONTROLLER,
      );
    return modConfig;
  });

export default withStatusBar;
