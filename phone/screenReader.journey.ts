import { expect, it } from 'vitest';
import { isIPhone } from './bundle';
import { startPhone } from './phone';
import { startSignedIn } from './signedIn';
import { choose, startForm } from './writeAd';

it('a screen reader finds only an open menu, and keeps its place when a menu or a screen closes', async () => {
  const phone = await startPhone();
  phone.services.screenReader = true;
  const { readFirst } = phone.services;
  await phone.press('Category: Cars');
  await phone.sees('Other Vehicles');
  expect(phone.spoken()).toContain('Other Vehicles');
  expect(phone.spoken()).not.toContain('Search');
  await phone.press('Other Vehicles');
  expect(phone.spoken()).toContain('Search');
  expect(readFirst.at(-1)).toBe('Category: Other Vehicles');
  await phone.press('Browse');
  await phone.press('Home');
  expect(readFirst.at(-1)).toBe('Browse');
  await phone.press(/^PlayStation 5/);
  await phone.sees('Description');
  expect(readFirst.at(-1)).toMatch(/^PlayStation 5/);
  await phone.back();
  expect(readFirst.at(-1)).toMatch(/^Featured, PlayStation 5/);
  await phone.type('Search', 'boat\n');
  await phone.press('SORT BY');
  await phone.sees('Most Recent');
  if (!isIPhone) {
    // Android's back key only closes the menu.
    await phone.back();
    expect(phone.texts()).not.toContain('Most Recent');
    await phone.press('SORT BY');
  }
  expect(phone.spoken()).not.toContain('Favorite');
  await phone.press('Price-Highest to Lowest');
  // The panel has the same name as the button that opens it.
  expect(readFirst.slice(-2)).toEqual(['SORT BY', 'SORT BY']);
});

it('a screen reader reads a dialog that a menu has opened, and returns to the button of the menu', async () => {
  const phone = await startSignedIn();
  phone.services.screenReader = true;
  const { readFirst } = phone.services;
  await phone.press('My Ads');
  await phone.scrollTo('See all Cars');
  await phone.press('See all Cars');
  await phone.press('More options');
  await phone.press('Delete');
  await phone.advance(1000);
  // Android moves the focus to a new window by itself.
  expect(readFirst.at(-1)).toBe(isIPhone ? 'Are you sure?' : 'More options');
  const count = readFirst.length;
  await phone.press('Cancel');
  await phone.advance(1000);
  expect(readFirst.slice(count)).toEqual(['More options']);
});

it('a screen reader says the first errors of a form after each attempt, and returns to the row that was changed', async () => {
  const phone = await startSignedIn();
  phone.services.screenReader = true;
  const { announced, readFirst } = phone.services;
  await startForm(phone, 'Vehicles', 'Cars');
  await phone.press('Next');
  await phone.advance(2000);
  await phone.press('Next');
  await phone.advance(2000);
  const [title, description] = ['Please enter a title.', 'Please enter a description.'];
  expect(announced).toEqual(['Step 1 of 4', title, description, title]);
  await choose(phone, { 'Make*': 'Toyota' });
  await phone.advance(1000);
  expect(readFirst.at(-1)).toBe('Make*, Toyota');
});

it('a screen reader says messages and errors as soon as they appear', async () => {
  const phone = await startPhone();
  await phone.press('My Ads');
  await phone.press('Sign In');
  await phone.type('Username or Email', 'demo');
  await phone.type('Password', 'wrong\n');
  await phone.sees('The user name or the password is not right.');
  expect(phone.services.announced).toEqual([
    'Please enter username/email',
    'Please enter password',
    'The user name or the password is not right.',
  ]);
});
