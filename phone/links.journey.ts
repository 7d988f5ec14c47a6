import { expect, it } from 'vitest';
import { startSignedIn } from './signedIn';

type Steps = (string | RegExp | [field: string, text: string])[];

it.each<[what: string, steps: Steps, last: string, next: string | RegExp]>([
  ['a new number', ['More', 'My Account', 'Edit', ['Phone*', '55509876']], 'Update', /^Resend OTP/],
  ['the type of a new ad', ['Create Ad', 'Items'], 'Living Room', 'Title*'],
  ['a payment', ['My Ads', 'Chevrolet Camaro SS 2026', 'More options', 'Promote', /1 week/], 'Make Payment', 'Pay'],
  ['a car', ['My Ads', 'Chevrolet Camaro SS 2026', 'Edit Ad', 'Step 4 of 4'], 'Update Ad', 'See all Properties'],
])(
  'a page that a link opens while %s is under way stays, and what was begun goes on below',
  async (_, steps, last, next) => {
    const phone = await startSignedIn();
    await phone.sees('Vehicles');
    for (const step of steps) await (Array.isArray(step) ? phone.type(...step) : phone.press(step));
    phone.services.late[''] = 2000;
    await phone.press(last, 100);
    await phone.openLink('zel://AdDetail/902506/900000001');
    await phone.advance(15_000);
    expect(phone.texts()).toContain('Job Details');
    phone.services.late[''] = 1;
    await phone.back();
    await phone.sees(next);
    expect(phone.errors).toEqual([]);
  },
);
