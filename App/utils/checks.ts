import { PROPERTIES_CATEGORIES_SALE } from '@/config/PropertiesConstants';
import { KeychainService } from '@/config/RouteConstants';
import { secureStorage } from '@/platform/secureStorage';

/** Allows blanks around the address, because keyboards add one after a suggested word. Remove them before sending. */
export const EMAIL = /^\s*[\w.%+-]+@[a-z0-9.-]+\.[a-z]{2,}\s*$/i;

export const checkArabic = (text: string): boolean => /[\u0600-\u06FF\u0750-\u077F]/.test(text);

export const isArrayOfStrings = (value: unknown): value is string[] =>
  Array.isArray(value) && value.every((element) => typeof element === 'string');

/** `categoryId` is an id of the properties back end, not one of the app's `CATEGORIES_IDS`. */
export const isPropertyForSale = (categoryId: number): boolean =>
  Object.values(PROPERTIES_CATEGORIES_SALE).some((id) => id === categoryId);

/** Compares a password with the one that was stored at the last sign-in. Returns the key of an alert if they differ. */
export async function checkPass(input: string): Promise<'' | 'oldMismatch'> {
  try {
    const stored = await secureStorage.read(KeychainService.CODE);
    return stored?.password === input ? '' : 'oldMismatch';
  } catch (error) {
    console.warn('The stored password could not be read', error);
    return 'oldMismatch';
  }
}
