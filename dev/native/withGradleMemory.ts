import { type ConfigPlugin, withGradleProperties } from 'expo/config-plugins';

/** Gives Gradle more memory than Expo's default, which is too little for the lint checks of a release build. */
const withGradleMemory: ConfigPlugin = (config) =>
  withGradleProperties(config, (modConfig) => {
    for (const property of modConfig.modResults) {
      if (property.type === 'property' && property.key === 'org.gradle.jvmargs')
        property.value = '-Xmx4096m -XX:MaxMetaspaceSize=1536m';
    }
    return modConfig;
  });

export default withGradleMemory;
