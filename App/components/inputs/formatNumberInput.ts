import { groupThousands } from '@/utils/format';

/** Captures the minus sign, the digits before the decimal point, and the point with the digits after it. */
const NUMBER = /^(-?)(?!$)([\d٠-٩۰-۹]*)((?:[.٫][\d٠-٩۰-۹]*)?)$/;

/**
 * Adds thousands separators to a number while it is being typed: "12500.5" becomes "12,500.5". The decimals stay as
 * typed. Returns `undefined` if the text isn't a number, such as "12x" or "-".
 */
export function formatNumberInput(text: string): string | undefined {
  const ungrouped = text.replaceAll(/[,،٬\s]/g, '');
  if (!ungrouped) return '';
  const match = NUMBER.exec(ungrouped);
  if (!match) return undefined;
  const [, minus = '', wholeDigits = '', pointAndDecimals = ''] = match;
  const withoutLeadingZeros = wholeDigits.replace(/^[0٠۰]+(?=.)/, '');
  return minus + groupThousands(withoutLeadingZeros) + pointAndDecimals;
}

/**
 * Two separators in a row occur when the user replaces a comma by a point. The text can end in an incomplete group, such
 * as "1.500.0": fast typists are ahead of the formatting.
 */
const GROUPED_THOUSANDS = /^[1-9١-٩۱-۹][\d٠-٩۰-۹]{0,2}(?:[.,٫،٬]+[\d٠-٩۰-۹]{3})+(?=(?:[.٫][\d٠-٩۰-۹]{0,2})?$)/;
/** A copied amount whose thousands have points, and whose decimals start with a comma: "45.000,50". */
const COMMA_DECIMALS = /^(\d{1,3}(?:\.\d{3})+),(\d{1,2})$/;

/**
 * Formats an amount that has no thousandths, such as a price or a distance, while it is being typed. Many people separate
 * thousands with a point, so "45.000" becomes "45,000".
 */
export function formatAmountInput(text: string): string | undefined {
  const typed = text.trim();
  const [, thousands, decimals] = COMMA_DECIMALS.exec(typed) ?? [];
  if (thousands) return formatNumberInput(`${thousands.replaceAll('.', '')}.${decimals}`);
  return formatNumberInput(typed.replace(GROUPED_THOUSANDS, (groups) => groups.replaceAll(/[.٫]/g, '')));
}
