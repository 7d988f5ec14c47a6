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

it.each(languages)('a visitor signs up with a portrait, and finds it in the profile: %o', async (look) => {
  const w = words[look.language];
  const app = await openApp(look);
  const { page } = app;
  const press = (name: string | RegExp) =>
    page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().click();
  const fill = (label: string, text: string) => page.getByLabel(label, { exact: true }).last().fill(text);
  await app.home();
  await page.getByRole('tab', { name: w.ads }).click();
  await app.shows('SignIn');
  await app.picture('sign-in');
  await press(w.signUp);
  await app.shows('SignUpScreen');
  await app.still();
  await press(w.register);
  await app.picture('sign-up-incomplete');

  await fill(w.name, 'Amal');
  await fill(w.password, 'secret1');
  await fill(w.confirm, 'secret1');
  await fill(w.email, 'amal@example.com');
  await fill(w.phone, '55501234');
  await press(w.nationality);
  await app.shows('CountryPicker');
  await app.still();
  await press('Q');
  await page.getByRole('radio', { name: w.qatari }).click();
  await app.picture('nationalities');
  await press(w.done);
  const chooser = page.waitForEvent('filechooser');
  await press(w.image);
  await page.getByRole('dialog').getByText(w.gallery).click();
  await (await chooser).setFiles(portrait);
  await expect.poll(() => page.locator('img[src^="blob:"]').count()).toBe(1);
  await app.picture('sign-up');
  await press(w.register);
  await app.shows('VerificationScreen');
  await app.picture('verification');
  await fill(w.code, '1234');
  await page.keyboard.press('Enter');
  await app.home();

  await page.getByRole('tab', { name: w.more }).click();
  await app.picture('more');
  await press(w.account);
  await app.sees(w.qatari);
  expect(await page.locator('img[src*="/media/site/uploads/"]').count()).toBe(1);
  await app.picture('profile');
  await press(w.edit);
  await app.shows('EditProfile');
  await app.picture('edit-profile');
  expectNoFaults(app);
});
