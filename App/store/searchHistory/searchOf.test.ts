import { expect, it } from 'vitest';
import { searchOf } from './searchOf';

const showroomData = { title: 'Dunes Motors' };

it.each([
  ['cars from the home', { categoryId: 11234 }, { im_cl_category: 100556, cl_category: [11234] }],
  ['a role', { categoryId: 900000001, subCategoryId: [115766] }, { im_cl_category: 900000001, job_role: 115766 }],
  ['no step, as kept before', { categoryId: 7213, subCategoryId: [''] }, { im_cl_category: 7213 }],
  [
    'a showroom',
    { categoryId: 100556, subCategoryId: [100000032], showroomData },
    { im_cl_category: 100556, cl_category: [100000032], showroomData },
  ],
])('%s is searched again where it was searched first', (_, entry, search) => {
  expect(searchOf({ key: 'kia', ...entry }).searchValues).toEqual({ ...search, keyword: 'kia' });
});
