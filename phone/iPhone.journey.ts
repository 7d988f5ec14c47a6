import { describe, expect, it } from 'vitest';
import { isIPhone } from './bundle';
import { startPhone } from './phone';
import { Services } from './services';
import { startSignedIn } from './signedIn';

describe.runIf(isIPhone)('on an iPhone', () => {
  it.each([
    { apps: ['maps', 'waze'], chosen: 'Waze', opened: [expect.stringMatching(/^waze:/)] },
    { apps: ['maps', 'waze'], chosen: 'Cancel', opened: [] },
    { apps: ['waze'], opened: [expect.stringMatching(/^waze:/)] },
  ])('the user selects a map app if there are several: $apps, $chosen', async ({ apps, chosen, opened }) => {
    const services = new Services();
    services.schemes = apps;
    const phone = await startPhone({ services });
    await phone.sees('Vehicles');
    await phone.openLink('zel://AdDetail/%22901336%22/%22100566%22');
    await phone.press('View on Map');
    await phone.press('Open in Maps');
    if (chosen) await phone.press(chosen);
    expect(services.opened).toEqual(opened);
  });

  it('the gallery needs no permission, but Face ID does, and the app links to the settings if it is missing', async () => {
    const services = new Services();
    services.answers.PHOTO_LIBRARY = 'denied';
    services.picks = [new File([new Uint8Array(100)], 'me.heic', { type: 'image/heic' })];
    const phone = await startSignedIn({ services });
    await phone.sees('Vehicles');
    await phone.press('More');
    await phone.press('My Account');
    await phone.press('Edit');
    await phone.press('Choose Image');
    await phone.press('Choose from gallery');
    expect([...services.files.keys()]).toEqual([expect.stringMatching(/\.jpg$/)]);

    services.answers.FACE_ID = 'blocked';
    Object.assign(services.stored, { 'primary:auth': '{"biometric":true}' });
    const visitor = await startPhone({ services });
    await visitor.press('My Ads');
    await visitor.press('Biometric');
    await visitor.sees('Face id permission is required for biometric login');
    await visitor.press('Settings');
    expect(services.opened).toEqual(['settings']);
  });
});
