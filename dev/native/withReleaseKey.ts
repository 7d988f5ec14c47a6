import { type ConfigPlugin, withAppBuildGradle } from 'expo/config-plugins';

const SIGNING_CONFIG = `
// Signs releases with the key from the environment. Without one they get the debug key, which app stores reject.
if (System.getenv('ANDROID_KEYSTORE')) {
    android {
        signingConfigs {
            release {
                storeFile file(System.getenv('ANDROID_KEYSTORE'))
                storePassword System.getenv('ANDROID_KEYSTORE_PASSWORD')
                keyAlias System.getenv('ANDROID_KEY_ALIAS')
                keyPassword System.getenv('ANDROID_KEY_PASSWORD') ?: System.getenv('ANDROID_KEYSTORE_PASSWORD')
            }
        }
        buildTypes.release.signingConfig signingConfigs.release
    }
}
`;

const withReleaseKey: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (modConfig) => {
    if (!modConfig.modResults.contents.includes(SIGNING_CONFIG)) modConfig.modResults.contents += SIGNING_CONFIG;
    return modConfig;
  });

export default withReleaseKey;
