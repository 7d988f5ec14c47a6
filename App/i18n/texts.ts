import { ArabicRewardsTexts } from '@rewards/i18n/ar';
import * as EnglishRewardsTexts from '@rewards/i18n/en';
import { ArabicTexts } from './ar';
import { EnglishTexts } from './en';

const en = { ...EnglishTexts, ...EnglishRewardsTexts };

export const texts = { en, ar: { ...ArabicTexts, ...ArabicRewardsTexts } };

export type Language = keyof typeof texts;
export type Namespace = keyof typeof en;
export type KeyOf<Name extends Namespace> = { [N in Name]: keyof (typeof en)[N] & string }[Name];
/** Every text's name, as in "common:somethingWentWrong". */
export type TextKey = { [N in Namespace]: `${N}:${keyof (typeof en)[N] & string}` }[Namespace];

export const isNamespace = (name: string): name is Namespace => Object.hasOwn(en, name);
