import { isIPhone } from './bundle';
import type { Clock } from './clock';
import { CACHE } from './files';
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
  function write(name: string, content: BlobPart[], size: Size) {
    written += 1;
    const file = new File(content, `${written}-${name}`, { type: name.endsWith('png') ? 'image/png' : 'image/jpeg' });
    const uri = `${CACHE}${file.name}`;
    services.files.set(uri, file);
    sizes.set(file, size);
    return uri;
  }

  const sources = new Map<number, string>();
  const load = (view: ViewNode) => {
    const uri = [view.props.source].flat()[0]?.uri;
    if (!uri || sources.get(view.tag) === uri) return;
    sources.set(view.tag, uri);
    const isBroken = services.isBroken(uri);
    const source = { url: uri, uri, ...services.pickSize };
    clock.after(1, () => surface.emit(view, 'topLoadStart'));
    clock.after(1, () => surface.emit(view, isBroken ? 'topError' : 'topLoad', { source, error: 'Not found' }));
    // Expo's own code tells the end.
    if (view.kind === 'RCTImageView') clock.after(1, () => surface.emit(view, 'topLoadEnd'));
  };
  surface.natives.RCTImageView = load;
  surface.natives.ViewManagerAdapter_ExpoImage = load;

  /** The file that comes out is the one that went in, and after it a line for each step. */
  class Context extends SharedObject {
    #steps = '';
    #size: Size;
    #isPossible = true;
    constructor(readonly file: File) {
      super();
      this.#size = sizeOf(file);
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
      if (!this.#isPossible) throw new Error('Invalid crop options have been passed.');
      const size = this.#size;
      const saveAsync = async ({ format = 'jpeg' } = {}) => {
        const uri = write(`picture.${format}`, [this.file, this.#steps], size);
        return { uri, ...size };
      };
      return Object.assign(new SharedObject(), { ...size, saveAsync });
    }
  }

  const wordsOf = ({ kind, props, children }: ViewNode): string =>
    kind === 'RCTRawText' ? `${props.text}\n` : children.map(wordsOf).join('');

  return {
    ExpoImageManipulator: {
      manipulate(uri: string) {
        const file = services.files.get(uri);
        if (!file) throw new Error(`Could not load the image: ${uri}`);
        return new Context(file);
      },
    },
    RNViewShot: {
      /** The picture's content is what is written in the view. */
      async captureRef(tag: number, { fileName = 'shot', format, result, ...size }: Shot & Partial<Box>) {
        const { view, box } = surface.placeOf(tag);
        const words = wordsOf(view!);
        if (result !== 'tmpfile') return Buffer.from(words).toString('base64');
        return write(`${fileName}.${format}`, [words], { width: box.width, height: box.height, ...size });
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
