import { runSaga } from 'redux-saga';
import { call } from 'typed-redux-saga';
import { t } from '@/i18n/translate';
import { generateMediaData } from '@/services/adapters/uploads';
import { isAbsoluteUrl } from '@/services/http';
import type { FormFile } from '@/services/records/posting';
import { getStore } from '@/services/storeHolder';
import { uploadedFiles } from '@/services/submitOnce';
import { uploadInParallel } from '@/services/uploadInParallel';
import { showErrorMessage } from '@/utils/flash';
import { offerQueries } from '../store/offerQueries';

const FILE_TYPES = { pictures: 1, video: 2 } as const;

/**
 * Uploads the new files to a folder of the media storage. Returns the storage paths of all files, or undefined if an
 * upload fails. The user then sees an error message, which failed requests show by themselves.
 */
export async function uploadMedia(
  kind: keyof typeof FILE_TYPES,
  files: readonly FormFile[],
  folder = String(Date.now()),
) {
  const { dispatch } = getStore();
  const plan = generateMediaData(folder, files);
  // The files that still have to be uploaded: their local URIs, and their future storage paths in the same order.
  const { storedPathArray: localUris, generatedPathArray: storagePaths } = plan;
  if (!localUris.length) return plan;

  const urlRequest = { fileType: FILE_TYPES[kind], mediaPaths: storagePaths };
  const { data } = await dispatch(offerQueries.getSignedUrl.initiate(urlRequest, { subscribe: false }));
  if (!data) return undefined;
  const uploads = localUris.map((uri, index) => ({
    endpoint: data[index]?.signedUrl ?? '',
    uri,
    type: files.find((file) => file.uri === uri)?.type,
  }));
  if (!uploads.every(({ endpoint }) => isAbsoluteUrl(endpoint))) {
    showErrorMessage(t('alertZel:uploadingFailed'));
    return undefined;
  }
  const uploadFile = async (upload: (typeof uploads)[number]) => {
    const { error } = await dispatch(offerQueries.uploadImage.initiate(upload));
    // Remember the uploaded files, so that a retry skips them.
    if (!error) uploadedFiles.set(upload.uri, { path: storagePaths[localUris.indexOf(upload.uri)] });
    return !error;
  };
  const uploadAll = () => uploadInParallel(uploads, (upload) => call(uploadFile, upload));
  const results: boolean[] = await runSaga({}, uploadAll).toPromise();
  return results.every(Boolean) ? plan : undefined;
}
