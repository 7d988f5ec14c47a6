import { type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

const CAMERA = ['android.hardware.camera', 'android.hardware.camera.autofocus'];

/** Google's store hides an app that may use the camera from devices without one, unless the app says otherwise. */
const withOptionalCamera: ConfigPlugin = (config) =>
  withAndroidManifest(config, (built) => {
    const { manifest } = built.modResults;
    const others = manifest['uses-feature']?.filter(({ $ }) => !CAMERA.includes($['android:name'])) ?? [];
    const own = CAMERA.map((name) => ({ $: { 'android:name': name, 'android:required': 'false' as const } }));
    manifest['uses-feature'] = [...others, ...own];
    return built;
  });

export default withOptionalCamera;
