import iconFont from '../App/components/icons/CustomIconSelection.json';
import drawings from '../App/components/icons/drawings.json';
import { isIPhone } from './bundle';
import type { VirtualClock } from './clock';
import { CACHE_FOLDER } from './files';
import { createNativeError } from './imagePicker';
import { type Box, getViewText, type Size } from './layout';
import { SharedObject } from './network';
import type { Services } from './services';
import type { Surface, ViewNode } from './surface';

type Crop = { originX: number; originY: number; width: number; height: number };
type ScreenshotOptions = { fileName?: string; format: string; result: string };

/** Sizes of the pictures that the app has made. All others have the size `services.pickSize`. */
const pictureSizes = new WeakMap<File, Size>();

const PICTURE_VIEWS = ['RCTImageView', 'ViewManagerAdapter_ExpoImage'];

/** Returns the address of the picture in a picture view, and undefined for all other views. */
export const getPictureAddress = ({ kind, props }: ViewNode): string | undefined =>
  PICTURE_VIEWS.includes(kind) ? [props.source].flat()[0]?.uri : undefined;

const drawingNames = new Map(Object.entries(drawings).map(([name, { paths }]) => [paths.at(-1)?.d, name]));

/** Returns the name of the SVG drawing in a view, and undefined for all other views. */
export function getDrawingName({ kind, props, children }: ViewNode): string | undefined {
  if (kind === 'RNSVGPath') return drawingNames.get(String(props.d));
  return kind.startsWith('RNSVG') ? children.map(getDrawingName).find(Boolean) : undefined;
}

const iconNames = new Map(iconFont.icons.map(({ properties: { name, code } }) => [String.fromCodePoint(code), name]));

/** Returns the name of the icon in a view, and undefined for all other views. */
export const getIconName = (view: ViewNode) =>
  view.props.fontFamily === 'ZelIcomoon' ? iconNames.get(getViewText(view)) : undefined;

/** Native modules that show, edit and capture pictures. Pictures have a size, but no pixels. */
export function createPictureModules(clock: VirtualClock, surface: Surface, services: Services) {
  const sizeOf = (file: File) => pictureSizes.get(file) ?? services.pickSize;
  let writeCount = 0;
  function writePicture(name: string, content: BlobPart[], size: Size, folder = '') {
    writeCount += 1;
    const file = new File(content, `${writeCount}-${name}`, {
      type: name.endsWith('png') ? 'image/png' : 'image/jpeg',
    });
    const uri = `${CACHE_FOLDER}${folder}${file.name}`;
    services.files.set(uri, file);
    pictureSizes.set(file, size);
    return uri;
  }

  /** The address of the picture that each picture view shows. */
  const sources = new Map<number, string>();
  /** The time at which each picture view has finished fading in. */
  const fadeInEnds = new Map<number, number>();
  const loadPicture = (view: ViewNode) => {
    const uri = getPictureAddress(view);
    if (!uri || sources.get(view.tag) === uri) return;
    sources.set(view.tag, uri);
    const isBroken = services.isBroken(uri);
    const source = { url: uri, uri, ...services.pickSize };
    // Only Android fades pictures in.
    const fadeDuration = isIPhone ? 0 : (view.props.fadeDuration ?? 300);
    fadeInEnds.set(view.tag, clock.now + 1 + fadeDuration);
    clock.after(1, () => surface.emit(view, 'topLoadStart'));
    clock.after(1, () => surface.emit(view, isBroken ? 'topError' : 'topLoad', { source, error: 'Not found' }));
    // Expo's image component sends its own `onLoadEnd`.
    if (view.kind === 'RCTImageView') clock.after(1, () => surface.emit(view, 'topLoadEnd'));
  };
  for (const kind of PICTURE_VIEWS) surface.natives[kind] = loadPicture;

  /** A decoded picture in memory, which can be saved as a file. */
  class ImageRef extends SharedObject {
    readonly width: number;
    readonly height: number;
    constructor(
      readonly content: readonly BlobPart[],
      size: Size,
      readonly mayBeTransparent: boolean,
    ) {
      super();
      this.width = size.width;
      this.height = size.height;
    }
    async saveAsync({ format = 'jpeg' } = {}) {
      const size = { width: this.width, height: this.height };
      const isJpeg = format === 'jpeg';
      // A JPEG can't be transparent. Android makes such pixels black.
      const hasBlackBackground = !isIPhone && isJpeg && this.mayBeTransparent;
      const content = [...this.content, hasBlackBackground ? '\nblack' : ''];
      return { uri: writePicture(`picture.${isJpeg ? 'jpg' : format}`, content, size, 'ImageManipulator/'), ...size };
    }
  }

  /**
   * Edits a picture. The result contains the original file and a line for each step. Unreadable files only fail in
   * `renderAsync`.
   */
  class Context extends SharedObject {
    #steps = '';
    #size: Size;
    #isCropInside = true;
    readonly #file?: File;
    constructor(uri: string, { maxWidth = Infinity, maxHeight = Infinity } = {}) {
      super();
      this.#file = services.files.get(uri);
      const { width, height } = this.#file ? sizeOf(this.#file) : services.pickSize;
      const scale = Math.min(1, maxWidth / width, maxHeight / height);
      this.#size = { width: Math.round(width * scale), height: Math.round(height * scale) };
    }
    #addStep(name: string, options: unknown, newSize: Partial<Size> = {}) {
      this.#steps += `\n${name} ${JSON.stringify(options)}`;
      this.#size = { ...this.#size, ...newSize };
      return this;
    }
    rotate(degrees: number) {
      const { width, height } = this.#size;
      const isSideways = degrees % 180 !== 0;
      return this.#addStep('rotate', degrees, isSideways ? { width: height, height: width } : {});
    }
    flip(axis: string) {
      return this.#addStep('flip', axis);
    }
    resize({ width, height }: Partial<Size>) {
      const ratio = this.#size.width / this.#size.height;
      const size = { width: width ?? height! * ratio, height: height ?? width! / ratio };
      return this.#addStep('resize', size, size);
    }
    crop(rect: Crop) {
      const { originX, originY, width, height } = rect;
      const isInsideX = originX >= 0 && originX + width <= this.#size.width;
      const isInsideY = originY >= 0 && originY + height <= this.#size.height;
      if (!isInsideX || !isInsideY) this.#isCropInside = false;
      return this.#addStep('crop', rect, { width, height });
    }
    async renderAsync() {
      const file = this.#file;
      if (services.preparing) await new Promise<void>((resolve) => clock.after(services.preparing, resolve));
      if (!file?.type.startsWith('image/'))
        throw createNativeError('ERR_IMAGE_LOADING_FAILED', 'Could not load the image');
      if (!this.#isCropInside)
        throw createNativeError('ERR_IMAGE_INVALID_CROP', 'Invalid crop options has been passed');
      return new ImageRef([file, this.#steps], this.#size, /png|webp|gif/.test(file.type));
    }
  }

  /** Returns all texts in a view, each on a line of its own. */
  const getText = ({ kind, props, children }: ViewNode): string =>
    kind === 'RCTRawText' ? `${props.text}\n` : children.map(getText).join('');

  /** Returns a line for each shape or text that is drawn in a view, such as "Path M10,20L30,40 ff0000ff". */
  const getDrawing = ({ kind, props, children }: ViewNode): string => {
    const { d, cx, cy, rx, ry, content, stroke } = props as Record<string, unknown>;
    const isShape = ['RNSVGPath', 'RNSVGEllipse', 'RNSVGTSpan'].includes(kind);
    const color = (stroke as { payload?: number } | undefined)?.payload;
    // Android's colours are signed numbers.
    const hexColor = color === undefined ? '' : (color >>> 0).toString(16);
    const line = [kind.replace('RNSVG', ''), d ?? content ?? [cx, cy, rx, ry].join(), hexColor]
      .filter(Boolean)
      .join(' ');
    return (isShape ? `${line}\n` : '') + children.map(getDrawing).join('');
  };

  /**
   * Returns the pictures shown in a view. Those that are still fading in would be black in a screenshot, so they are
   * left out.
   */
  const getPictureFiles = (view: ViewNode): BlobPart[] => {
    const innerFiles = view.children.flatMap(getPictureFiles);
    const file = services.files.get(sources.get(view.tag) ?? '');
    const isFadedIn = clock.now >= (fadeInEnds.get(view.tag) ?? 0);
    return file && isFadedIn ? [file, ...innerFiles] : innerFiles;
  };

  return {
    ExpoImageManipulator: { manipulate: (...args: ConstructorParameters<typeof Context>) => new Context(...args) },
    RNViewShot: {
      /** Takes a screenshot of a view. Its file contains the view's text and the pictures in it. */
      async captureRef(tag: number, { fileName = 'shot', format, result, ...size }: ScreenshotOptions & Partial<Box>) {
        const { view, box } = surface.getLayout(tag);
        const text = getText(view!);
        const isFileRequested = result === 'tmpfile';
        if (!isFileRequested) return Buffer.from(text).toString('base64');
        const content = [text, ...getPictureFiles(view!), getDrawing(view!)];
        const uri = writePicture(`${fileName}.${format}`, content, { width: box.width, height: box.height, ...size });
        // iOS returns a path without `file://`.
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
