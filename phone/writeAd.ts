import type { Phone } from './phone';

/** The start of a PNG file, from which the local back end reads the size of the picture. */
export function createPictureBytes(width: number, height: number) {
  const view = new DataView(new ArrayBuffer(100));
  view.setUint32(0, 0x89504e47);
  view.setUint32(16, width);
  view.setUint32(20, height);
  return view;
}

/** Creates files for the user to pick. */
export const photos = (count: number) =>
  Array.from(
    { length: count },
    (_, index) => new File([createPictureBytes(800, 600)], `${index}.jpg`, { type: 'image/jpeg' }),
  );

/** Opens the form for a new ad from the home screen. `path` lists the options to press on the way. */
export async function startForm(phone: Phone, ...path: string[]) {
  await phone.sees('Vehicles');
  await phone.press('Create Ad');
  await phone.sees('Choose Type');
  for (const name of path) await phone.press(name);
  await phone.sees('Next');
}

/** Types texts into the fields with these labels. */
export async function fill(phone: Phone, texts: Record<string, string>) {
  for (const [field, text] of Object.entries(texts)) {
    await phone.scrollTo(field);
    await phone.type(field, text);
  }
}

/** Opens lists by the labels of their rows, and selects an option, or several ones, in each. */
export async function choose(phone: Phone, selections: Record<string, string | RegExp | readonly string[]>) {
  for (const [row, options] of Object.entries(selections)) {
    await phone.scrollTo(row);
    await phone.press(row);
    for (const option of [options].flat()) await phone.press(option);
    await phone.press('Done');
  }
}

/** Selects a location from the list that `row` opens, and fills in the address fields on the map. */
export async function choosePlace(
  phone: Phone,
  name: string | RegExp,
  addressFields: Record<string, string> = {},
  row = 'Location*',
) {
  await phone.scrollTo(row);
  await phone.press(row);
  await phone.press(name);
  await fill(phone, addressFields);
  await phone.press('Done');
  // "Done" only confirms the address: the map stays open.
  await phone.back();
}

/** Selects photos on the form's page for pictures, and continues to the next page. */
export async function addPhotos(phone: Phone, count: number) {
  phone.services.picks = photos(count);
  await phone.press('Gallery');
  await phone.press('Done');
  await phone.press('Next');
}

/** Fills in the form for a sofa, up to the page with the seller's contact details. */
export async function writeSofa(phone: Phone) {
  await startForm(phone, 'Items', 'Living Room');
  await fill(phone, { 'Title*': 'Green sofa', 'Description*': 'Hardly used', 'Price*': '1,200' });
  await choosePlace(phone, 'West Bay, Doha');
  await phone.press('Next');
  await addPhotos(phone, 3);
}

/**
 * Fills in the form for an apartment, up to the page with the seller's contact details. `fillMore` runs on the first
 * page, before the location is selected.
 */
export async function writeFlat(phone: Phone, fillMore = async () => {}) {
  await startForm(phone, 'Properties', 'Apartment');
  await fill(phone, { 'Title*': 'Bright flat', 'Description*': 'Near the metro', 'Price*': '7,500' });
  await chooseHomeOptions(phone, fillMore);
  await addPhotos(phone, 5);
}

/** Selects the required options of a rented home, and continues to the page for pictures. */
export async function chooseHomeOptions(phone: Phone, fillMore = async () => {}) {
  await choose(phone, { 'Rental Period*': 'One year' });
  await fillMore();
  await choosePlace(phone, /West Bay/, { 'Street Number*': '12', 'Building Number*': '3' });
  await choose(phone, { 'Real Estate Type*': 'Freehold', 'Furnishing*': /furnished/i, 'Bedrooms*': 'Studio' });
  await choose(phone, { 'Bathrooms*': '1' });
  await phone.press('Next');
  await phone.press('Skip');
}
