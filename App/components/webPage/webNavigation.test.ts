import { expect, it } from 'vitest';
import { links } from '@/platform/links.web';
import { allowNavigationOrOpenExternally } from './webNavigation';

it.each([
  ['https://zellora.example/help?to=tel:1', true, []],
  ['HTTP://zellora.example', true, []],
  ['about:blank', true, []],
  ['tel:+97444001122', false, ['tel:+97444001122']],
  ['mailto:help@zellora.example', false, ['mailto:help@zellora.example']],
  ['javascript:alert(1)', false, []],
  [' javascript:alert(1)', false, []],
  ['intent://scan/#Intent;scheme=zxing;end', false, []],
  ['file:///data/data/app.zellora/databases', false, []],
  ['zel://MyAdsScreen/Active', false, []],
  ['data:text/html,<script>alert(1)</script>', false, []],
  ['', false, []],
  ['http://localhost:4000/web/terms-of-use', true, [], 'http://localhost:4000/web/help'],
  ['https://a.example', false, ['https://a.example'], 'http://localhost:4000/web/help'],
  ['https://a.example', true, [], 'https://b.example'],
] as const)('a web page tries to open %s', (address, isAllowed, opened, from?: string) => {
  links.opened.length = 0;
  expect(allowNavigationOrOpenExternally(address, from)).toBe(isAllowed);
  expect(links.opened).toEqual(opened);
});
