import { it } from 'vitest';
import { restartSignedIn } from './account';
import { expectNoFaults, languages, openApp } from './app';

const words = {
  en: {
    ads: 'My Ads',
    cars: 'See all Cars',
    dots: 'More options',
    pay: 'Make Payment',
    paid: 'Your payment has been received.',
    next: 'See all Properties',
  },
  ar: {
    ads: 'إعلاناتي',
    cars: 'عرض الكل: Cars',
    dots: 'خيارات أخرى',
    pay: 'إتمام الدفع',
    paid: 'تم استلام دفعتك.',
    next: 'عرض الكل: Properties',
  },
};

it.each(languages)('promoting a car opens the pages of the payment provider: %o', async (look) => {
  const texts = words[look.language];
  const app = await openApp(look);
  const { page } = app;
  await app.home();
  await restartSignedIn(app);
  await page.getByRole('tab', { name: texts.ads, exact: true }).click();
  await app.picture('my-ads-rows');
  await page.getByRole('button', { name: texts.cars }).click();
  await page.getByRole('button', { name: texts.dots }).first().click();
  await app.picture('my-ads-menu');
  await page.getByRole('menuitem', { name: /Promote|ترويج/ }).click();
  await app.shows('PackageListScreen');
  await page.getByRole('radio').first().click();
  await app.picture('packages');
  await page.getByRole('button', { name: texts.pay }).click();
  await page.frameLocator('iframe').getByText('Pay', { exact: true }).click();
  await app.sees(texts.paid);
  await page.getByRole('button', { name: texts.next }).waitFor();
  expectNoFaults(app);
});
