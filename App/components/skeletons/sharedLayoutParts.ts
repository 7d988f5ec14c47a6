import { Alignment } from '@/theme/alignment';
import { Metrics } from '@/theme/metrics';
import {
  repeatShapes,
  skeletonBar,
  skeletonCircle,
  skeletonColumn,
  skeletonRow,
  skeletonSpaceBetweenRow,
} from './shapes';

export const SCREEN_WIDTH = Metrics.screenWidth;

export const ALIGN_ITEMS_CENTER = { alignItems: 'center' } as const;
export const ALIGN_SELF_CENTER = { alignSelf: 'center' } as const;

export const LINE = skeletonBar(SCREEN_WIDTH, 2, 0, { maxWidth: '100%', ...Alignment.MVmedium });

export const SECTION_TITLE = skeletonBar(160, 20, 8, { ...Alignment.MTlarge, ...Alignment.MLxSmall });

export const ADDITIONAL_TITLE = skeletonBar(180, 25, 6, { ...Alignment.MVxSmall, ...Alignment.MHlarge });

const PILLS = skeletonBar(100, 40, 20, { ...Alignment.MRsmall, ...Alignment.MBsmall });
export const FILTER_PILLS = skeletonRow({ flexWrap: 'wrap', ...Alignment.MBmedium }, ...repeatShapes(3, PILLS));

export const FILTER_FORM_ROW = skeletonSpaceBetweenRow({}, skeletonBar(150, 15, 6), skeletonBar(20, 20, 6));

export const OPTIONS_FORM_ROW = skeletonSpaceBetweenRow(
  { ...Alignment.MHxMedium, ...Alignment.MTxSmall },
  skeletonBar(150, 15, 6),
  skeletonBar(20, 20, 15),
);

export const BUTTON_FORM_ROW = skeletonSpaceBetweenRow(
  { ...Alignment.PHlarge, ...Alignment.MTxSmall },
  skeletonBar(130, 15, 6),
  skeletonRow({}, skeletonBar(80, 15, 6, Alignment.MRxSmall), skeletonBar(20, 15, 6)),
);

export const FIELD_TEXT_SKELETON = skeletonColumn(
  { width: 130, height: 15, ...Alignment.MHlarge, ...Alignment.MTxSmall },
  skeletonBar(90, 15, 6),
);

export const PROFILE_INFO_ROW = skeletonRow(
  { ...ALIGN_ITEMS_CENTER, ...Alignment.MVxSmall, ...Alignment.PHlarge },
  skeletonBar(25, 25, 6, ALIGN_SELF_CENTER),
  skeletonColumn(Alignment.MHlarge, skeletonBar(80, 15, 6, Alignment.MBxSmall), skeletonBar(160, 15, 6)),
);

export const BROWSE_CARD = skeletonBar(165, 165, 10, { maxWidth: SCREEN_WIDTH * 0.42, ...Alignment.Mmedium });

const RESULT_CARD = skeletonBar(SCREEN_WIDTH - 30, 130, 8, Alignment.MBsmall);
export const RESULT_CARDS = skeletonColumn(Alignment.MTmedium, ...repeatShapes(10, RESULT_CARD));

export const SHADOW_CARD = skeletonColumn(
  Alignment.MTmedium,
  ...repeatShapes(10, skeletonBar(SCREEN_WIDTH - 30, 116, 8, Alignment.MBsmall)),
);

export const HEADER = skeletonBar(SCREEN_WIDTH - 20, 55, 6, { ...Alignment.MTsmall, ...Alignment.MHsmall });

export const EDIT_SECTION_ROW = skeletonSpaceBetweenRow(
  { ...ALIGN_ITEMS_CENTER, ...Alignment.MHsmall },
  skeletonBar(SCREEN_WIDTH - 80, 55, 6, Alignment.MTsmall),
  skeletonBar(35, 35, 6, Alignment.MTsmall),
);

const cardMargins = { ...Alignment.MHxSmall, ...Alignment.MBsmall };
export const AD_CARD = skeletonColumn(
  cardMargins,
  skeletonBar(130, 128, 8, cardMargins),
  skeletonBar(130, 15, 8, cardMargins),
  skeletonBar(50, 15, 8, cardMargins),
);
export const AD_ROW = skeletonRow(Alignment.MVmedium, ...repeatShapes(3, AD_CARD));

export const TITLE_PRICE_ROW = skeletonSpaceBetweenRow(
  Alignment.MLxLarge,
  skeletonBar(150, 15, 6),
  skeletonRow({}, skeletonBar(35, 15, 6, Alignment.MRsmall), skeletonBar(15, 15, 6)),
);

export const PACKAGE_ROW = skeletonSpaceBetweenRow(
  { ...Alignment.MVlarge, ...Alignment.MRlarge },
  skeletonRow(
    {},
    skeletonCircle(20, ALIGN_SELF_CENTER),
    skeletonBar(30, 30, 6, Alignment.MHmedium),
    skeletonColumn({ justifyContent: 'space-between' }, skeletonBar(70, 12, 6), skeletonBar(50, 8, 6)),
  ),
  skeletonBar(60, 15, 6, ALIGN_SELF_CENTER),
);

function createTwoLines(firstWidth: number, secondWidth: number) {
  return skeletonColumn({}, skeletonBar(firstWidth, 16, 4, { marginBottom: 4 }), skeletonBar(secondWidth, 16, 4));
}
export const OFFER_CARD = skeletonColumn(
  { ...Alignment.MBmedium, ...Alignment.Pmedium },
  skeletonSpaceBetweenRow(Alignment.MBmedium, skeletonBar(100, 16, 4), skeletonBar(80, 16, 4)),
  skeletonColumn(Alignment.MBmedium, createTwoLines(120, 100)),
  skeletonSpaceBetweenRow(Alignment.MBmedium, createTwoLines(120, 100), createTwoLines(120, 100)),
  skeletonSpaceBetweenRow(Alignment.MBmedium, ...repeatShapes(3, createTwoLines(80, 20))),
  skeletonBar('100%', 48, 24),
);
