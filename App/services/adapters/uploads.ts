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
 * Numbers the files of an ad from 1, and creates storage paths for the new ones. A file with an `id` belongs to the ad
 * already, so it has no `newPath`.
 */
function planFiles(files: readonly FormFile[], createPath: (file: FormFile) => string) {
  return files.map((file, index) => {
    // If an earlier attempt to post the ad has uploaded the file, it keeps its path.
    const uploadedPath = uploadedFiles.get(file.uri ?? '')?.path;
    return { file, sortOrder: index + 1, newPath: file.id ? undefined : (uploadedPath ?? createPath(file)) };
  });
}

type PlannedFile = ReturnType<typeof planFiles>[number];
type NewFile = PlannedFile & { newPath: string };
const isNew = (entry: PlannedFile): entry is NewFile => entry.newPath !== undefined;

/**
 * Lists the new files that no earlier attempt has uploaded. `generatedPathArray` has their future paths in the media
 * storage, and `storedPathArray` their URIs on the phone.
 */
function getUploads(newFiles: readonly NewFile[]) {
  const pendingFiles = newFiles.filter(({ file }) => !uploadedFiles.has(file.uri ?? ''));
  const storagePaths = pendingFiles.map(({ newPath }) => newPath);
  const localUris = pendingFiles.map(({ file }) => file.uri ?? '');
  return { generatedPathArray: storagePaths, storedPathArray: localUris };
}

/** Some fields of the payload need the environment in front of the storage path, such as "prod/901/17-a.jpg". */
const addEnvironment = (storagePath: string) => `${ENV}/${storagePath}`;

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
    imageOrders: entries.map(({ file, sortOrder, newPath }): ImageOrderEntry => {
      const viewpoint = sortOrder === 1 ? 'front_view' : null;
      return newPath
        ? { sortOrder, uri: addEnvironment(newPath), viewpoint }
        : { sortOrder, imageId: Number(file.id), viewpoint };
    }),
    // Unlike `imageOrders`, this field needs the paths without the environment.
    generatedPathImages: newFiles.map(({ file, newPath }) => ({
      uri: newPath,
      label: file.name ?? '',
      type: file.type ?? '',
    })),
  } satisfies MediaUploadPlan;
}

/** Creates the storage paths and the payload for a car's inspection reports. */
export function generatingDocsData(title: string | undefined, documents: readonly FormFile[]) {
  const newFiles = planFiles(documents, ({ label }) => createVehiclePath(title, label)).filter(isNew);
  return {
    ...getUploads(newFiles),
    generatedPathReports: newFiles.map(({ file: { label = '', type = '', size = 0 }, newPath }) => ({
      uri: newPath,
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
      ({ file, sortOrder, newPath }): ImageOrderEntry =>
        newPath ? { sortOrder, uri: addEnvironment(newPath) } : { sortOrder, id: Number(file.id), uri: file.url },
    ),
    generatedPathImages: newFiles.map(({ newPath, sortOrder }) => ({ sortOrder, uri: addEnvironment(newPath) })),
  } satisfies MediaUploadPlan;
}
