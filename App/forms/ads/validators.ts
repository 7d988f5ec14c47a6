import { removeComma } from '@/services/sharedHelpers';

/** Returns the key of an error message, or undefined if the text is valid. Not called for empty texts. */
type Validator = (text: string) => string | undefined;

export function createNotBlankValidator(message: string): Validator {
  return (text) => (text.trim() ? undefined : message);
}

const toNumber = (text: string) => Number(removeComma(text) || Number.NaN);

/** `tooLong` is the error message for a price with more than `maxLength` characters. */
export function createPriceValidator({ maxLength, tooLong }: { maxLength: number; tooLong: string }): Validator {
  return (text) => {
    const value = toNumber(text);
    if (Number.isNaN(value)) return 'invalidFormat';
    if (value < 0) return 'invalidPrice';
    return (removeComma(text) ?? '').length > maxLength ? tooLong : undefined;
  };
}

const MAX_MILEAGE = 10_000_000;

export const mileage: Validator = (text) => {
  const value = toNumber(text);
  if (Number.isNaN(value)) return 'invalidFormat';
  if (value < 0) return 'invalidKM';
  return value > MAX_MILEAGE ? 'maxKMValue' : undefined;
};

export const engineSize: Validator = (text) => {
  if (Number.isNaN(Number(text))) return 'invalidFormat';
  return /^\d+(\.\d?)?$/.test(text.trim()) ? undefined : 'carEngineSizeDecimalError';
};

const MAX_SQUARE_METERS = 9999.99;

export const squareMeters: Validator = (text) => {
  const value = toNumber(text);
  if (!(value >= 0)) return 'invalidFormat';
  return value > MAX_SQUARE_METERS ? 'maxSquareMeterValue' : undefined;
};

export const referenceNumber: Validator = (text) => (/^[_-]|[_-]$/.test(text) ? 'referenceUnderscore' : undefined);
