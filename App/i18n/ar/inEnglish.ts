import type * as EnglishTexts from '../en';

/** Keys of the texts that stay in English for Arabic users, by namespace. */
export const inEnglish = {
  common: ['offers', 'sqm', 'brand_new', 'installments'],
  iconHeader: ['SEND'],
  alertZel: ['refresh', 'imagesMaxAlert', 'notificationPermission', 'updateProfile', 'visitWebsite'],
  category: [102977],
  searchScreen: ['showDorar'],
  filterScreen: ['engineSizeMin', 'engineSizeMax', 'enginesizemax'],
  filters: ['newOffers', 'expiryDate'],
  dropDownOptions: ['deleteOffer'],
  amenityTable: ['nearbyAmenities', 'hospital', 'transit_station', 'school'],
  mortgageCalculator: ['title', 'monthlyRepayments', 'loanAmount', 'interestRate', 'loanType', 'propertyPrice'],
  myAdScreen: ['properties', 'cars', 'other', 'sellerList', 'ownList'],
  favoriteScreen: ['headerTitle'],
  subscriptions: [
    'renewSubscription',
    'redeemPoints',
    'withoutPoints',
    'rewardPoints',
    'points',
    'trialActivated',
    'payNow',
  ],
  RewardsHistoryScreen: ['upgrade', 'memberSince'],
  adForm: [
    'selectAgent',
    'freeMonths',
    'whatsApp',
    'seats',
    'seat',
    'insideColor',
    'seatType',
    'gearType',
    'wheelDrive',
    'cylinder',
    'insuranceType',
    'underWarranty',
    'updateRefreshMessage',
    'refreshMessage',
    'pendingApproval',
    'insuranceDetails',
    'month',
    'uploadedFiles',
    'checkReport',
    'imported',
    'computerCheck',
    'downloadReport',
    'expiresOn',
    'uploadInstructions',
    'userAgent',
    'approximateLocation',
    'linkNumbers',
  ],
  formOptionList: ['insideColor', 'seatType', 'gearType', 'wheel_drive', 'cylinders'],
  formValidation: [
    'internationalPhoneError',
    'internationalWhatsAppError',
    'agentError',
    'maxEngineSize',
    'maxSquareMeterValue',
    'SquareMeterDecimalValue',
    'maxValue',
    'carEngineSizeError',
    'carEngineSizeDecimalError',
    'missingStreet',
    'missingBuilding',
    'missingPriceFrequency',
    'invalidWhatsApp',
    'whatsAppError',
    'qatarPhonePrefixMissing',
    'qatarWhatsappPrefixMissing',
    'zeroSquareError',
    'warrantyExpireYear',
    'warrantyExpireMonth',
    'insuranceTypeRequired',
    'uploadFilesError',
    'lessThanZero',
    'missingSelectAgent',
    'filesDiscarded',
  ],
} as const satisfies { [Name in keyof English]?: readonly (keyof English[Name])[] };

type English = typeof EnglishTexts;
type InEnglish<Name> = Name extends keyof typeof inEnglish ? (typeof inEnglish)[Name][number] : never;

/** Whether a text is only a reference to another one, such as `$t(common:yes)`. It needs no translation of its own. */
type OnlyRefers<Text> = Text extends `${string} ${string}` ? false : Text extends `$t(${string})` ? true : false;

type Needed<Name extends keyof English> = {
  [Key in keyof English[Name]]: OnlyRefers<English[Name][Key]> extends true ? never : Key;
}[keyof English[Name]];

/** Type of a namespace's Arabic texts. References and texts that stay in English may be missing. */
export type Arabic<Name extends keyof English> = Record<Exclude<Needed<Name>, InEnglish<Name>>, string> &
  Partial<Record<keyof English[Name], string>>;
