import { groupNumber } from '@/components/inputs/groupNumber';
import { commaSeparatedString, removeComma } from '@/services/sharedHelpers';
import { parseNumber } from '@/utils/ValueHelpers';

/** What the user has filled in, as it stands in the fields. */
export interface Loan {
  price: string;
  /** The share that is paid at once (%). */
  downPayment: number;
  /** Yearly (%). */
  rate: string;
  years: number;
}

const LIMITS = [1, 100] as const;

/** Whole amounts alone, with their thousands apart; nothing for what is no number. */
export const typedPrice = (text: string) => groupNumber(parseNumber(text).replaceAll('.', ''));

/** What a rate may look like while it is being typed. */
export const typedRate = (text: string) => parseNumber(text).replace(',', '.');

/** The rate as it stays once the field is left: 0.4 and nothing become 1, 150 becomes 100. */
export function settledRate(text: string) {
  const rate = Number.parseFloat(text);
  const [least, most] = LIMITS;
  if (!(rate >= least)) return String(least);
  return rate > most ? String(most) : text;
}

const amount = (value: number) => commaSeparatedString(value.toFixed(2));

/** The sums that follow, as texts. */
export function mortgage({ price, downPayment, rate, years }: Loan) {
  const whole = Number(removeComma(price) || 0) || 0;
  const paidAtOnce = (whole * downPayment) / 100;
  const loan = Number((whole - paidAtOnce).toFixed(2));
  const monthlyRate = (Number.parseFloat(rate) || 0) / 100 / 12;
  const growth = (1 + monthlyRate) ** (years * 12);
  const monthly = monthlyRate > 0 && years > 0 ? (loan * monthlyRate * growth) / (growth - 1) : 0;
  return { downPayment: amount(paidAtOnce), loan: amount(loan), monthly: amount(monthly) };
}
