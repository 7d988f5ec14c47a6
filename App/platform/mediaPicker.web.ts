import type { MediaPicker, PickedPicture, PickedVideo, PickerError } from './mediaPicker';

type TestControls = {
  /** While set, all methods reject with this error. */
  problem: PickerError | undefined;
};

const objectUrls = new Set<string>();

function openFileDialog(options: { multiple?: boolean; capture?: string; accept?: string }): Promise<File[]> {
  return new Promise((resolve, reject) => {
    const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*', ...options });
    input.onchange = () => resolve([...(input.files ?? [])]);
    input.oncancel = () => reject({ code: 'E_PICKER_CANCELLED', message: 'Cancelled' } satisfies PickerError);
    input.click();
  });
}

async function shrinkPicture(file: File, side: number): Promise<PickedPicture> {
  const picture = await createImageBitmap(file).catch(() => {
    throw { code: 'E_NO_IMAGE_DATA_FOUND', message: 'Not a picture' } satisfies PickerError;
  });
  const scale = Math.min(1, side / Math.max(picture.width, picture.height));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(picture.width * scale);
  canvas.height = Math.round(picture.height * scale);
  const context = canvas.getContext('2d');
  if (context) {
    // JPEG has no transparency: transparent pixels would turn black.
    context.fillStyle = '#fff';
    context.fillRect(0, 0, canvas.width, canvas.height);
    context.drawImage(picture, 0, 0, canvas.width, canvas.height);
  }
  const jpeg = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.8));
  const objectUrl = URL.createObjectURL(jpeg ?? file);
  objectUrls.add(objectUrl);
  const filename = `${file.name.replace(/\.[^.]*$/, '')}.jpg`;
  // Ends the path with the file's name, as on phones. The browser ignores everything after "#".
  return { path: `${objectUrl}#/${filename}`, filename, mime: 'image/jpeg' };
}

async function pickPictures(side: number, maxCount: number, options: Parameters<typeof openFileDialog>[0] = {}) {
  if (mediaPicker.problem) throw mediaPicker.problem;
  const files = await openFileDialog(options);
  return Promise.all(files.slice(0, maxCount).map((file) => shrinkPicture(file, side)));
}

async function pickVideo(options: { capture?: string } = {}): Promise<PickedVideo> {
  if (mediaPicker.problem) throw mediaPicker.problem;
  const [file] = await openFileDialog({ accept: 'video/*', ...options });
  const objectUrl = URL.createObjectURL(file!);
  objectUrls.add(objectUrl);
  const video = document.createElement('video');
  const duration = await new Promise<number>((resolve) => {
    video.onloadedmetadata = () => resolve(video.duration * 1000);
    video.onerror = () => resolve(0);
    video.src = objectUrl;
  });
  const { name, type, size } = file!;
  return { path: `${objectUrl}#/${name}`, filename: name, mime: type, duration, size };
}

export const mediaPicker: MediaPicker & TestControls = {
  problem: undefined,
  pickOne: async (side) => (await pickPictures(side, 1))[0]!,
  pickMany: (side, maxCount) => pickPictures(side, maxCount, { multiple: true }),
  takePhoto: async (side) => (await pickPictures(side, 1, { capture: 'environment' }))[0]!,
  pickVideo,
  recordVideo: () => pickVideo({ capture: 'environment' }),
  async clean() {
    if (mediaPicker.problem) throw mediaPicker.problem;
    objectUrls.forEach(URL.revokeObjectURL);
    objectUrls.clear();
  },
  fileAddress: (path) => path,
};
