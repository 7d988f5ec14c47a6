import { cpSync } from 'node:fs';
import { join } from 'node:path';
import { AndroidConfig, type ConfigPlugin, withAndroidManifest, withDangerousMod } from 'expo/config-plugins';

const { addMetaDataItemToMainApplication, getMainApplicationOrThrow } = AndroidConfig.Manifest;

/** Names the picture of the push messages that Android shows while the app is closed. */
const withPushPicture: ConfigPlugin = (config) =>
  withAndroidManifest(config, (built) => {
    const name = 'com.google.firebase.messaging.default_notification_icon';
    addMetaDataItemToMainApplication(
      getMainApplicationOrThrow(built.modResults),
      name,
      '@drawable/ic_stat_name',
      'resource',
    );
    return built;
  });

/** Hands Android the pictures that its own services ask for by name, such as the one of notifications. */
const withAndroidPictures: ConfigPlugin = (config) =>
  withDangerousMod(withPushPicture(config), [
    'android',
    (built) => {
      const { projectRoot, platformProjectRoot } = built.modRequest;
      cpSync(join(projectRoot, 'assets/android'), join(platformProjectRoot, 'app/src/main/res'), { recursive: true });
      return built;
    },
  ]);

export default withAndroidPictures;
