/** A text that does nothing but refer to another, so it reads in the language of the run by itself. */
type OnlyRefers<Text> = Text extends `${string} ${string}` ? false : Text extends `$t(${string})` ? true : false;

/** What an English namespace needs in Arabic: each text of its own, less the keys that read in English there too. */
export type Arabic<English, InEnglish extends keyof English = never> = {
  [Key in keyof English as Key extends InEnglish ? never : OnlyRefers<English[Key]> extends true ? never : Key]: string;
};
