import { cpSync } from 'node:fs';
import { join } from 'node:path';
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withAndroidStyles,
  withDangerousMod,
} from 'expo/config-plugins';

const PUSH_STYLE = {
  'com.google.firebase.messaging.default_notification_icon': '@drawable/ic_stat_name',
  'com.google.firebase.messaging.default_notification_color': '@color/notification',
};

/** Sets the icon and colour of push notifications that Android shows while the app is closed. */
const withPushStyle: ConfigPlugin = (config) =>
  withAndroidManifest(config, (modConfig) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(modConfig.modResults);
    const otherEntries = application['meta-data']?.filter(({ $ }) => !($['android:name'] in PUSH_STYLE)) ?? [];
    const ownEntries = Object.entries(PUSH_STYLE).map(([name, resource]) => {
      // Override the colour that Firebase's package sets.
      return { $: { 'android:name': name, 'android:resource': resource, 'tools:replace': 'android:resource' } };
    });
    application['meta-data'] = [...otherEntries, ...ownEntries];
    return modConfig;
  });

/**
 * Android 15 breaks lines by the drawn width of their letters, but React Native measures texts without the part of the
 * last letter that extends beyond its own width. A label that ends in such a letter, as many Arabic ones do, would lose
 * its last word. See react/react-native#53286.
 */
const withoutCutLabels: ConfigPlugin = (config) =>
  withAndroidStyles(config, (modConfig) => {
    modConfig.modResults = AndroidConfig.Styles.assignStylesValue(modConfig.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'android:useBoundsForWidth',
      value: 'false',
    });
    return modConfig;
  });

/** Copies `assets/android` into the native project, with the notification icon. */
const withAndroidResources: ConfigPlugin = (config) =>
  withDangerousMod(withoutCutLabels(withPushStyle(config)), [
    'android',
    (modConfig) => {
      const { projectRoot, platformProjectRoot } = modConfig.modRequest;
      cpSync(join(projectRoot, 'assets/android'), join(platformProjectRoot, 'app/src/main/res'), { recursive: true });
      return modConfig;
    },
  ]);

export default withAndroidResources;
