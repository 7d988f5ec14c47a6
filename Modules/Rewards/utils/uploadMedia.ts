import { t } from '@/i18n/translate';
import { generateMediaData } from '@/services/adapters/uploads';
import { isAbsoluteUrl } from '@/services/http';
import type { FormFile } from '@/services/records/posting';
import { getStore } from '@/services/storeHolder';
import { uploadedFiles } from '@/services/submitOnce';
import { showErrorMessage } from '@/utils/flash';
import { offerQueries } from '../store/offerQueries';

const FILE_TYPES = { pictures: 1, video: 2 } as const;

/**
 * Uploads new files to a folder of the media storage. Returns the storage paths of all files. If an upload fails, it
 * shows an error and returns undefined.
 */
export async function uploadMedia(
  kind: keyof typeof FILE_TYPES,
  files: readonly FormFile[],
  folder = String(Date.now()),
) {
  const { dispatch } = getStore();
  const plan = generateMediaData(folder, files);
  // Skip files that the server already has: those with an id, and those that an earlier attempt has uploaded.
  const newFiles = files.filter(({ id, uri = '' }) => !id && !uploadedFiles.has(uri));
  if (!newFiles.length) return plan;

  // The storage paths, in the order of `newFiles`.
  const newPaths = plan.generatedPathArray;
  const urlRequest = { fileType: FILE_TYPES[kind], mediaPaths: newPaths };
  const { data } = await dispatch(offerQueries.getSignedUrl.initiate(urlRequest, { subscribe: false }));
  if (!data) return undefined;
  const uploads = newFiles.map(({ uri = '', type }, index) => ({ endpoint: data[index]?.signedUrl ?? '', uri, type }));
  if (!uploads.every(({ endpoint }) => isAbsoluteUrl(endpoint))) {
    showErrorMessage(t('alertZel:uploadingFailed'));
    return undefined;
  }
  const results = await Promise.all(uploads.map((upload) => dispatch(offerQueries.uploadImage.initiate(upload))));
  results.forEach(({ error }, index) => {
    if (!error) uploadedFiles.set(uploads[index]?.uri ?? '', { path: newPaths[index] });
  });
  return results.some(({ error }) => error) ? undefined : plan;
}
