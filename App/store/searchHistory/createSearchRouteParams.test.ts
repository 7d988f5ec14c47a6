import { expect, it } from 'vitest';
import { createSearchRouteParams } from './createSearchRouteParams';

const showroomData = { title: 'Dunes Motors' };

it.each([
  ['a search for cars', { categoryId: 11234 }, { im_cl_category: 100556, cl_category: [11234] }],
  [
    'a search for a job role',
    { categoryId: 900000001, subCategoryId: [115766] },
    { im_cl_category: 900000001, job_role: 115766 },
  ],
  [
    'an entry of an older app version, without a sub-category',
    { categoryId: 7213, subCategoryId: [''] },
    { im_cl_category: 7213 },
  ],
  [
    'a search in a showroom',
    { categoryId: 100556, subCategoryId: [100000032], showroomData },
    { im_cl_category: 100556, cl_category: [100000032], showroomData },
  ],
])('%s is repeated in the same category', (_, entry, search) => {
  expect(createSearchRouteParams({ key: 'kia', ...entry }).searchValues).toEqual({ ...search, keyword: 'kia' });
});
