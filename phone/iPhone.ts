import config from '../app.config';
import type { Clock } from './clock';
import type { Services } from './services';
import type { Surface } from './surface';

type Answer = (...results: unknown[]) => void;
type Sheet = { title?: string; message?: string; options: string[]; cancelButtonIndex?: number };
type Alert = { title?: string; message?: string; buttons?: Record<string, string>[] };
type Shared = { message?: string; url?: string };

const REASONS: Record<string, string> = {
  CAMERA: 'NSCameraUsageDescription',
  FACE_ID: 'NSFaceIDUsageDescription',
  MICROPHONE: 'NSMicrophoneUsageDescription',
  PHOTO_LIBRARY: 'NSPhotoLibraryUsageDescription',
};
/** Whether the app says why it asks for this. */
export const saysWhy = (permission: string) => !REASONS[permission] || !!config.ios?.infoPlist?.[REASONS[permission]];

/** What only iPhones have: dialogs of the system's own, and what they know of their screen reader. */
export function makeIPhone(clock: Clock, surface: Surface, services: Services) {
  const later = (answer: Answer, ...results: unknown[]) => void clock.after(1, () => answer(...results));
  let dismiss = () => {};
  // The user turns both wheels by themselves to what he wants.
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
      getHeight: (answer: Answer) => later(answer, { height: 47 }),
    },
    SettingsManager: { settings: {} },
    AccessibilityManager: {
      getCurrentVoiceOverState: (answer: Answer) => later(answer, services.screenReader),
      getCurrentReduceMotionState: (answer: Answer) => later(answer, services.isCalm),
    },
    ActionSheetManager: {
      showActionSheetWithOptions({ title, message, options }: Sheet, answer: Answer) {
        dismiss = surface.present([title, message], options, (at) => later(answer, at));
      },
      dismissActionSheet: () => dismiss(),
      showShareActionSheetWithOptions({ message, url }: Shared, _fail: Answer, answer: Answer) {
        services.shared.push([message, url].filter((part) => part?.trim()).join(' '));
        later(answer, true, 'message');
      },
    },
    AlertManager: {
      alertWithArgs({ title, message, buttons = [] }: Alert, answer: Answer) {
        const [keys, words] = [buttons.flatMap(Object.keys), buttons.flatMap(Object.values)];
        surface.present([title, message], words, (at) => later(answer, Number(keys[at]), ''));
      },
    },
  };
}
