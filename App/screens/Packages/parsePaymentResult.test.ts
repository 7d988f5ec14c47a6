import { expect, test } from 'vitest';
import { parsePaymentResult } from './parsePaymentResult';

const paid = { status: true, message: 'Paid' };
const failed = { status: false, message: 'No' };
const [PAID, FAILED] = [JSON.stringify(paid), JSON.stringify(failed)];

test.each([
  ['inside HTML', `<p>${PAID}</p><script>{a()}</script>`, paid],
  [
    'with braces in its message and a nested object',
    '{"status": false,"message":"a } b","data":{"id":1}}',
    { status: false, message: 'a } b' },
  ],
  ['of a success after a failure', `${FAILED} ${PAID}`, paid],
  ['without a message', '{"status":true}', { status: true, message: '' }],
  ['with HTML entities', '{"status":true,"message":"Tom &amp; Co"}', { status: true, message: 'Tom & Co' }],
  ['whose status is a string', '{"status":"true","message":"Paid"}', undefined],
  ['on several lines', '{"status":true,\n"message":"Paid"}', undefined],
  ['that is cut off', '{"status":true,"message":"Paid"', undefined],
  ['that is missing', '<input name="card">', undefined],
])('parses a payment result %s', (_, page, result) => {
  expect(parsePaymentResult(page)).toEqual(result);
});
