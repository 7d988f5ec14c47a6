import { Alignment } from '@/theme/alignment';
import {
  repeatShapes,
  skeletonBar,
  skeletonCircle,
  skeletonColumn,
  skeletonRow,
  skeletonSpaceBetweenRow,
} from './shapes';
import {
  AD_CARD,
  AD_ROW,
  ADDITIONAL_TITLE,
  ALIGN_ITEMS_CENTER,
  ALIGN_SELF_CENTER,
  BROWSE_CARD,
  BUTTON_FORM_ROW,
  EDIT_SECTION_ROW,
  FIELD_TEXT_SKELETON,
  FILTER_FORM_ROW,
  FILTER_PILLS,
  HEADER,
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

export const BASIC_AD_FORM = skeletonColumn(
  { ...Alignment.MTmedium, ...Alignment.MHsmall },
  BUTTON_FORM_ROW,
  LINE,
  ...repeatShapes(3, FIELD_TEXT_SKELETON, LINE),
  ADDITIONAL_TITLE,
  LINE,
  ...repeatShapes(8, BUTTON_FORM_ROW, LINE),
);

export const BROWSE_SCREEN = skeletonRow(
  { flexWrap: 'wrap', justifyContent: 'center', ...Alignment.MVxSmall },
  ...repeatShapes(8, BROWSE_CARD),
);

export const CARD_IMG = skeletonBar(SCREEN_WIDTH - 30, 140, 8, Alignment.MBsmall);
export const GRID_CARD_IMG = skeletonBar(SCREEN_WIDTH - 30, 150, 8, Alignment.MBsmall);
export const SWIPE_CARD_IMG = skeletonBar(SCREEN_WIDTH - 30, SCREEN_WIDTH * 0.75, 8, Alignment.MBsmall);

export const CATEGORY_LIST = skeletonColumn(
  { ...Alignment.MRmedium, ...Alignment.MLxLarge, ...Alignment.MVmedium },
  skeletonBar(180, 20, 0, Alignment.MTmedium),
  LINE,
  ...repeatShapes(10, skeletonBar(150, 15, 8), LINE),
);

export const DETAIL_IMAGE = skeletonBar(SCREEN_WIDTH, SCREEN_WIDTH * 0.75);

export const DETAIL_MORE = skeletonColumn(
  {},
  ...repeatShapes(6, skeletonBar(SCREEN_WIDTH - 40, 10, 6, { ...ALIGN_SELF_CENTER, ...Alignment.MVxSmall })),
  skeletonBar(170, 50, 6, { ...ALIGN_SELF_CENTER, ...Alignment.MVlarge }),
);

export const DETAIL_SCREEN = skeletonColumn(
  {},
  DETAIL_IMAGE,
  skeletonSpaceBetweenRow(
    { ...ALIGN_ITEMS_CENTER, ...Alignment.MVsmall, ...Alignment.MHxSmall },
    skeletonBar(180, 10, 6),
    skeletonBar(50, 10, 6, Alignment.MRsmall),
  ),
  skeletonBar(SCREEN_WIDTH - 40, 20, 6, { ...ALIGN_SELF_CENTER, ...Alignment.MVxLarge }),
  skeletonBar(100, 15, 6, Alignment.MLlarge),
  skeletonBar(SCREEN_WIDTH - 40, 10, 6, { ...ALIGN_SELF_CENTER, ...Alignment.MVmedium }),
  skeletonBar(140, 15, 6, { ...Alignment.MLlarge, ...Alignment.MBlarge }),
  DETAIL_MORE,
);

export const EDIT_SECTIONS_SCREEN = skeletonColumn({}, HEADER, ...repeatShapes(10, EDIT_SECTION_ROW));

export const FAV_SCREEN = skeletonColumn({ ...Alignment.MTmedium, ...Alignment.MHmedium }, RESULT_CARDS);

export const FILTER_FORM = skeletonColumn(
  Alignment.Psmall,
  skeletonBar(80, 20, 6, Alignment.MVsmall),
  FILTER_PILLS,
  LINE,
  ...repeatShapes(15, FILTER_FORM_ROW, LINE),
);

export const FORM_OPTIONS = skeletonColumn(Alignment.MTmedium, ...repeatShapes(10, OPTIONS_FORM_ROW, LINE));

export const HOME_SCREEN = skeletonColumn(Alignment.PLmedium, ...repeatShapes(3, SECTION_TITLE, AD_ROW));

export const HORIZONTAL_AD = skeletonColumn(
  { minHeight: 205, ...Alignment.MLsmall },
  skeletonBar(180, 20, 6, { ...Alignment.MTxSmall, ...Alignment.MLxSmall }),
  AD_ROW,
);

export const My_ADS_SECTION = skeletonColumn(
  Alignment.PLmedium,
  ...repeatShapes(
    3,
    SECTION_TITLE,
    AD_ROW,
    skeletonBar(SCREEN_WIDTH - 60, 45, 15, { ...Alignment.MHmedium, ...Alignment.MBsmall }),
  ),
);

export const OWN_AD_SCREEN = skeletonColumn(Alignment.MHmedium, RESULT_CARDS);

export const PACKAGES_SCREEN = skeletonColumn(Alignment.MLlarge, ...repeatShapes(7, PACKAGE_ROW, LINE));

export const PROFILE_SCREEN = skeletonColumn(
  {},
  skeletonRow(
    { ...ALIGN_ITEMS_CENTER, ...Alignment.Plarge },
    skeletonCircle(85),
    skeletonColumn(
      Alignment.MHlarge,
      skeletonBar(180, 25, 6, { ...Alignment.MTxSmall, ...Alignment.MBsmall, ...Alignment.MHsmall }),
      skeletonBar(180, 15, 6, { ...Alignment.MVxSmall, ...Alignment.MHsmall }),
    ),
  ),
  LINE,
  ...repeatShapes(8, PROFILE_INFO_ROW, LINE),
);

const PROGRESS_STEP = skeletonCircle(30);
const PROGRESS_LINE = skeletonBar('auto', 3, 0, { flex: 1, ...ALIGN_SELF_CENTER });
export const PROGRESS_BAR = skeletonColumn(
  {},
  skeletonBar(100, 20),
  skeletonSpaceBetweenRow(
    { ...Alignment.MTmedium, ...Alignment.Plarge },
    PROGRESS_STEP,
    ...repeatShapes(3, PROGRESS_LINE, PROGRESS_STEP),
  ),
);

const REVIEW = skeletonColumn(
  { borderBottomWidth: 1, ...Alignment.Plarge },
  skeletonColumn({ gap: 6 }, skeletonBar(200, 20, 4), skeletonBar(80, 20, 4)),
  skeletonRow(
    { ...ALIGN_ITEMS_CENTER, marginTop: 6, gap: 8 },
    skeletonBar(120, 20, 4),
    skeletonBar(200, 20, 4, { flexShrink: 1 }),
  ),
  skeletonColumn({ gap: 6, ...Alignment.MTsmall }, skeletonBar('100%', 20, 4), skeletonBar('60%', 20, 4)),
);
export const REVIEW_LIST_SCR = skeletonColumn({}, ...repeatShapes(10, REVIEW));

function createRewardCount(margin: typeof Alignment.MBmedium) {
  return skeletonRow(
    { ...ALIGN_ITEMS_CENTER, ...margin },
    skeletonCircle(24),
    skeletonColumn({ gap: 4, ...Alignment.MLmedium }, skeletonBar(140, 16, 4), skeletonBar(40, 20, 4)),
  );
}
export const REWARDS_HISTORY_SCREEN = skeletonColumn(
  {},
  skeletonRow(
    { ...ALIGN_ITEMS_CENTER, ...Alignment.Plarge },
    skeletonCircle(60),
    skeletonColumn(Alignment.MLmedium, skeletonBar(200, 20, 4, Alignment.MBxSmall), skeletonBar(150, 16, 4)),
  ),
  skeletonColumn(
    { ...Alignment.PHlarge, ...Alignment.MBlarge },
    createRewardCount(Alignment.MBmedium),
    createRewardCount(Alignment.MBlarge),
  ),
  skeletonColumn(Alignment.PHlarge, skeletonBar(80, 20, 4, { marginBottom: 16 }), ...repeatShapes(2, OFFER_CARD)),
);

export const SEARCH_RESULT = skeletonColumn(
  Alignment.MHmedium,
  skeletonSpaceBetweenRow(
    { ...ALIGN_ITEMS_CENTER, ...Alignment.MTmedium },
    skeletonBar(130, 16, 6),
    skeletonRow({}, skeletonBar(30, 30, 6, Alignment.MRsmall), skeletonBar(70, 35, 20)),
  ),
  RESULT_CARDS,
);

export const SHADOW_RESULTS = skeletonColumn(Alignment.MHmedium, SHADOW_CARD);

export const SHOWROOM_DETAIL = skeletonColumn(
  {},
  skeletonBar(SCREEN_WIDTH, 77),
  skeletonSpaceBetweenRow(
    { width: SCREEN_WIDTH, height: 57, ...Alignment.Pmedium },
    ...repeatShapes(3, skeletonBar(100, 32, 15, Alignment.MVxSmall)),
  ),
  skeletonRow(
    { ...ALIGN_ITEMS_CENTER, ...Alignment.MVsmall },
    skeletonBar(150, 25, 6, Alignment.MHmedium),
    skeletonBar(80, 20, 6),
    skeletonBar(20, 20, 6, Alignment.MHmedium),
  ),
  SEARCH_RESULT,
);

export const SUB_CATEGORY_FEATURED_LIST = skeletonColumn(
  { ...Alignment.MRmedium, ...Alignment.MVmedium },
  HORIZONTAL_AD,
  LINE,
  ...repeatShapes(9, TITLE_PRICE_ROW, LINE),
);

export const SUB_CATEGORY_LIST = skeletonColumn(
  { ...Alignment.MRmedium, ...Alignment.MVmedium },
  ...repeatShapes(12, TITLE_PRICE_ROW, LINE),
);
