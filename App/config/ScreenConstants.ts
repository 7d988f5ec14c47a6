import { FlashMessageType, ICON_TYPES, type IconFont } from './CommonEnums';

/**
 * Names of header buttons. A button without an icon shows the text with the same key in the i18n namespace
 * "iconHeader".
 */
export const ICONS_NAME = {
  LOGIN: 'LOGIN',
  CANCEL: 'CANCEL',
  EDIT: 'EDIT',
  BACK: 'BACK',
  DONE: 'DONE',
  NEXT: 'NEXT',
  CROSS: 'CROSS',
  SHARE: 'SHARE',
  CLOSE: 'CLOSE',
  APPLY: 'APPLY',
  PHONE: 'PHONE',
  HEART: 'HEART',
  VERIFY: 'VERIFY',
  UPDATE: 'UPDATE',
  REPORT: 'REPORT',
  SEARCH: 'SEARCH',
  HEART_O: 'HEART_O',
  CONTACT: 'CONTACT',
  REFRESH: 'REFRESH',
  SETTING: 'SETTING',
  PREVIEW: 'PREVIEW',
  WHATSAPP: 'WHATSAPP',
  REGISTER: 'REGISTER',
  CLEAR_ALL: 'CLEAR_ALL',
  SAVE_DRAFT: 'SAVE_DRAFT',
  VERTICAL_DOTS: 'VERTICAL_DOTS',
  SEND: 'SEND',
} as const;
export type HeaderButtonId = keyof typeof ICONS_NAME;

export const ALERT_BUTTON = { LOGIN: 'LOGIN', CANCEL: 'CANCEL' } as const;

/** Layouts of search results, in the order in which the layout button switches between them. */
export const ListType = { list: 'LIST', grid: 'GRID', full: 'FULL' } as const;
export type ListLayout = (typeof ListType)[keyof typeof ListType];

export const SEE_ALL_BTN_HIDE: readonly string[] = ['recently_viewed', 'featured'];

/** Number of detail rows and features that an ad shows until they are expanded. */
export const NUM_OF_ITEMS = 3;
export const NUM_OF_FEATURES = 6;

/** Maximum length of a picture's longer side in pixels. Larger pictures are scaled down before the upload. */
export const IMAGE_SIZE = { AD: 1200 } as const;

/** Values of `backRoute`: the list of ads that opens when the user leaves the package list without paying. */
export const PACKAGES_ROUTE = { DRAFT: 'DRAFT', ACTIVE: 'ACTIVE' } as const;

export const BoolToString = { true: '1', false: '0' } as const;

/** Blank page that replaces the payment page once the app has read the payment's result. */
export const BLANK_WHITE_HTML = '<html><body style="background-color: white;"></body></html>';

export type FlashLook = {
  flashColor: string;
  iconProps: { iconType: IconFont; name: string; size: number; color: string };
};

const flashIcon = { size: 25, color: 'white' };

export const CUSTOM_FLASH = {
  [FlashMessageType.DANGER]: {
    flashColor: '#d9534f',
    iconProps: { iconType: ICON_TYPES.Ionicons, name: 'warning', ...flashIcon },
  },
  [FlashMessageType.SUCCESS]: {
    flashColor: '#3FBD61',
    iconProps: { iconType: ICON_TYPES.AntDesign, name: 'checkcircle', ...flashIcon },
  },
  [FlashMessageType.WARNING]: {
    flashColor: '#EE9500',
    iconProps: { iconType: ICON_TYPES.Ionicons, name: 'warning', ...flashIcon },
  },
} as const satisfies Record<string, FlashLook>;
