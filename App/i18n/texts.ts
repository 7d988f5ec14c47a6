import * as ArabicRewardsTexts from '@rewards/i18n/ar';
import * as EnglishRewardsTexts from '@rewards/i18n/en';
import * as ArabicTexts from './ar';
import * as EnglishTexts from './en';

const en = { ...EnglishTexts, ...EnglishRewardsTexts };

export const texts = { en, ar: { ...ArabicTexts, ...ArabicRewardsTexts } };

export type Language = keyof typeof texts;
export type Namespace = keyof typeof en;
export type KeyOf<Name extends Namespace> = { [N in Name]: `${Exclude<keyof (typeof en)[N], symbol>}` }[Name];
/** A key with its namespace, such as "common:somethingWentWrong". */
export type TextKey = { [N in Namespace]: `${N}:${KeyOf<N>}` }[Namespace];

export const isNamespace = (name: string): name is Namespace => Object.hasOwn(en, name);
