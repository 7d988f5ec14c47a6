import { Alignment } from '@/theme/alignment';
import { bar, circle, column, repeat, row, spaceBetweenRow } from './shapes';
import {
  AD_CARD,
  AD_ROW,
  ADDITIONAL_TITLE,
  ALIGN_ITEMS_CENTER,
  ALIGN_SELF_CENTER,
  BROWSE_CARD,
  BUTTON_FORM_ROW,
  EDIT_SECTION_ROW,
  FILTER_FORM_ROW,
  FILTER_PILLS,
  HEADER,
  INPUT_BAR,
  LINE,
  OFFER_CARD,
  OPTIONS_FORM_ROW,
  PACKAGE_ROW,
  PROFILE_INFO_ROW,
  RESULT_CARDS,
  SCREEN_WIDTH,
  SECTION_TITLE,
  SHADOW_CARD,
  TITLE_PRICE_ROW,
} from './sharedLayoutParts';

/** Skeletons of the screens. Usage: `<SkeletonPlaceholder>{HOME_SCREEN}</SkeletonPlaceholder>`. */

export { AD_CARD };

export const BASIC_AD_FORM = column(
  { ...Alignment.MTmedium, ...Alignment.MHsmall },
  BUTTON_FORM_ROW,
  LINE,
  ...repeat(3, INPUT_BAR, LINE),
  ADDITIONAL_TITLE,
  LINE,
  ...repeat(8, BUTTON_FORM_ROW, LINE),
);

export const BROWSE_SCREEN = row(
  { flexWrap: 'wrap', justifyContent: 'center', ...Alignment.MVxSmall },
  ...repeat(8, BROWSE_CARD),
);

export const CARD_IMG = bar(SCREEN_WIDTH - 30, 140, 8, Alignment.MBsmall);
export const GRID_CARD_IMG = bar(SCREEN_WIDTH - 30, 150, 8, Alignment.MBsmall);
export const SWIPE_CARD_IMG = bar(SCREEN_WIDTH - 30, SCREEN_WIDTH * 0.75, 8, Alignment.MBsmall);

export const CATEGORY_LIST = column(
  { ...Alignment.MRmedium, ...Alignment.MLxLarge, ...Alignment.MVmedium },
  bar(180, 20, 0, Alignment.MTmedium),
  LINE,
  ...repeat(10, bar(150, 15, 8), LINE),
);

export const DETAIL_IMAGE = bar(SCREEN_WIDTH, SCREEN_WIDTH * 0.75);

export const DETAIL_MORE = column(
  {},
  ...repeat(6, bar(SCREEN_WIDTH - 40, 10, 6, { ...ALIGN_SELF_CENTER, ...Alignment.MVxSmall })),
  bar(170, 50, 6, { ...ALIGN_SELF_CENTER, ...Alignment.MVlarge }),
);

export const DETAIL_SCREEN = column(
  {},
  DETAIL_IMAGE,
  spaceBetweenRow(
    { ...ALIGN_ITEMS_CENTER, ...Alignment.MVsmall, ...Alignment.MHxSmall },
    bar(180, 10, 6),
    bar(50, 10, 6, Alignment.MRsmall),
  ),
  bar(SCREEN_WIDTH - 40, 20, 6, { ...ALIGN_SELF_CENTER, ...Alignment.MVxLarge }),
  bar(100, 15, 6, Alignment.MLlarge),
  bar(SCREEN_WIDTH - 40, 10, 6, { ...ALIGN_SELF_CENTER, ...Alignment.MVmedium }),
  bar(140, 15, 6, { ...Alignment.MLlarge, ...Alignment.MBlarge }),
  DETAIL_MORE,
);

export const EDIT_SECTIONS_SCREEN = column({}, HEADER, ...repeat(10, EDIT_SECTION_ROW));

export const FAV_SCREEN = column({ ...Alignment.MTmedium, ...Alignment.MHmedium }, RESULT_CARDS);

export const FILTER_FORM = column(
  Alignment.Psmall,
  bar(80, 20, 6, Alignment.MVsmall),
  FILTER_PILLS,
  LINE,
  ...repeat(15, FILTER_FORM_ROW, LINE),
);

export const FORM_OPTIONS = column(Alignment.MTmedium, ...repeat(10, OPTIONS_FORM_ROW, LINE));

export const HOME_SCREEN = column(Alignment.PLmedium, ...repeat(3, SECTION_TITLE, AD_ROW));

export const HORIZONTAL_AD = column(
  { minHeight: 205, ...Alignment.MLsmall },
  bar(180, 20, 6, { ...Alignment.MTxSmall, ...Alignment.MLxSmall }),
  AD_ROW,
);

export const My_ADS_SECTION = column(
  Alignment.PLmedium,
  ...repeat(3, SECTION_TITLE, AD_ROW, bar(SCREEN_WIDTH - 60, 45, 15, { ...Alignment.MHmedium, ...Alignment.MBsmall })),
);

export const OWN_AD_SCREEN = column(Alignment.MHmedium, RESULT_CARDS);

export const PACKAGES_SCREEN = column(Alignment.MLlarge, ...repeat(7, PACKAGE_ROW, LINE));

export const PROFILE_SCREEN = column(
  {},
  row(
    { ...ALIGN_ITEMS_CENTER, ...Alignment.Plarge },
    circle(85),
    column(
      Alignment.MHlarge,
      bar(180, 25, 6, { ...Alignment.MTxSmall, ...Alignment.MBsmall, ...Alignment.MHsmall }),
      bar(180, 15, 6, { ...Alignment.MVxSmall, ...Alignment.MHsmall }),
    ),
  ),
  LINE,
  ...repeat(8, PROFILE_INFO_ROW, LINE),
);

const PROGRESS_STEP = circle(30);
const PROGRESS_LINE = bar('auto', 3, 0, { flex: 1, ...ALIGN_SELF_CENTER });
export const PROGRESS_BAR = column(
  {},
  bar(100, 20),
  spaceBetweenRow(
    { ...Alignment.MTmedium, ...Alignment.Plarge },
    PROGRESS_STEP,
    ...repeat(3, PROGRESS_LINE, PROGRESS_STEP),
  ),
);

const REVIEW = column(
  { borderBottomWidth: 1, ...Alignment.Plarge },
  column({ gap: 6 }, bar(200, 20, 4), bar(80, 20, 4)),
  row({ ...ALIGN_ITEMS_CENTER, marginTop: 6, gap: 8 }, bar(120, 20, 4), bar(200, 20, 4, { flexShrink: 1 })),
  column({ gap: 6, ...Alignment.MTsmall }, bar('100%', 20, 4), bar('60%', 20, 4)),
);
export const REVIEW_LIST_SCR = column({}, ...repeat(10, REVIEW));

const REWARD_COUNT = (style: typeof Alignment.MBmedium) =>
  row(
    { ...ALIGN_ITEMS_CENTER, ...style },
    circle(24),
    column({ gap: 4, ...Alignment.MLmedium }, bar(140, 16, 4), bar(40, 20, 4)),
  );
export const REWARDS_HISTORY_SCREEN = column(
  {},
  row(
    { ...ALIGN_ITEMS_CENTER, ...Alignment.Plarge },
    circle(60),
    column(Alignment.MLmedium, bar(200, 20, 4, Alignment.MBxSmall), bar(150, 16, 4)),
  ),
  column(
    { ...Alignment.PHlarge, ...Alignment.MBlarge },
    REWARD_COUNT(Alignment.MBmedium),
    REWARD_COUNT(Alignment.MBlarge),
  ),
  column(Alignment.PHlarge, bar(80, 20, 4, { marginBottom: 16 }), ...repeat(2, OFFER_CARD)),
);

export const SEARCH_RESULT = column(
  Alignment.MHmedium,
  spaceBetweenRow(
    { ...ALIGN_ITEMS_CENTER, ...Alignment.MTmedium },
    bar(130, 16, 6),
    row({}, bar(30, 30, 6, Alignment.MRsmall), bar(70, 35, 20)),
  ),
  RESULT_CARDS,
);

export const SHADOW_RESULTS = column(Alignment.MHmedium, SHADOW_CARD);

export const SHOWROOM_DETAIL = column(
  {},
  bar(SCREEN_WIDTH, 77),
  spaceBetweenRow(
    { width: SCREEN_WIDTH, height: 57, ...Alignment.Pmedium },
    ...repeat(3, bar(100, 32, 15, Alignment.MVxSmall)),
  ),
  row(
    { ...ALIGN_ITEMS_CENTER, ...Alignment.MVsmall },
    bar(150, 25, 6, Alignment.MHmedium),
    bar(80, 20, 6),
    bar(20, 20, 6, Alignment.MHmedium),
  ),
  SEARCH_RESULT,
);

export const SUB_CATEGORY_FEATURED_LIST = column(
  { ...Alignment.MRmedium, ...Alignment.MVmedium },
  HORIZONTAL_AD,
  LINE,
  ...repeat(9, TITLE_PRICE_ROW, LINE),
);

export const SUB_CATEGORY_LIST = column(
  { ...Alignment.MRmedium, ...Alignment.MVmedium },
  ...repeat(12, TITLE_PRICE_ROW, LINE),
);
