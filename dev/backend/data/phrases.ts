import type { Language } from '../localization';
import type { SeededRandom } from './seededRandom';

/** A phrase for the title or description of a demo ad. */
export interface Phrase<Ad> {
  en?: string;
  ar?: string;
  /** Whether the phrase fits the ad; it fits all ads by default. */
  fits?: (ad: Ad) => boolean;
}

export const pickPhrase = <Ad, PhraseType extends Phrase<Ad>>(
  phrases: readonly PhraseType[],
  language: Language,
  ad: Ad,
  dice: SeededRandom,
): PhraseType => dice.pick(phrases.filter((phrase) => phrase[language] !== undefined && phrase.fits?.(ad) !== false));
