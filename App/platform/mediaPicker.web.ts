import type { MediaPicker, PickedPicture, PickedVideo, PickerError } from './mediaPicker';

type Controls = {
  /** While set, every operation fails with it. */
  problem: PickerError | undefined;
};

const addresses = new Set<string>();

function choose(options: { multiple?: boolean; capture?: string; accept?: string }): Promise<File[]> {
  return new Promise((resolve, reject) => {
    const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*', ...options });
    input.onchange = () => resolve([...(input.files ?? [])]);
    input.oncancel = () => reject({ code: 'E_PICKER_CANCELLED', message: 'Cancelled' } satisfies PickerError);
    input.click();
  });
}

async function scaled(file: File, side: number): Promise<PickedPicture> {
  const picture = await createImageBitmap(file).catch(() => {
    throw { code: 'E_NO_IMAGE_DATA_FOUND', message: 'Not a picture' } satisfies PickerError;
  });
  const scale = Math.min(1, side / Math.max(picture.width, picture.height));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(picture.width * scale);
  canvas.height = Math.round(picture.height * scale);
  const context = canvas.getContext('2d');
  if (context) {
    // JPEG has no clear pixels; they would turn black.
    context.fillStyle = '#fff';
    context.fillRect(0, 0, canvas.width, canvas.height);
    context.drawImage(picture, 0, 0, canvas.width, canvas.height);
  }
  const jpeg = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.8));
  const address = URL.createObjectURL(jpeg ?? file);
  addresses.add(address);
  const filename = `${file.name.replace(/\.[^.]*$/, '')}.jpg`;
  // The browser ignores what follows "#"; it gives the path a last part with the file's name, as on phones.
  return { path: `${address}#/${filename}`, filename, mime: 'image/jpeg' };
}

async function pick(side: number, most: number, options: Parameters<typeof choose>[0] = {}) {
  if (mediaPicker.problem) throw mediaPicker.problem;
  const files = await choose(options);
  return Promise.all(files.slice(0, most).map((file) => scaled(file, side)));
}

async function pickVideo(options: { capture?: string } = {}): Promise<PickedVideo> {
  if (mediaPicker.problem) throw mediaPicker.problem;
  const [file] = await choose({ accept: 'video/*', ...options });
  const address = URL.createObjectURL(file!);
  addresses.add(address);
  const video = document.createElement('video');
  const duration = await new Promise<number>((resolve) => {
    video.onloadedmetadata = () => resolve(video.duration * 1000);
    video.onerror = () => resolve(0);
    video.src = address;
  });
  const { name, type, size } = file!;
  return { path: `${address}#/${name}`, filename: name, mime: type, duration, size };
}

export const mediaPicker: MediaPicker & Controls = {
  problem: undefined,
  pickOne: async (side) => (await pick(side, 1))[0]!,
  pickMany: (side, most) => pick(side, most, { multiple: true }),
  takePhoto: async (side) => (await pick(side, 1, { capture: 'environment' }))[0]!,
  pickVideo,
  recordVideo: () => pickVideo({ capture: 'environment' }),
  async clean() {
    if (mediaPicker.problem) throw mediaPicker.problem;
    addresses.forEach(URL.revokeObjectURL);
    addresses.clear();
  },
  fileAddress: (path) => path,
};
