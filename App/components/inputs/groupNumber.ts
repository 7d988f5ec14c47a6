import { inThousands } from '@/utils/format';

const NUMBER = /^(-?)([\d٠-٩۰-۹]*)((?:[.٫][\d٠-٩۰-۹]*)?)$/;

/**
 * "12500.5" as "12,500.5" while it is being typed: what follows the point stays as it stands.
 * Nothing for a text that is no number.
 */
export function groupNumber(text: string): string | undefined {
  const plain = text.replaceAll(/[,،٬\s]/g, '');
  const [, minus = '', whole = '', fraction = ''] = NUMBER.exec(plain) ?? [];
  if (plain && !whole && !fraction) return undefined;
  const digits = whole.replace(/^[0٠۰]+(?=.)/, '');
  return minus + inThousands(digits) + fraction;
}
