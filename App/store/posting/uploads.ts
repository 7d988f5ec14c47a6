import { all, type SagaGenerator } from 'typed-redux-saga';
import { generateMediaData, generatingDocsData, generatingImagesData } from '@/services/adapters/uploads';
import { callServer } from '@/services/callServer';
import { somethingWentWrong } from '@/services/failures';
import type { FormFile, MediaUploadPlan } from '@/services/records/posting';
import { CustomError } from '@/utils/CustomError';
import type { Clients } from '../clients';
import type { AdPayload } from './payload';
import type { UploadedImageRecord } from './slice';

// The files of an ad go first; its request then names them. Files that lie on the server already are not sent again.

const PICTURES = {
  job: ['uploadingCompanyLogo', 'files[field_company_logo_und_0]'],
  seeker: ['uploadingJobSeekerPic', 'files[field_jobseeker_photo_und_0]'],
  ad: ['uploadingAdImage', 'files[field_picture_und_0]'],
} as const;

/** The pictures of a main-site ad, the new ones first, each with its place in the ad. */
export function* uploadToSite({ main }: Clients, ad: AdPayload): SagaGenerator<UploadedImageRecord[]> {
  const [operation, field] = PICTURES[ad.isJob ? 'job' : ad.isJobSeeker ? 'seeker' : 'ad'];
  const pictures = (ad.images ?? []).map((picture, index) => ({ ...picture, order: index + 1 }));
  const isKept = ({ id, url }: FormFile) => Boolean(id && url);
  const upload = function* ({ uri, name, type, order }: (typeof pictures)[number]) {
    const form = {
      [field]: { uri, name, type },
      category_id: ad.categoryId,
      subcategory_id: ad.subcategoryId,
      image_order: order,
    };
    const { res } = yield* callServer(main[operation], form);
    if (!res.fid) throw new CustomError(0, somethingWentWrong());
    return { fid: res.fid, width: res.width, height: res.height, order: res.order ?? order };
  };
  const uploaded = yield* all(pictures.filter((picture) => picture.uri && !isKept(picture)).map(upload));
  const kept = pictures.filter(isKept).map(({ id = '', order }) => ({ fid: id, order }));
  return [...uploaded, ...kept];
}

/** A job seeker's CV, if another one was picked. */
export function* uploadCV({ main }: Clients, { cv }: AdPayload) {
  if (!cv?.uri) return undefined;
  const { uri, name, type } = cv;
  const { res } = yield* callServer(main.uploadingCV, { 'files[field_upload_cv_und_0]': { uri, name, type } });
  return res.fid;
}

/** What the newer back ends store. */
const FILE_TYPES = { picture: 1, document: 2 } as const;

/** Puts the new files of a plan at addresses that the ad's back end has signed for them. */
function* store(
  client: Clients['vehicles'] | Clients['properties'],
  kind: keyof typeof FILE_TYPES,
  { generatedPathArray: path, storedPathArray: files }: MediaUploadPlan,
  types: readonly (string | undefined)[] = [],
) {
  if (!path.length) return;
  const { res } = yield* callServer(client.getSignedURL, { fileType: FILE_TYPES[kind], path });
  const addresses = path.map((_, index) => res[index]?.signedUrl);
  if (!addresses.every(Boolean)) throw new CustomError(0, somethingWentWrong());
  yield* all(
    files.map((uri, index) =>
      callServer(client.zelNextUploadImage, { endpoint: addresses[index], uri, type: types[index] }),
    ),
  );
}

const typesOf = (files: readonly { type?: string }[] = []) => files.map(({ type }) => type);

/** New files stand in a new ad under their own name, and are added to one that is changed. */
const named = (ad: AdPayload, [name, added]: [string, string], files: readonly object[] = []) =>
  files.length ? { [ad.nid ? added : name]: files } : {};

/** A car with its files stored, the pictures before the inspection reports. */
export function* uploadCarFiles({ vehicles }: Clients, ad: AdPayload) {
  const { images, reports } = ad;
  const pictures = generatingImagesData(ad.title, images ?? []);
  yield* store(vehicles, 'picture', pictures, typesOf(pictures.generatedPathImages));
  const documents = generatingDocsData(ad.title, reports ?? []);
  yield* store(vehicles, 'document', documents, typesOf(documents.generatedPathReports));
  return {
    ...ad,
    ...(images?.length ? { imageOrders: pictures.imageOrders } : {}),
    ...named(ad, ['images', 'addImages'], pictures.generatedPathImages),
    ...named(ad, ['reports', 'addReports'], documents.generatedPathReports),
  };
}

export function* uploadPropertyFiles({ properties }: Clients, ad: AdPayload) {
  const { images, ...others } = ad;
  const pictures = generateMediaData(String(ad.nid ?? Date.now()), images ?? []);
  yield* store(properties, 'picture', pictures);
  return {
    ...others,
    ...(ad.nid && images?.length ? { imageOrders: pictures.imageOrders } : {}),
    ...named(ad, ['images', 'addImages'], pictures.generatedPathImages),
  };
}
