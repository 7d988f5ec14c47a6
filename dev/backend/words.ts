/** One text in both languages of the marketplace, as the back ends send it under `translation`. */
export interface Translation {
  en: string;
  ar: string;
}

export type Language = keyof Translation;

/** A text that a reply carries in the one language its request asks for. */
export class Words {
  constructor(
    readonly en: string,
    readonly ar: string,
  ) {}
}

/** The address of one of our own files; a reply puts the origin in front that its request came to. */
export class Address {
  constructor(readonly path: string) {}
}

/** The text of a reply: every `Words` in one language, every `Address` absolute. */
export function write(value: unknown, language: Language, origin: string): string {
  return JSON.stringify(value, (_key, part: unknown) => {
    if (part instanceof Words) return part[language];
    if (part instanceof Address) return origin + part.path;
    return part;
  });
}

export interface Option {
  id: number | string;
  name: string;
  translation: Translation;
}

/** A row of a table of choices: id, English, Arabic. */
export type OptionRow = readonly [id: number, en: string, ar: string];

export const option = ([id, en, ar]: OptionRow): Option => ({ id, name: en, translation: { en, ar } });
export const options = (rows: readonly OptionRow[]): Option[] => rows.map(option);
export const words = ([, en, ar]: OptionRow): Words => new Words(en, ar);
