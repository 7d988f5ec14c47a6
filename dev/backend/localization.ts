/** A text in both languages, as the back ends send it under `translation`. */
export interface Translation {
  en: string;
  ar: string;
}

export type Language = keyof Translation;

/** The app's own `checkArabic` can't be used here: it imports modules that only run on phones. */
export const isArabic = (text: string) => /[\u0600-\u06FF]/.test(text);

/** A text in both languages. Responses only contain the requested one. */
export class LocalizedText {
  constructor(
    readonly en: string,
    readonly ar: string,
  ) {}

  /** Without this method, TypeScript would accept a `Translation` instead, which isn't translated in responses. */
  in(language: Language) {
    return this[language];
  }
}

/** The path of a file or page of this back end. Responses contain its absolute URL. */
export class RelativeUrl {
  constructor(readonly path: string) {}
}

/**
 * Data that `serializeResponse` turns into JSON that the app reads as `Value`. Texts may be in two languages, flags may
 * be 0 or 1, and a list may be a single entry.
 */
export type ResponseData<Value> = Value extends string
  ? Value | LocalizedText | RelativeUrl
  : Value extends boolean
    ? Value | 0 | 1
    : Value extends readonly (infer Item)[]
      ? readonly ResponseData<Item>[] | ResponseData<Item>
      : Value extends object
        ? { [Name in keyof Value]: ResponseData<Value[Name]> }
        : Value;

/** Creates the JSON of a response, with texts in the requested language and absolute URLs. */
export function serializeResponse(value: unknown, language: Language, origin: string): string {
  return JSON.stringify(value, (_key, part: unknown) => {
    if (part instanceof LocalizedText) return part.in(language);
    if (part instanceof RelativeUrl) return origin + part.path;
    return part;
  });
}

export interface Option {
  id: number | string;
  name: string;
  translation: Translation;
}

export type OptionRow = readonly [id: number, en: string, ar: string];

type OptionName = string | readonly [en: string, ar: string];
type OptionRows<Names extends readonly OptionName[]> = {
  [Index in keyof Names]: readonly [
    id: number,
    en: Names[Index] extends readonly [infer En, string] ? En : Names[Index],
    ar: string,
  ];
};

/** Creates options with the ids 1, 2, 3 and so on. A name that is the same in both languages can be a plain string. */
export const toOptionRows = <const Names extends readonly OptionName[]>(...names: Names) =>
  names.map((name, index) => [
    index + 1,
    ...(typeof name === 'string' ? [name, name] : name),
  ]) as unknown as OptionRows<Names>;

/** Finds the row with this English name. */
export const findOptionRow = <Row extends OptionRow>(rows: readonly Row[], name: Row[1]): Row =>
  rows.find(([, en]) => en === name)!;

export const toOption = ([id, en, ar]: OptionRow) => ({ id, name: en, translation: { en, ar } }) satisfies Option;
export const options = (rows: readonly OptionRow[]): Option[] => rows.map(toOption);
export const toLocalizedText = ([, en, ar]: OptionRow): LocalizedText => new LocalizedText(en, ar);

/** An option as the vehicles and properties back ends send it with an ad. */
export interface NamedOption {
  id: number;
  name: string | LocalizedText;
}
export const toNamedOption = (row: OptionRow): NamedOption => ({ id: row[0], name: toLocalizedText(row) });
