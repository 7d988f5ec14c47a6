import { formatNumberInput } from '@/components/inputs/formatNumberInput';
import { commaSeparatedString, removeComma } from '@/services/sharedHelpers';
import { normalizeNumberInput } from '@/utils/ValueHelpers';

export interface MortgageFormValues {
  price: string;
  /** Percentage of the price. */
  downPayment: number;
  /** Annual interest rate in percent. */
  rate: string;
  years: number;
}

const MIN_RATE = 1;
const MAX_RATE = 100;

/**
 * Formats a typed price with thousands separators and removes its decimals. Returns `undefined` if it isn't a number.
 */
export function formatPriceInput(text: string) {
  const withoutDecimals = normalizeNumberInput(text)
    .trim()
    .replace(/\.\d{0,2}$/, '');
  // Any other point was typed by mistake. The digits after it belong to the price.
  return formatNumberInput(withoutDecimals.replaceAll('.', ''));
}

/** Converts Arabic-Indic digits to ASCII digits and a decimal comma to a point. Keeps incomplete input ("4."). */
export const sanitizeRateInput = (text: string) => normalizeNumberInput(text).replace(',', '.');

/** Clamps a rate to the range from 1 to 100. An empty rate becomes 1. */
export function clampRate(text: string) {
  const rate = Number.parseFloat(text);
  if (Number.isNaN(rate) || rate < MIN_RATE) return String(MIN_RATE);
  return rate > MAX_RATE ? String(MAX_RATE) : text;
}

const formatAmount = (value: number) => commaSeparatedString(value.toFixed(2));

/** Returns the formatted amounts of the down payment, the loan and the monthly repayment (an annuity). */
export function calculateMortgage({ price, downPayment, rate, years }: MortgageFormValues) {
  const totalPrice = Number(removeComma(price)) || 0;
  const downPaymentAmount = (totalPrice * downPayment) / 100;
  const loanAmount = Number((totalPrice - downPaymentAmount).toFixed(2));
  const monthlyRate = (Number.parseFloat(rate) || 0) / 100 / 12;
  const compoundFactor = (1 + monthlyRate) ** (years * 12);
  // While the user changes the rate, it can be empty.
  const monthlyAmount = monthlyRate > 0 ? (loanAmount * monthlyRate * compoundFactor) / (compoundFactor - 1) : 0;
  return {
    downPayment: formatAmount(downPaymentAmount),
    loan: formatAmount(loanAmount),
    monthly: formatAmount(monthlyAmount),
  };
}
