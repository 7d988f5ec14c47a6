import { type Named, named, type OptionRow } from '../words';
import { homeOptions } from './homeKinds';

type Lists = typeof homeOptions;
const row = <List extends keyof Lists>(list: List, name: Lists[List][number][1]): OptionRow =>
  homeOptions[list].find(([, en]) => en === name)!;
const picked = <List extends keyof Lists>(list: List, name: Lists[List][number][1]) => named(row(list, name));

const forOneYear = { rentalPeriod: picked('rentalPeriod', 'One year') };

/** What the words of an ad promise, under the names that its details have. */
const details: readonly (readonly [said: RegExp, Readonly<Record<string, Named | boolean>>])[] = [
  [/fully furnished|مفروشة/i, { furnishing: picked('furnishing', 'Furnished') }],
  [/bills included|electricity and internet|الكهرباء و/, { hasKahramaa: true }],
  [/bills included|Wi-Fi included|electricity and internet|والإنترنت/, { hasInternet: true }],
  [/for one lady/, { gender: picked('gender', 'Women') }],
  [/one month free/, { ...forOneYear, freeMonth: picked('freeMonth', '1 month') }],
  [/first two months|أول شهرين/, { ...forOneYear, freeMonth: picked('freeMonth', '2 months') }],
  [/Contract from one year/, forOneYear],
  [
    /Hotel apartment|فندقية/,
    { rentalPeriod: picked('rentalPeriod', 'Short term'), deposit: picked('deposit', 'None') },
  ],
  [/Fitted|Running|yearly income|24 flats|مجهز|قائم|دخل سنوي|24 شقة/, { fittings: picked('fitting', 'Fitted') }],
  [/^own|title deed|تملك/i, { realEstateType: picked('realEstateType', 'Freehold') }],
  [
    /finished last year|caretaker|حارس مقيم|title deed|need more space|yearly income|سند ملكية|دخل سنوي/,
    { readyToMove: true },
  ],
];

const features: readonly (readonly [said: RegExp, feature: OptionRow])[] = [
  [/balcony|شرفة/, row('feature', 'Balcony')],
  [/sea view/, row('feature', 'Sea view')],
  [/with pool/, row('feature', 'Shared pool')],
  [/gym/, row('feature', 'Gym')],
  [/garden|حديقة/, row('feature', 'Private garden')],
  [/parking|مواقف/i, row('feature', 'Covered parking')],
  [/24-hour security|حراسة/, row('feature', 'Security 24/7')],
];

export const promisedDetails = (text: string) =>
  Object.assign({}, ...details.filter(([said]) => said.test(text)).map(([, promised]) => promised));

export const promisedFeatures = (text: string) =>
  features.filter(([said]) => said.test(text)).map(([, feature]) => feature);
