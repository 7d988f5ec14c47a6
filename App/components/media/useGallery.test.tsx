import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AlertProvider } from '@/components/alert/AlertProvider';
import { withAppProviders } from '@/components/testing/withAppProviders';
import * as documents from '@/platform/documentPicker';
import { links } from '@/platform/links';
import { mediaPicker, type PickedPicture } from '@/platform/mediaPicker';
import { useGallery } from './useGallery';

let gallery: ReturnType<typeof useGallery>;
const Screen = () => {
  gallery = useGallery();
  return null;
};
const onPicked = jest.fn();
const onSettingsFailure = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  // At time 0 of the fake clock, the HTML renderer would mistake the first render for a re-render.
  jest.advanceTimersByTime(100);
  render(
    withAppProviders(
      <AlertProvider>
        <Screen />
      </AlertProvider>,
    ),
  );
});
afterEach(() => {
  jest.restoreAllMocks();
  onPicked.mockClear();
});

const mockPickerError = (code: string) => {
  const failure = () => Promise.reject({ code, message: 'The disk is full' });
  for (const operation of ['pickOne', 'pickMany', 'takePhoto', 'clean'] as const) {
    jest.spyOn(mediaPicker, operation).mockImplementation(failure);
  }
};

const picture = (overrides: Partial<PickedPicture>): PickedPicture => ({
  mime: 'image/jpeg',
  filename: 'own.jpg',
  ...overrides,
});

test('a picked file is named after its path, or else by the picker', async () => {
  jest.spyOn(mediaPicker, 'fileAddress').mockImplementation((path) => `file://${path.split('file://').at(-1)}`);
  jest
    .spyOn(mediaPicker, 'pickMany')
    .mockResolvedValue([
      picture({ path: 'file:///tmp/a.jpg' }),
      picture({ path: '/tmp/C:\\pictures\\b.jpg' }),
      picture({}),
      picture({ path: '/tmp/folder/' }),
    ]);
  await gallery.openMultiGallery(onPicked, onSettingsFailure);
  expect(mediaPicker.pickMany).toHaveBeenCalledWith(1200, 20);
  const type = 'image/jpeg';
  expect(onPicked).toHaveBeenCalledWith([
    { uri: 'file:///tmp/a.jpg', name: 'a.jpg', type },
    { uri: 'file:///tmp/C:\\pictures\\b.jpg', name: 'b.jpg', type },
    undefined,
    { uri: 'file:///tmp/folder/', name: 'own.jpg', type },
  ]);

  jest.spyOn(mediaPicker, 'pickOne').mockResolvedValue(picture({}));
  await gallery.openGallery(onPicked, onSettingsFailure);
  expect(onPicked).toHaveBeenCalledTimes(1);

  jest.spyOn(mediaPicker, 'takePhoto').mockResolvedValue(picture({ path: '/tmp/c.jpg' }));
  await gallery.openMultiCamera(onPicked);
  expect(onPicked).toHaveBeenLastCalledWith([{ uri: 'file:///tmp/c.jpg', name: 'c.jpg', type }]);
  jest.spyOn(mediaPicker, 'takePhoto').mockResolvedValue(picture({}));
  await gallery.openMultiCamera(onPicked);
  expect(onPicked).toHaveBeenLastCalledWith([undefined]);
});

test.each([
  ['E_NO_LIBRARY_PERMISSION', 'Gallery Permission is required', () => gallery.openGallery(onPicked, onSettingsFailure)],
  ['E_NO_IMAGE_DATA_FOUND', /not allowed/, () => gallery.openMultiGallery(onPicked, onSettingsFailure)],
  ['E_NO_CAMERA_PERMISSION', 'User did not grant camera permission.', () => gallery.openCamera(onPicked)],
  ['E_PICKER_CANNOT_RUN_CAMERA_ON_SIMULATOR', /simulator/, () => gallery.openMultiCamera(onPicked)],
  ['E_ERROR_WHILE_CLEANING_FILES', 'The disk is full', () => gallery.imageCleanup()],
  ['E_PICKER_CANCELLED', undefined, () => gallery.openGallery(onPicked, onSettingsFailure)],
])('after the picker error %s, the dialog says: %s', async (code, message, pick) => {
  mockPickerError(code);
  await act(pick);
  expect(onPicked).not.toHaveBeenCalled();
  if (message) expect(screen.getByText(message)).toBeTruthy();
  else expect(screen.queryByRole('button')).toBeNull();
});

test('if access to the gallery is denied, the settings open after the dialog has closed', async () => {
  const settings = jest.spyOn(links, 'openSettings').mockRejectedValue(new Error('No settings'));
  jest.spyOn(console, 'warn').mockReturnValue();
  mockPickerError('E_NO_LIBRARY_PERMISSION');
  await act(() => gallery.openGallery(onPicked, onSettingsFailure));
  expect(screen.getByRole('button', { name: 'Cancel' })).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: 'Settings' }));
  await act(() => jest.advanceTimersByTimeAsync(500));
  expect(screen.queryByRole('button')).toBeNull();
  expect(settings).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTimeAsync(1));
  expect(settings).toHaveBeenCalled();
  expect(onSettingsFailure).toHaveBeenCalledWith({ title: 'settingError' });
});

test('the document picker returns one PDF file or several files, and ignores errors', async () => {
  const file = (name: string) => ({ uri: `file:///${name}`, name, type: '', size: 1 });
  const [pdf, png] = [file('1.pdf'), file('2.png')];
  const pick = jest.spyOn(documents, 'pickDocuments').mockResolvedValue([pdf, png]);
  await gallery.documentPicker(onPicked);
  expect(pick).toHaveBeenLastCalledWith(expect.objectContaining({ types: ['application/pdf'] }));
  expect(onPicked).toHaveBeenLastCalledWith(pdf);
  await gallery.documentPicker(onPicked, true);
  expect(pick).toHaveBeenLastCalledWith({ types: ['application/pdf', 'image/*'], multiple: true });
  expect(onPicked).toHaveBeenLastCalledWith([pdf, png]);
  pick.mockResolvedValue([]);
  await gallery.documentPicker(onPicked, true);
  pick.mockRejectedValue(new Error('Busy'));
  await gallery.documentPicker(onPicked);
  expect(onPicked).toHaveBeenCalledTimes(2);
});
