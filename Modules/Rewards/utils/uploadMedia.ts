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
    path: storagePaths[index],
  }));
  if (!uploads.every(({ endpoint }) => isAbsoluteUrl(endpoint))) {
    showErrorMessage(t('alertZel:uploadingFailed'));
    return undefined;
  }
  let hasFailed = false;
  const uploadFile = async ({ path, ...upload }: (typeof uploads)[number]) => {
    // After a failure, the user has to try again anyway, and shouldn't have to wait for the other files.
    if (hasFailed) return;
    const { error } = await dispatch(offerQueries.uploadImage.initiate(upload));
    if (error) hasFailed = true;
    // Remember the uploaded files, so that a retry skips them.
    else uploadedFiles.set(upload.uri, { path });
  };
  await runSaga({}, () => uploadInParallel(uploads, (upload) => call(uploadFile, upload))).toPromise();
  return hasFailed ? undefined : plan;
}
