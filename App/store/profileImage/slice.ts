import type { Id } from '@/services/records/schema';
import { clearLoadingState, createEmptyPayload, createErrorPayload, feature, setError, startLoading } from '../feature';

interface UploadedProfileImage {
  fid: Id;
  width?: Id;
  height?: Id;
}

const initialState = {
  error: '',
  fetching: false,
  sourceFile: null as string | null,
  uploadImage: null as UploadedProfileImage | null,
};

export const {
  Actions: ProfileImageActions,
  Types: ProfileImageTypes,
  Reducer: ProfileImageUploadingReducer,
} = feature({
  state: initialState,
  actions: {
    /** Sets the loading state before the upload starts, so that the form isn't submitted without the new picture. */
    awaitPicture: (fetching: boolean) => ({ fetching }),
    uploadFile: (file: { uri: string; name: string; type: string }) => ({ file }),
    uploadingSuccess: (uploadImage: UploadedProfileImage, fileUrl: string) => ({ uploadImage, fileUrl }),
    uploadingFailure: createErrorPayload,
    resetImageState: createEmptyPayload,
  },
  on: {
    awaitPicture: (state, { fetching }) => {
      state.fetching = fetching;
    },
    uploadFile: startLoading,
    uploadingSuccess: (state, { uploadImage, fileUrl }) => {
      clearLoadingState(state);
      state.sourceFile = fileUrl;
      state.uploadImage = uploadImage;
    },
    uploadingFailure: setError,
    resetImageState: () => initialState,
  },
});
