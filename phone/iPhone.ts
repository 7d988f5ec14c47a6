import config from '../app.config';
import type { VirtualClock } from './clock';
import type { Services } from './services';
import type { Surface } from './surface';

type Callback = (...results: unknown[]) => void;
type ActionSheet = { title?: string; message?: string; options: string[]; cancelButtonIndex?: number };
/** Each button is an object with a single field: the label, by the button's number. */
type Alert = { title?: string; message?: string; buttons?: Record<string, string>[] };
type SharedContent = { message?: string; url?: string };

const USAGE_DESCRIPTION_KEYS: Record<string, string> = {
  CAMERA: 'NSCameraUsageDescription',
  FACE_ID: 'NSFaceIDUsageDescription',
  MICROPHONE: 'NSMicrophoneUsageDescription',
  PHOTO_LIBRARY: 'NSPhotoLibraryUsageDescription',
};
/** Whether the app explains why it needs this permission, if iOS requires that: it ends apps that don't. */
export function hasUsageDescription(permission: string) {
  const key = USAGE_DESCRIPTION_KEYS[permission];
  return !key || !!config.ios?.infoPlist?.[key];
}

/** Native modules that only iPhones have, such as system dialogs and the state of VoiceOver. */
export function createIPhoneModules(clock: VirtualClock, surface: Surface, services: Services) {
  const callLater = (callback: Callback, ...results: unknown[]) => void clock.after(1, () => callback(...results));
  let closeActionSheet = () => {};
  // Both picker wheels move to the user's selection (`services.item`, `services.date`) as soon as they are rendered.
  surface.natives.RNCPicker = (view) => {
    const { items = [], selectedIndex } = view.props;
    const newIndex = items.findIndex(({ label }) => label === services.item);
    if (newIndex >= 0 && newIndex !== selectedIndex)
      clock.after(1, () => surface.emit(view, 'topChange', { newIndex, newValue: items[newIndex]?.value }));
  };
  surface.natives.RNDateTimePicker = (view) => {
    const timestamp = services.date?.getTime();
    if (timestamp !== undefined && timestamp !== view.props.date)
      clock.after(1, () => surface.emit(view, 'topChange', { timestamp }));
  };
  return {
    StatusBarManager: {
      HEIGHT: 47,
      getHeight: (callback: Callback) => callLater(callback, { height: 47 }),
    },
    SettingsManager: { settings: {} },
    AccessibilityManager: {
      getCurrentVoiceOverState: (callback: Callback) => callLater(callback, services.screenReader),
      announceForAccessibilityWithOptions: (text: string) => void services.announced.push(text),
      getCurrentReduceMotionState: (callback: Callback) => callLater(callback, services.isCalm),
    },
    ActionSheetManager: {
      showActionSheetWithOptions({ title, message, options }: ActionSheet, callback: Callback) {
        closeActionSheet = surface.showDialog([title, message], options, (index) => callLater(callback, index));
      },
      dismissActionSheet: () => closeActionSheet(),
      showShareActionSheetWithOptions({ message, url }: SharedContent, _onError: Callback, callback: Callback) {
        services.shared.push([message, url].filter((part) => part?.trim()).join(' '));
        callLater(callback, true, 'message');
      },
    },
    AlertManager: {
      alertWithArgs({ title, message, buttons = [] }: Alert, callback: Callback) {
        const buttonNumbers = buttons.flatMap((button) => Object.keys(button));
        const labels = buttons.flatMap((button) => Object.values(button));
        const typedText = '';
        surface.showDialog([title, message], labels, (index) =>
          callLater(callback, Number(buttonNumbers[index]), typedText),
        );
      },
    },
  };
}
