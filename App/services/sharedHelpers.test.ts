import { expect, test } from 'vitest';
import type { BackEndId } from '@/config/BackEnds';
import { getImageUrl } from './imageUrl';
import {
  checkLinkType,
  commaSeparatedString,
  provideCacheList,
  removeComma,
  removeHtmlTags,
  removeUndefinedValues,
  serializeParams,
  transformCategory,
} from './sharedHelpers';

const pictures: [Parameters<typeof getImageUrl>, string][] = [
  [['prod/77/12-car.jpg', 3, '5'], 'vehicles/ad-images-output/prod%2F77%2Fthumbnail%2F12-car_440x330.webp?cache_t=5'],
  [['prod/f/x.y.png', 1, 0], 'vehicles/ad-images-output/prod%2Ff%2Fx.y.webp'],
  [['prod/f/x y.png', 2, 0, 'properties'], 'properties/ad-images-output/prod%2Ff%2Fthumbnail%2Fx%20y_160x120.webp'],
  [['prod/f/o.png', 2, 1, 'rewards'], 'rewards/ad-images-output/prod%2Ff%2Fthumbnail%2Fo_280x175.webp?cache_t=1'],
  [['prod/f/logo.png', 1, undefined, 'rewards', 'logos'], 'shared/logos/prod%2Ff%2Flogo.png'],
  [['a/b.jpg', 3], 'vehicles/ad-images-output/a%2Fb.jpg%2Fthumbnail%2F_440x330.webp'],
  [['prod/f/x', 3], 'vehicles/ad-images-output/prod%2Ff%2Fthumbnail%2F_440x330.webp'],
  [[undefined, 3, 5], 'vehicles/ad-images-output/'],
  [['prod/f/x.jpg', 1, 0, 'boats' as BackEndId], 'vehicles/ad-images-output/prod%2Ff%2Fx.webp'],
  [['prod/f/\ud800x.jpg', 1], 'vehicles/ad-images-output/prod%2Ff%2Fx.webp'],
];

test.each(pictures)('the picture %j has the URL %s', (args, address) => {
  expect(getImageUrl(...args).split('/media/')[1]).toBe(address);
});

test('an absolute URL stays unchanged, and a style without a size throws', () => {
  expect(getImageUrl('https://cdn.test/a b.jpg', 99, 5)).toBe('https://cdn.test/a b.jpg');
  expect(() => getImageUrl('prod/f/x.jpg', 9)).toThrow('style 9');
});

test.each([
  ['Salary < 5000, call me', 'Salary < 5000, call me'],
  ['2 <3 and <b>bold</b>', '2 <3 and bold'],
  ['cheap <and good', 'cheap <and good'],
  ['a &lt;b&gt;bold&lt;/b&gt; x > y', 'a bold x > y'],
  ['ask <ali@mail.test>', 'ask <ali@mail.test>'],
  ['<p>One</p><p>Two</p>\n\n<ul><li>Three</li></ul>', 'One\nTwo\n\nThree'],
  ['One<br />\r\n<br />\nThree<br>Four\nFive', 'One\n\nThree\nFour\nFive'],
  ['<!-- note --><p class="x">Tom &amp; &quot;Jo&quot;&nbsp;&#39;s &#039;</p>', `Tom & "Jo" 's '`],
  [undefined, ''],
])('%s becomes "%s"', (html, text) => {
  expect(removeHtmlTags(html)).toBe(text);
});

test.each([
  ['', ''],
  [' 0012 ', '12'],
  ['-5000', '-5,000'],
  ['1,234.5678', '1,234.568'],
  ['abc', 'NaN'],
  ['١٢٣', '١٢٣'],
  ['2٫5', '2٫5'],
  ['١٢٣٤٫٥٦٧٨', '١,٢٣٤٫٥٦٧٨'],
  ['١٢٣٤٥٦٧', '١,٢٣٤,٥٦٧'],
  [1234, ''],
])('%j is formatted as %j', (input, formatted) => {
  expect(commaSeparatedString(input)).toBe(formatted);
});

test('small helpers for queries, links and caches', () => {
  expect(serializeParams({ a: [1, 2], b: undefined, c: 'x y', d: null, e: [] })).toBe('a=1&a=2&c=x%20y&d=null');
  expect(removeUndefinedValues({ a: 0, b: '', c: null, d: false, e: Number.NaN })).toEqual({ a: 0, d: false });
  expect(removeComma(' 1 ,000 ')).toBe('1 000');
  expect(['tel:1', 'mailto:a', 'https://a', 'Tel:1', undefined].map(checkLinkType)).toEqual([
    'PHONE',
    'MAIL',
    'WEB',
    undefined,
    undefined,
  ]);
  expect(provideCacheList([{ id: 7 }])).toEqual([
    { type: 'user', id: 'list' },
    { type: 'user', id: 7 },
  ]);
});

test('categories have their number of children on every level', () => {
  const leaf = { id: 3, name: 'Leaf' };
  const tree = [
    {
      id: 1,
      name: 'Top',
      children: 0,
      subCategories: [
        { id: 2, name: 'Branch', subCategories: [leaf] },
        { ...leaf, children: 5 },
      ],
    },
  ];
  expect(transformCategory(tree)).toMatchObject([{ children: 2, subCategories: [{ children: 1 }, { children: 5 }] }]);
  expect(transformCategory(null)).toEqual([]);
});
