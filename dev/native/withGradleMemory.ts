import { type ConfigPlugin, withGradleProperties } from 'expo/config-plugins';

/** A release has Android's lint read every package in one go; Expo's half a gigabyte for classes is too little for that. */
const withGradleMemory: ConfigPlugin = (config) =>
  withGradleProperties(config, (built) => {
    for (const line of built.modResults) {
      if (line.type === 'property' && line.key === 'org.gradle.jvmargs')
        line.value = '-Xmx4096m -XX:MaxMetaspaceSize=1536m';
    }
    return built;
  });

export default withGradleMemory;
