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

  /** Without a method, TypeScript takes a `Translation` for `Words`, and it reaches the app as an object. */
  in(language: Language) {
    return this[language];
  }
}

/** The address of one of our own files; a reply puts the origin in front that its request came to. */
export class Address {
  constructor(readonly path: string) {}
}

/** What reads as `Value`: a text may have two languages, a flag may be a number, and a list of one the one. */
export type Written<Value> = Value extends string
  ? Value | Words | Address
  : Value extends boolean
    ? Value | 0 | 1
    : Value extends readonly (infer Item)[]
      ? readonly Written<Item>[] | Written<Item>
      : Value extends object
        ? { [Name in keyof Value]: Written<Value[Name]> }
        : Value;

/** The text of a reply: every `Words` in one language, every `Address` absolute. */
export function write(value: unknown, language: Language, origin: string): string {
  return JSON.stringify(value, (_key, part: unknown) => {
    if (part instanceof Words) return part.in(language);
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

export const option = ([id, en, ar]: OptionRow) => ({ id, name: en, translation: { en, ar } }) satisfies Option;
export const options = (rows: readonly OptionRow[]): Option[] => rows.map(option);
export const words = ([, en, ar]: OptionRow): Words => new Words(en, ar);

/** A choice as the newer back ends send it with an ad. */
export interface Named {
  id: number;
  name: string | Words;
}
export const named = (row: OptionRow): Named => ({ id: row[0], name: words(row) });
