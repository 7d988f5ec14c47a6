import { expect, test } from 'vitest';
import { ENV } from '@/config/EnvironmentConfig';
import { uploadedFiles } from '../submitOnce';
import { generateMediaData, generatingDocsData, generatingImagesData } from './uploads';

const newFile = (name: string) => ({ name, uri: `file:///${name}`, type: 'image/jpeg' });
const storedPicture = { id: '31', url: 'https://media.test/31.webp' };

test('car pictures: new ones get a unique path, and all get an order', () => {
  const plan = generatingImagesData('Land Cruiser 4.0 (GXR)', [newFile('a.jpg'), storedPicture, newFile('a.jpg')]);
  const [first = '', second = ''] = plan.generatedPathArray;
  expect(first).toMatch(/^land-cruiser-4-0-gxr-(\d+)\/\1-a\.jpg$/);
  expect(second).not.toBe(first);
  expect(plan.storedPathArray).toEqual(['file:///a.jpg', 'file:///a.jpg']);
  expect(plan.imageOrders).toEqual([
    { sortOrder: 1, uri: `${ENV}/${first}`, viewpoint: 'front_view' },
    { sortOrder: 2, imageId: 31, viewpoint: null },
    { sortOrder: 3, uri: `${ENV}/${second}`, viewpoint: null },
  ]);
  expect(plan.generatedPathImages[0]).toEqual({ uri: first, label: 'a.jpg', type: 'image/jpeg' });
});

test('pictures of a property or offer are stored in a folder with its id', () => {
  const { generatedPathArray, imageOrders, generatedPathImages } = generateMediaData('901', [
    storedPicture,
    newFile('../b\\c.jpg'),
  ]);
  expect(generatedPathArray[0]).toMatch(/^901\/\d+-\.\.bc\.jpg$/);
  expect(imageOrders).toEqual([
    { id: 31, sortOrder: 1, uri: storedPicture.url },
    { sortOrder: 2, uri: `${ENV}/${generatedPathArray[0]}` },
  ]);
  expect(generatedPathImages).toEqual([imageOrders[1]]);
});

test('only new inspection reports are uploaded', () => {
  const { generatedPathReports } = generatingDocsData('سيارة', [{ id: 1 }, { label: 'check.pdf', uri: 'file:///c' }]);
  expect(generatedPathReports).toEqual([
    { uri: expect.stringMatching(/^-\d+\/\d+-check\.pdf$/), label: 'check.pdf', type: '', size: 0 },
  ]);
});

test('a picture that an earlier attempt has uploaded keeps its path, and is not uploaded again', () => {
  uploadedFiles.set('file:///a.jpg', { path: '901/17-a.jpg' });
  const plan = generateMediaData('901', [newFile('a.jpg'), newFile('b.jpg')]);
  uploadedFiles.clear();
  const newPath = expect.stringMatching(/^901\/\d+-b\.jpg$/);
  expect(plan).toMatchObject({ generatedPathArray: [newPath], storedPathArray: ['file:///b.jpg'] });
  expect(plan.generatedPathImages).toEqual([
    { sortOrder: 1, uri: `${ENV}/901/17-a.jpg` },
    { sortOrder: 2, uri: expect.stringMatching(/-b\.jpg$/) },
  ]);
});
