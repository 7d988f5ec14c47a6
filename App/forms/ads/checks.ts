import { removeComma } from '@/services/sharedHelpers';

/** Each check takes a text that is not empty, and gives the message of what is wrong with it. */
type Check = (text: string) => string | undefined;

export const notBlank =
  (message: string): Check =>
  (text) =>
    text.trim() ? undefined : message;

const numberIn = (text: string) => Number(removeComma(text) || Number.NaN);

export const price =
  (mostCharacters: number, tooLong: string): Check =>
  (text) => {
    const value = numberIn(text);
    if (Number.isNaN(value)) return 'invalidFormat';
    if (value < 0) return 'invalidPrice';
    return (removeComma(text) ?? '').length > mostCharacters ? tooLong : undefined;
  };

const FURTHEST = 10_000_000;

export const mileage: Check = (text) => {
  const value = numberIn(text);
  if (Number.isNaN(value)) return 'invalidFormat';
  if (value < 0) return 'invalidKM';
  return value > FURTHEST ? 'maxKMValue' : undefined;
};

export const engineSize: Check = (text) => {
  if (Number.isNaN(Number(text))) return 'invalidFormat';
  return /^\d+(\.\d?)?$/.test(text.trim()) ? undefined : 'carEngineSizeDecimalError';
};

const LARGEST = 9999.99;

export const squareMeters: Check = (text) => {
  const value = numberIn(text);
  if (!(value >= 0)) return 'invalidFormat';
  return value > LARGEST ? 'maxSquareMeterValue' : undefined;
};

export const referenceNumber: Check = (text) => (/^[_-]|[_-]$/.test(text) ? 'referenceUnderscore' : undefined);
