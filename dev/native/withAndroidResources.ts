import { cpSync } from 'node:fs';
import { join } from 'node:path';
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withAndroidStyles,
  withDangerousMod,
} from 'expo/config-plugins';

const LOOK = {
  'com.google.firebase.messaging.default_notification_icon': '@drawable/ic_stat_name',
  'com.google.firebase.messaging.default_notification_color': '@color/notification',
};

/** The look of the push messages that Android shows while the app is closed. */
const withPushLook: ConfigPlugin = (config) =>
  withAndroidManifest(config, (built) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(built.modResults);
    const others = application['meta-data']?.filter(({ $ }) => !($['android:name'] in LOOK)) ?? [];
    const own = Object.entries(LOOK).map(([name, resource]) => {
      // Firebase's package names a colour of its own.
      return { $: { 'android:name': name, 'android:resource': resource, 'tools:replace': 'android:resource' } };
    });
    application['meta-data'] = [...others, ...own];
    return built;
  });

/**
 * Android 15 breaks lines by the ink of their letters, while React Native measures texts without what reaches beyond
 * their last letter. A label that ends in such a letter, as many Arabic ones do, would lose its last word.
 * See react/react-native#53286.
 */
const withWholeLabels: ConfigPlugin = (config) =>
  withAndroidStyles(config, (built) => {
    built.modResults = AndroidConfig.Styles.assignStylesValue(built.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'android:useBoundsForWidth',
      value: 'false',
    });
    return built;
  });

/** Hands Android what its own services ask for by name, such as the picture of notifications. */
const withAndroidResources: ConfigPlugin = (config) =>
  withDangerousMod(withWholeLabels(withPushLook(config)), [
    'android',
    (built) => {
      const { projectRoot, platformProjectRoot } = built.modRequest;
      cpSync(join(projectRoot, 'assets/android'), join(platformProjectRoot, 'app/src/main/res'), { recursive: true });
      return built;
    },
  ]);

export default withAndroidResources;
