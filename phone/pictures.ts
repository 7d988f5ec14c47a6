import { isIPhone } from './bundle';
import type { Clock } from './clock';
import { CACHE } from './files';
import { failure } from './imagePicker';
import type { Box, Size } from './layout';
import { SharedObject } from './network';
import type { Services } from './services';
import type { Surface, ViewNode } from './surface';

type Crop = { originX: number; originY: number; width: number; height: number };
type Shot = { fileName?: string; format: string; result: string };

/** Those that are not as large as each pick is. */
const sizes = new WeakMap<File, Size>();

/** The native side of everything that shows, changes or takes pictures. They have a size, and no pixels. */
export function makePictures(clock: Clock, surface: Surface, services: Services) {
  const sizeOf = (file: File) => sizes.get(file) ?? services.pickSize;
  let written = 0;
  function write(name: string, content: BlobPart[], size: Size, folder = '') {
    written += 1;
    const file = new File(content, `${written}-${name}`, { type: name.endsWith('png') ? 'image/png' : 'image/jpeg' });
    const uri = `${CACHE}${folder}${file.name}`;
    services.files.set(uri, file);
    sizes.set(file, size);
    return uri;
  }

  const sources = new Map<number, string>();
  /** When Android's own pictures stand clearly. */
  const clearAt = new Map<number, number>();
  const load = (view: ViewNode) => {
    const uri = [view.props.source].flat()[0]?.uri;
    if (!uri || sources.get(view.tag) === uri) return;
    sources.set(view.tag, uri);
    const isBroken = services.isBroken(uri);
    const source = { url: uri, uri, ...services.pickSize };
    clearAt.set(view.tag, clock.now + 1 + (isIPhone ? 0 : (view.props.fadeDuration ?? 300)));
    clock.after(1, () => surface.emit(view, 'topLoadStart'));
    clock.after(1, () => surface.emit(view, isBroken ? 'topError' : 'topLoad', { source, error: 'Not found' }));
    // Expo's own code tells the end.
    if (view.kind === 'RCTImageView') clock.after(1, () => surface.emit(view, 'topLoadEnd'));
  };
  surface.natives.RCTImageView = load;
  surface.natives.ViewManagerAdapter_ExpoImage = load;

  /** A picture in memory. */
  class ImageRef extends SharedObject {
    readonly width: number;
    readonly height: number;
    constructor(
      readonly content: readonly BlobPart[],
      size: Size,
      /** Whether some of its pixels are clear. */
      readonly isClear: boolean,
    ) {
      super();
      this.width = size.width;
      this.height = size.height;
    }
    async saveAsync({ format = 'jpeg' } = {}) {
      const size = { width: this.width, height: this.height };
      const isJpeg = format === 'jpeg';
      const isBlack = !isIPhone && isJpeg && this.isClear;
      const content = [...this.content, isBlack ? '\nblack' : ''];
      return { uri: write(`picture.${isJpeg ? 'jpg' : format}`, content, size, 'ImageManipulator/'), ...size };
    }
  }

  /** What comes out is what went in, and after it a line for each step. A file that cannot be read shows only then. */
  class Context extends SharedObject {
    #steps = '';
    #size: Size;
    #isPossible = true;
    readonly #file?: File;
    constructor(uri: string, { maxWidth = Infinity, maxHeight = Infinity } = {}) {
      super();
      this.#file = services.files.get(uri);
      const { width, height } = this.#file ? sizeOf(this.#file) : services.pickSize;
      const scale = Math.min(1, maxWidth / width, maxHeight / height);
      this.#size = { width: Math.round(width * scale), height: Math.round(height * scale) };
    }
    #step(name: string, how: unknown, size: Partial<Size> = {}) {
      this.#steps += `\n${name} ${JSON.stringify(how)}`;
      this.#size = { ...this.#size, ...size };
      return this;
    }
    rotate(degrees: number) {
      const { width, height } = this.#size;
      return this.#step('rotate', degrees, degrees % 180 ? { width: height, height: width } : {});
    }
    flip(axis: string) {
      return this.#step('flip', axis);
    }
    resize({ width, height }: Partial<Size>) {
      const ratio = this.#size.width / this.#size.height;
      const size = { width: width ?? height! * ratio, height: height ?? width! / ratio };
      return this.#step('resize', size, size);
    }
    crop(rect: Crop) {
      const { originX, originY, width, height } = rect;
      this.#isPossible &&= originX >= 0 && originX + width <= this.#size.width;
      this.#isPossible &&= originY >= 0 && originY + height <= this.#size.height;
      return this.#step('crop', rect, { width, height });
    }
    async renderAsync() {
      const file = this.#file;
      if (services.preparing) await new Promise<void>((done) => clock.after(services.preparing, done));
      if (!file?.type.startsWith('image/')) throw failure('ERR_IMAGE_LOADING_FAILED', 'Could not load the image');
      if (!this.#isPossible) throw failure('ERR_IMAGE_INVALID_CROP', 'Invalid crop options has been passed');
      return new ImageRef([file, this.#steps], this.#size, /png|webp|gif/.test(file.type));
    }
  }

  const wordsOf = ({ kind, props, children }: ViewNode): string =>
    kind === 'RCTRawText' ? `${props.text}\n` : children.map(wordsOf).join('');

  /** The files that are shown in a view; those that still fade in are as good as black. */
  const filesIn = (view: ViewNode): BlobPart[] => {
    const file = services.files.get(sources.get(view.tag) ?? '');
    const isClear = clock.now >= (clearAt.get(view.tag) ?? 0);
    return [...(file && isClear ? [file] : []), ...view.children.flatMap(filesIn)];
  };

  return {
    ExpoImageManipulator: { manipulate: (...given: ConstructorParameters<typeof Context>) => new Context(...given) },
    RNViewShot: {
      /** The picture's content is what is written in the view, and the pictures there. */
      async captureRef(tag: number, { fileName = 'shot', format, result, ...size }: Shot & Partial<Box>) {
        const { view, box } = surface.placeOf(tag);
        const words = wordsOf(view!);
        if (result !== 'tmpfile') return Buffer.from(words).toString('base64');
        const content = [words, ...filesIn(view!)];
        const uri = write(`${fileName}.${format}`, content, { width: box.width, height: box.height, ...size });
        // An iPhone names the bare path.
        return isIPhone ? uri.replace('file://', '') : uri;
      },
    },
    ImageLoader: {
      async getSize(uri: string) {
        const size = sizeOf(services.files.get(uri) ?? new File([], ''));
        return isIPhone ? [size.width, size.height] : size;
      },
    },
  };
}
