import type { Language } from '../words';
import type { Dice } from './dice';

/** What sellers write, in one language or in both. Beside it stand the details that it implies. */
export interface Phrase<Ad> {
  en?: string;
  ar?: string;
  /** Whose ads may say so; without it all may. */
  when?: (ad: Ad) => boolean;
}

export const pickPhrase = <Ad, Told extends Phrase<Ad>>(
  phrases: readonly Told[],
  language: Language,
  ad: Ad,
  dice: Dice,
): Told => dice.pick(phrases.filter((phrase) => phrase[language] !== undefined && phrase.when?.(ad) !== false));
