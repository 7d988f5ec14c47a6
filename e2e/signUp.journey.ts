import { join } from 'node:path';
import { expect, it } from 'vitest';
import { expectNoFaults, languages, openApp } from './app';

const portrait = join(import.meta.dirname, '../assets/icon.png');

const words = {
  en: {
    ads: 'My Ads',
    signUp: 'Sign Up',
    name: 'Username',
    password: 'Password',
    confirm: 'Confirm Password',
    email: 'Email address',
    phone: 'Phone Number',
    nationality: /^Nationality/,
    qatari: 'Qatari',
    done: 'Done',
    image: 'Choose Image',
    gallery: 'Choose from gallery',
    register: 'Register',
    code: 'Verification Code',
    more: 'More',
    account: 'My Account',
    edit: 'Edit',
  },
  ar: {
    ads: 'إعلاناتي',
    signUp: 'إنشاء حساب',
    name: 'اسم المستخدم',
    password: 'كلمة المرور',
    confirm: 'تأكيد كلمة المرور',
    email: 'البريد الإلكتروني',
    phone: 'رقم الهاتف',
    nationality: /^الجنسية/,
    qatari: 'قطري',
    done: 'تم',
    image: 'اختر صورة',
    gallery: 'اختيار من معرض الصور',
    register: 'تسجيل',
    code: 'رمز التحقق',
    more: 'المزيد',
    account: 'حسابي',
    edit: 'تعديل',
  },
};

it.each(languages)('a visitor signs up with a picture, which appears in the profile: %o', async (look) => {
  const texts = words[look.language];
  const app = await openApp(look);
  const { page } = app;
  const press = (name: string | RegExp) =>
    page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().click();
  const fill = (label: string, text: string) => page.getByLabel(label, { exact: true }).last().fill(text);
  await app.home();
  await page.getByRole('tab', { name: texts.ads }).click();
  await app.shows('SignIn');
  await app.picture('sign-in');
  await press(texts.signUp);
  await app.shows('SignUpScreen');
  await app.still();
  await press(texts.register);
  await app.picture('sign-up-incomplete');

  await fill(texts.name, 'Amal');
  await fill(texts.password, 'secret1');
  await fill(texts.confirm, 'secret1');
  await fill(texts.email, 'amal@example.com');
  await fill(texts.phone, '55501234');
  await press(texts.nationality);
  await app.shows('CountryPicker');
  await app.still();
  await press('Q');
  await page.getByRole('radio', { name: texts.qatari }).click();
  await app.picture('nationalities');
  await press(texts.done);
  const chooser = page.waitForEvent('filechooser');
  await press(texts.image);
  await page.getByRole('dialog').getByText(texts.gallery).click();
  await (await chooser).setFiles(portrait);
  await expect.poll(() => page.locator('img[src^="blob:"]').count()).toBe(1);
  await app.picture('sign-up');
  await press(texts.register);
  await app.shows('VerificationScreen');
  await app.picture('verification');
  await fill(texts.code, '1234');
  await page.keyboard.press('Enter');
  await app.home();

  await page.getByRole('tab', { name: texts.more }).click();
  await app.picture('more');
  await press(texts.account);
  await app.sees(texts.qatari);
  expect(await page.locator('img[src*="/media/site/uploads/"]').count()).toBe(1);
  await app.picture('profile');
  await press(texts.edit);
  await app.shows('EditProfile');
  await app.picture('edit-profile');
  expectNoFaults(app);
});
