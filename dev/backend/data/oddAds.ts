import type { MarketData } from '../market';
import { getPictureName, toSitePictureUrl } from './pictureNames';

const ARABIC_DESCRIPTION = [
  'سيارة نظيفة جداً',
  'استعمال شخص واحد',
  'الصيانة كلها في الوكالة',
  'يوجد مفتاحان وكتيب الصيانة الكامل',
  'للجادين فقط',
].join('\n');

/** Ids of demo ads with unusual data, to test how the app shows them. */
export const oddAds = {
  carWithTwoNumbers: 300001,
  richText: 900001,
  /** The id of both a car and an ad of the main site: ids are only unique within a back end. */
  sameNumber: 310022,
  carWithoutNumber: 310050,
  arabicCar: 310057,
  /** Has no contact details of its own: the app has to use those in the seller's account. */
  carWithoutContacts: 310085,
  homeWithoutPosition: 520089,
  homeAbroad: 536001,
  thirtyPictures: 901570,
} as const;

/** Any ad of the main site, which gets the id of a car. */
const ID_BEFORE_CHANGE = 901466;

/** Changes the ads in `oddAds` so that they have their unusual data. */
export function addOddAds({ cars, homes, items }: MarketData) {
  const findCar = (id: number) => cars.find(({ adId }) => adId === id)!;
  const findSiteAd = (id: number) => items.find((ad) => ad.id === id)!;

  const carWithoutNumber = findCar(oddAds.carWithoutNumber);
  Object.assign(carWithoutNumber, {
    user: { ...(carWithoutNumber.user as object), mobile: '' },
    contactMobile_1: '',
    contactWhatsapp_1: '',
  });
  findCar(oddAds.arabicCar).description = ARABIC_DESCRIPTION;
  Object.assign(findCar(oddAds.carWithoutContacts), { contactMobile_1: undefined, contactEmail: undefined });

  const home = homes.find(({ adId }) => adId === oddAds.homeWithoutPosition)!;
  home.location = { ...home.location, geo: undefined };

  const adWithManyPictures = findSiteAd(oddAds.thirtyPictures);
  const homePictures = new Set(homes.flatMap(({ images }) => images.map(({ uri }) => getPictureName(uri))));
  const pictures = [...adWithManyPictures.pictures, ...[...homePictures].map(toSitePictureUrl)].slice(0, 30);
  Object.assign(adWithManyPictures, { pictures, image_count: pictures.length });

  // Gives an ad of the main site the id of a car.
  findSiteAd(ID_BEFORE_CHANGE).id = oddAds.sameNumber;
}
