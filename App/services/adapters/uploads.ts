import { ENV } from '@/config/EnvironmentConfig';
import type { FormFile, ImageOrderEntry, MediaUploadPlan } from '../records/posting';
import { arrivedFiles } from '../sendOnce';

let last = 0;

/** The time in milliseconds, never the same twice: files picked together must not overwrite each other. */
function moment() {
  last = Math.max(Date.now(), last + 1);
  return last;
}

const slug = (text: string) => text.replace(/\W+/g, '-').replace(/^-/, '').replace(/-$/, '').toLowerCase();

/** A file's own name must not open a folder. */
const fileName = (name = '') => name.replace(/[\\/]/g, '');

/** The files in their order from 1, with a storage path for those that the back end's ads do not hold yet. */
const placed = (files: readonly FormFile[], pathOf: (file: FormFile) => string) =>
  files.map((file, index) => ({
    file,
    sortOrder: index + 1,
    path: file.id ? undefined : (arrivedFiles.get(file.uri ?? '')?.path ?? pathOf(file)),
  }));

type Placed = ReturnType<typeof placed>[number];
const isNew = (entry: Placed): entry is Placed & { path: string } => entry.path !== undefined;

const transfers = (fresh: readonly (Placed & { path: string })[]) => {
  const waiting = fresh.filter(({ file }) => !arrivedFiles.has(file.uri ?? ''));
  return {
    generatedPathArray: waiting.map(({ path }) => path),
    storedPathArray: waiting.map(({ file }) => file.uri ?? ''),
  };
};

function vehiclePath(title: string | undefined, name: string | undefined) {
  const now = moment();
  return `${slug(title ?? '')}-${now}/${now}-${fileName(name)}`;
}

/** A car's pictures; the first one shows its front. */
export function generatingImagesData(title: string | undefined, pictures: readonly FormFile[]) {
  const entries = placed(pictures, ({ name }) => vehiclePath(title, name));
  const fresh = entries.filter(isNew);
  return {
    ...transfers(fresh),
    imageOrders: entries.map(({ file, sortOrder, path }): ImageOrderEntry => {
      const viewpoint = sortOrder === 1 ? 'front_view' : null;
      return path
        ? { sortOrder, uri: `${ENV}/${path}`, viewpoint }
        : { sortOrder, imageId: Number(file.id), viewpoint };
    }),
    generatedPathImages: fresh.map(({ file, path }) => ({ uri: path, label: file.name ?? '', type: file.type ?? '' })),
  } satisfies MediaUploadPlan;
}

/** A car's inspection reports. */
export function generatingDocsData(title: string | undefined, documents: readonly FormFile[]) {
  const fresh = placed(documents, ({ label }) => vehiclePath(title, label)).filter(isNew);
  return {
    ...transfers(fresh),
    generatedPathReports: fresh.map(({ file: { label = '', type = '', size = 0 }, path }) => ({
      uri: path,
      label,
      type,
      size,
    })),
  } satisfies MediaUploadPlan;
}

export const generatePropertiesImagePathUri = (folder: string) => `${slug(folder)}/${moment()}-`;

/** The pictures of a property or an offer, or a gift's video. */
export function generateMediaData(folder: string, files: readonly FormFile[]) {
  const entries = placed(files, ({ name }) => generatePropertiesImagePathUri(folder) + fileName(name));
  const fresh = entries.filter(isNew);
  return {
    ...transfers(fresh),
    imageOrders: entries.map(
      ({ file, sortOrder, path }): ImageOrderEntry =>
        path ? { sortOrder, uri: `${ENV}/${path}` } : { id: Number(file.id), sortOrder, uri: file.url },
    ),
    generatedPathImages: fresh.map(({ path, sortOrder }) => ({ uri: `${ENV}/${path}`, sortOrder })),
  } satisfies MediaUploadPlan;
}
