import type { MarketData } from '../market';
import { getPictureName, toSitePictureUrl } from './pictureNames';

const ARABIC_DESCRIPTION = [
  'سيارة نظيفة جداً',
  'استعمال شخص واحد',
  'الصيانة كلها في الوكالة',
  'يوجد مفتاحان وكتيب الصيانة الكامل',
  'للجادين فقط',
].join('\n');

const HTML_DESCRIPTION = `<h3>Moving out, everything must go</h3>
<p>The sofa is sold, these are still here. Call <b>+974 0555 0199</b> after work, or <a href="mailto:sofa@example.com">write to us</a>.
There are more pictures on <a href="https://example.com/sofa/05550197">the maker's page</a> and <a href="javascript:alert(1)">on ours</a>.</p>
<table><tr><th>Piece</th><th>Price</th></tr><tr><td>Two armchairs</td><td>500</td></tr><tr><td>Side table</td><td>150</td></tr></table>
<ul><li>No smoking</li><li>No pets</li></ul><p>The frames are solid wood, and the covers come off and can be washed. We bought them for the reading corner of our old flat, where nobody ever sat and read. One armrest has a small mark that a blanket hides. The side table takes a lamp and a cup of tea, and no more than that. Come to West Bay and sit in them before you decide, any evening after six. We carry everything down and help to load the car.</p>`;

/** Ids of demo ads with unusual data, to test how the app shows them. */
export const oddAds = {
  /** The id of both a car and an ad of the main site: ids are only unique within a back end. */
  sameNumber: 310022,
  carWithTwoNumbers: 310036,
  carWithoutNumber: 310050,
  arabicCar: 310057,
  /** Has no contact details of its own: the app has to use those in the seller's account. */
  carWithoutContacts: 310085,
  homeWithoutPosition: 520089,
  homeAbroad: 536001,
  richText: 901349,
  thirtyPictures: 901570,
} as const;

/** Any ad of the main site, which gets the id of a car. */
const ID_BEFORE_CHANGE = 901466;

/** Changes the ads in `oddAds` so that they have their unusual data. */
export function addOddAds({ cars, homes, items }: MarketData) {
  const findCar = (id: number) => cars.find(({ adId }) => adId === id)!;
  const findSiteAd = (id: number) => items.find((ad) => ad.id === id)!;

  Object.assign(findCar(oddAds.carWithTwoNumbers), {
    contactMobile_1: '+97405550190',
    contactMobile_2: '+97405550191',
    contactWhatsapp_1: '+97405550192',
    contactWhatsapp_2: '+97405550193',
    warrantyExpireDate: '2027-04-15',
    isComputerChecked: true,
  });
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

  findSiteAd(oddAds.richText).internal.body = HTML_DESCRIPTION;

  const adWithManyPictures = findSiteAd(oddAds.thirtyPictures);
  const homePictures = new Set(homes.flatMap(({ images }) => images.map(({ uri }) => getPictureName(uri))));
  const pictures = [...adWithManyPictures.pictures, ...[...homePictures].map(toSitePictureUrl)].slice(0, 30);
  Object.assign(adWithManyPictures, { pictures, image_count: pictures.length });

  // Gives an ad of the main site the id of a car.
  findSiteAd(ID_BEFORE_CHANGE).id = oddAds.sameNumber;
}
