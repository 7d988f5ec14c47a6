import { ENV } from '@/config/EnvironmentConfig';
import type { FormFile, ImageOrderEntry, MediaUploadPlan } from '../records/posting';
import { uploadedFiles } from '../submitOnce';

let lastTimestamp = 0;

/** Returns a unique timestamp for a storage path. Two files with the same path would overwrite each other. */
function createTimestamp() {
  lastTimestamp = Math.max(Date.now(), lastTimestamp + 1);
  return lastTimestamp;
}

const slug = (text: string) => text.replace(/\W+/g, '-').replace(/^-/, '').replace(/-$/, '').toLowerCase();

/** Removes slashes from a file name, because they would create a folder in the storage. */
const removeSlashes = (name = '') => name.replace(/[\\/]/g, '');

/**
 * Numbers the files from 1, and creates storage paths for new files. A file with an `id` is stored already. A file in
 * `uploadedFiles` was uploaded by an earlier attempt to post the ad, and keeps its path.
 */
const planFiles = (files: readonly FormFile[], createPath: (file: FormFile) => string) =>
  files.map((file, index) => ({
    file,
    sortOrder: index + 1,
    path: file.id ? undefined : (uploadedFiles.get(file.uri ?? '')?.path ?? createPath(file)),
  }));

type PlannedFile = ReturnType<typeof planFiles>[number];
const isNew = (entry: PlannedFile): entry is PlannedFile & { path: string } => entry.path !== undefined;

/** Returns the files that still have to be uploaded. */
const getUploads = (newFiles: readonly (PlannedFile & { path: string })[]) => {
  const pendingFiles = newFiles.filter(({ file }) => !uploadedFiles.has(file.uri ?? ''));
  return {
    generatedPathArray: pendingFiles.map(({ path }) => path),
    storedPathArray: pendingFiles.map(({ file }) => file.uri ?? ''),
  };
};

function createVehiclePath(title: string | undefined, name: string | undefined) {
  const timestamp = createTimestamp();
  return `${slug(title ?? '')}-${timestamp}/${timestamp}-${removeSlashes(name)}`;
}

/** Creates the storage paths and the payload for a car's pictures. The first picture is marked as the front view. */
export function generatingImagesData(title: string | undefined, pictures: readonly FormFile[]) {
  const entries = planFiles(pictures, ({ name }) => createVehiclePath(title, name));
  const newFiles = entries.filter(isNew);
  return {
    ...getUploads(newFiles),
    imageOrders: entries.map(({ file, sortOrder, path }): ImageOrderEntry => {
      const viewpoint = sortOrder === 1 ? 'front_view' : null;
      return path
        ? { sortOrder, uri: `${ENV}/${path}`, viewpoint }
        : { sortOrder, imageId: Number(file.id), viewpoint };
    }),
    generatedPathImages: newFiles.map(({ file, path }) => ({
      uri: path,
      label: file.name ?? '',
      type: file.type ?? '',
    })),
  } satisfies MediaUploadPlan;
}

export function generatingDocsData(title: string | undefined, documents: readonly FormFile[]) {
  const newFiles = planFiles(documents, ({ label }) => createVehiclePath(title, label)).filter(isNew);
  return {
    ...getUploads(newFiles),
    generatedPathReports: newFiles.map(({ file: { label = '', type = '', size = 0 }, path }) => ({
      uri: path,
      label,
      type,
      size,
    })),
  } satisfies MediaUploadPlan;
}

export const generatePropertiesImagePathUri = (folder: string) => `${slug(folder)}/${createTimestamp()}-`;

/** Creates the storage paths and the payload for the pictures of a property or offer, or for the video of a gift. */
export function generateMediaData(folder: string, files: readonly FormFile[]) {
  const entries = planFiles(files, ({ name }) => generatePropertiesImagePathUri(folder) + removeSlashes(name));
  const newFiles = entries.filter(isNew);
  return {
    ...getUploads(newFiles),
    imageOrders: entries.map(
      ({ file, sortOrder, path }): ImageOrderEntry =>
        path ? { sortOrder, uri: `${ENV}/${path}` } : { id: Number(file.id), sortOrder, uri: file.url },
    ),
    generatedPathImages: newFiles.map(({ path, sortOrder }) => ({ uri: `${ENV}/${path}`, sortOrder })),
  } satisfies MediaUploadPlan;
}
