import { generateMediaData } from '@/services/adapters/uploads';
import { getStore } from '@/services/storeHolder';
import type { PickedFile } from '@/utils/pickedFile';
import { offerQueries } from '../store/offerQueries';

const VIDEO = 2;

/** Stores a gift's video, and answers where: nothing when that failed, whatever the reason. */
export async function uploadVideo(video: PickedFile) {
  const { uri, type } = video;
  const { dispatch } = getStore();
  const { generatedPathArray, generatedPathImages } = generateMediaData(String(Date.now()), [video]);
  const { data } = await dispatch(
    offerQueries.getSignedUrl.initiate({ fileType: VIDEO, mediaPaths: generatedPathArray }, { subscribe: false }),
  );
  const endpoint = data?.[0]?.signedUrl;
  if (!endpoint) return undefined;
  const { error } = await dispatch(offerQueries.uploadImage.initiate({ endpoint, uri, type }));
  return error ? undefined : generatedPathImages[0]?.uri;
}
