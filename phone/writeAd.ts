import type { startSignedIn } from './signedIn';

type Phone = Awaited<ReturnType<typeof startSignedIn>>;

export const photos = (count: number) =>
  Array.from({ length: count }, (_, at) => new File([new Uint8Array(100)], `${at}.jpg`, { type: 'image/jpeg' }));

/** From the home to the form of a type. */
export async function startForm(phone: Phone, ...path: string[]) {
  await phone.sees('Vehicles');
  await phone.press('Create Ad');
  await phone.sees('Choose Type');
  for (const name of path) await phone.press(name);
  await phone.sees('Next');
}

export async function fill(phone: Phone, texts: Record<string, string>) {
  for (const [field, text] of Object.entries(texts)) {
    await phone.scrollTo(field);
    await phone.type(field, text);
  }
}

export async function choose(phone: Phone, choices: Record<string, string | RegExp>) {
  for (const [row, option] of Object.entries(choices)) {
    await phone.scrollTo(row);
    await phone.press(row);
    await phone.press(option);
    await phone.press('Done');
  }
}

/** Picks a place from the list, and says on the map what is asked for there. */
export async function choosePlace(phone: Phone, name: string | RegExp, numbers: Record<string, string> = {}) {
  await phone.scrollTo('Location*');
  await phone.press('Location*');
  await phone.press(name);
  await fill(phone, numbers);
  await phone.press('Done');
  await phone.back();
}

/** Takes pictures from the phone's own, and goes on. */
export async function addPhotos(phone: Phone, count: number) {
  phone.services.picks = photos(count);
  await phone.press('Gallery');
  await phone.press('Done');
  await phone.press('Next');
}
