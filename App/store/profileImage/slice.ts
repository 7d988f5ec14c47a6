import type { Id } from '@/services/records/readers';
import { begin, end, fail, failure, feature, none } from '../feature';

/** A picture just uploaded; the profile's request names it by its `fid`. */
interface UploadedProfileImage {
  fid: Id;
  width?: Id;
  height?: Id;
}

const noPicture = {
  error: '',
  fetching: false,
  /** Where the picture lies on the device. */
  sourceFile: null as string | null,
  uploadImage: null as UploadedProfileImage | null,
};

export const {
  Actions: ProfileImageActions,
  Types: ProfileImageTypes,
  Reducer: ProfileImageUploadingReducer,
} = feature({
  state: noPicture,
  actions: {
    /** What the phone still prepares counts as on its way, and no form is sent without it. */
    awaitPicture: (fetching: boolean) => ({ fetching }),
    uploadFile: (file: { uri: string; name: string; type: string }) => ({ file }),
    uploadingSuccess: (uploadImage: UploadedProfileImage, fileUrl: string) => ({ uploadImage, fileUrl }),
    uploadingFailure: failure,
    resetImageState: none,
  },
  on: {
    awaitPicture: (state, { fetching }) => {
      state.fetching = fetching;
    },
    uploadFile: begin,
    uploadingSuccess: (state, { uploadImage, fileUrl }) => {
      end(state);
      state.sourceFile = fileUrl;
      state.uploadImage = uploadImage;
    },
    uploadingFailure: fail,
    resetImageState: () => noPicture,
  },
});
