import { groupThousands } from '@/utils/format';

const NUMBER = /^(-?)([\d٠-٩۰-۹]*)((?:[.٫][\d٠-٩۰-۹]*)?)$/;

/**
 * Adds thousands separators to a number while it is being typed: "12500.5" becomes "12,500.5". The decimals stay as
 * typed. Returns `undefined` if the text isn't a number.
 */
export function formatNumberInput(text: string): string | undefined {
  const ungrouped = text.replaceAll(/[,،٬\s]/g, '');
  const [, minus = '', whole = '', fraction = ''] = NUMBER.exec(ungrouped) ?? [];
  if (ungrouped && !whole && !fraction) return undefined;
  const digits = whole.replace(/^[0٠۰]+(?=.)/, '');
  return minus + groupThousands(digits) + fraction;
}
