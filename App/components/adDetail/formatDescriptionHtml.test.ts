import { expect, test } from 'vitest';
import { removeHtmlTags } from '@/services/sharedHelpers';
import { formatDescriptionHtml } from './formatDescriptionHtml';

/** Formats a description, and replaces the markup that hides each phone number with brackets. */
const showHiddenNumbers = (html: string) =>
  formatDescriptionHtml(html).replace(/<contact-detail contact='([^']*)'>\1<\/contact-detail>/g, '[$1]');

test.each([
  ['Call +974 5550 1234 or 55501234, 5550-1234.', 'Call [+974 5550 1234] or [55501234], [5550-1234].'],
  ['0097455501234 55 501 234', '[0097455501234] [55 501 234]'],
  ['123456, 1,200,000, 55 50 12 34, 5550\n1234, ٥٥٥٠١٢٣٤', '123456, 1,200,000, 55 50 12 34, 5550<br>1234, ٥٥٥٠١٢٣٤'],
  ['1234567890123456789', '[123456789012345]6789'],
  [
    '<a\nhref="tel:55501234" title=\'5 > 3 55501234\'>55501234</a><!-- 55501234 -->&#12345678;',
    '<a\nhref="tel:55501234" title=\'5 > 3 55501234\'>[55501234]</a><!-- 55501234 -->&#12345678;',
  ],
  ['Salary < 5550 1234', 'Salary < [5550 1234]'],
  ['<p>One</p>\n  <p>Two\nThree</p>\n', '<p>One</p> <p>Two<br>Three</p><br>'],
  ['Sofa\n<b>As new</b>\n<a href="#">More</a>', 'Sofa<br><b>As new</b><br><a href="#">More</a>'],
])('formats %j as %j', (html, expected) => {
  expect(showHiddenNumbers(html)).toBe(expected);
});

test.each(['\n', ' ', '<p>', '<p ', '<a "', '<!--', '<'])('formats 100 kB of %j within a second', (part) => {
  const text = `${part.repeat(100_000 / part.length)}.`;
  const start = performance.now();
  formatDescriptionHtml(text);
  removeHtmlTags(text);
  expect(performance.now() - start).toBeLessThan(1000);
});
