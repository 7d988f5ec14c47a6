import { put } from 'typed-redux-saga';
import { sendRequest } from '@/services/callServer';
import type { AlertTextKey } from '@/utils/alertRequest';
import type { ApiClients } from '../apiClients';
import { reportErrorAndGetMessage } from '../reportError';
import { ProfileImageActions } from './slice';

/** The form shows the text with this key. */
const DEFAULT_ERROR_KEY: AlertTextKey = 'uploadingFailed';

export function* profileImageUpload({ main }: ApiClients, { file }: ReturnType<typeof ProfileImageActions.uploadFile>) {
  try {
    const form = { 'files[field_picture_und_0]': file };
    const { fid, width, height } = yield* sendRequest(main.uploadingProfileImage, form, {
      defaultMessage: DEFAULT_ERROR_KEY,
    });
    if (!fid) throw new Error(DEFAULT_ERROR_KEY);
    yield* put(ProfileImageActions.uploadingSuccess({ fid, width, height }, file.uri));
  } catch (error) {
    yield* put(ProfileImageActions.uploadingFailure(reportErrorAndGetMessage(error)));
  }
}
