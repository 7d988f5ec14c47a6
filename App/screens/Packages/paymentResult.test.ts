import { expect, test } from 'vitest';
import { paymentResult } from './paymentResult';

const paid = { status: true, message: 'Paid' };
const failed = { status: false, message: 'No' };
const [PAID, FAILED] = [JSON.stringify(paid), JSON.stringify(failed)];

test.each([
  ['among markup', `<p>${PAID}</p><script>{a()}</script>`, paid],
  [
    'with braces in its text and parts of its own',
    '{"status": false,"message":"a } b","data":{"id":1}}',
    { status: false, message: 'a } b' },
  ],
  ['beside the other one', `${FAILED} ${PAID}`, paid],
  ['without a message', '{"status":true}', { status: true, message: '' }],
  ['as markup writes it', '{"status":true,"message":"Tom &amp; Co"}', { status: true, message: 'Tom & Co' }],
  ['as text', '{"status":"true","message":"Paid"}', undefined],
  ['over several lines', '{"status":true,\n"message":"Paid"}', undefined],
  ['cut off', '{"status":true,"message":"Paid"', undefined],
  ['not there', '<input name="card">', undefined],
])('a result %s', (_, page, result) => {
  expect(paymentResult(page)).toEqual(result);
});
