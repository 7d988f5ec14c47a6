import { type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

const CAMERA_FEATURES = ['android.hardware.camera', 'android.hardware.camera.autofocus'];

/** Declares the camera as optional. Otherwise, Google Play hides the app from devices without one. */
const withOptionalCamera: ConfigPlugin = (config) =>
  withAndroidManifest(config, (modConfig) => {
    const { manifest } = modConfig.modResults;
    const otherFeatures =
      manifest['uses-feature']?.filter(({ $ }) => !CAMERA_FEATURES.includes($['android:name'])) ?? [];
    const cameraFeatures = CAMERA_FEATURES.map((name) => ({
      $: { 'android:name': name, 'android:required': 'false' as const },
    }));
    manifest['uses-feature'] = [...otherFeatures, ...cameraFeatures];
    return modConfig;
  });

export default withOptionalCamera;
