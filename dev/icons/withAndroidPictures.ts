import { cpSync } from 'node:fs';
import { join } from 'node:path';
import { type ConfigPlugin, withDangerousMod } from 'expo/config-plugins';

/** Hands Android the pictures that its own services ask for by name, such as the one of notifications. */
const withAndroidPictures: ConfigPlugin = (config) =>
  withDangerousMod(config, [
    'android',
    (built) => {
      const { projectRoot, platformProjectRoot } = built.modRequest;
      cpSync(join(projectRoot, 'assets/android'), join(platformProjectRoot, 'app/src/main/res'), { recursive: true });
      return built;
    },
  ]);

export default withAndroidPictures;
