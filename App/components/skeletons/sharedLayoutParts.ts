import { Alignment } from '@/theme/alignment';
import { Metrics } from '@/theme/metrics';
import { bar, circle, column, repeat, row, spaceBetweenRow } from './shapes';

export const SCREEN_WIDTH = Metrics.screenWidth;

export const ALIGN_ITEMS_CENTER = { alignItems: 'center' } as const;
export const ALIGN_SELF_CENTER = { alignSelf: 'center' } as const;

export const LINE = bar(SCREEN_WIDTH, 2, 0, { maxWidth: '100%', ...Alignment.MVmedium });

export const SECTION_TITLE = bar(160, 20, 8, { ...Alignment.MTlarge, ...Alignment.MLxSmall });

export const ADDITIONAL_TITLE = bar(180, 25, 6, { ...Alignment.MVxSmall, ...Alignment.MHlarge });

const PILLS = bar(100, 40, 20, { ...Alignment.MRsmall, ...Alignment.MBsmall });
export const FILTER_PILLS = row({ flexWrap: 'wrap', ...Alignment.MBmedium }, ...repeat(3, PILLS));

export const FILTER_FORM_ROW = spaceBetweenRow({}, bar(150, 15, 6), bar(20, 20, 6));

export const OPTIONS_FORM_ROW = spaceBetweenRow(
  { ...Alignment.MHxMedium, ...Alignment.MTxSmall },
  bar(150, 15, 6),
  bar(20, 20, 15),
);

export const BUTTON_FORM_ROW = spaceBetweenRow(
  { ...Alignment.PHlarge, ...Alignment.MTxSmall },
  bar(130, 15, 6),
  row({}, bar(80, 15, 6, Alignment.MRxSmall), bar(20, 15, 6)),
);

export const INPUT_BAR = column(
  { width: 130, height: 15, ...Alignment.MHlarge, ...Alignment.MTxSmall },
  bar(90, 15, 6),
);

export const PROFILE_INFO_ROW = row(
  { ...ALIGN_ITEMS_CENTER, ...Alignment.MVxSmall, ...Alignment.PHlarge },
  bar(25, 25, 6, ALIGN_SELF_CENTER),
  column(Alignment.MHlarge, bar(80, 15, 6, Alignment.MBxSmall), bar(160, 15, 6)),
);

export const BROWSE_CARD = bar(165, 165, 10, { maxWidth: SCREEN_WIDTH * 0.42, ...Alignment.Mmedium });

const RESULT_CARD = bar(SCREEN_WIDTH - 30, 130, 8, Alignment.MBsmall);
export const RESULT_CARDS = column(Alignment.MTmedium, ...repeat(10, RESULT_CARD));

export const SHADOW_CARD = column(Alignment.MTmedium, ...repeat(10, bar(SCREEN_WIDTH - 30, 116, 8, Alignment.MBsmall)));

export const HEADER = bar(SCREEN_WIDTH - 20, 55, 6, { ...Alignment.MTsmall, ...Alignment.MHsmall });

export const EDIT_SECTION_ROW = spaceBetweenRow(
  { ...ALIGN_ITEMS_CENTER, ...Alignment.MHsmall },
  bar(SCREEN_WIDTH - 80, 55, 6, Alignment.MTsmall),
  bar(35, 35, 6, Alignment.MTsmall),
);

const cardMargins = { ...Alignment.MHxSmall, ...Alignment.MBsmall };
export const AD_CARD = column(
  cardMargins,
  bar(130, 128, 8, cardMargins),
  bar(130, 15, 8, cardMargins),
  bar(50, 15, 8, cardMargins),
);
export const AD_ROW = row(Alignment.MVmedium, ...repeat(3, AD_CARD));

export const TITLE_PRICE_ROW = spaceBetweenRow(
  Alignment.MLxLarge,
  bar(150, 15, 6),
  row({}, bar(35, 15, 6, Alignment.MRsmall), bar(15, 15, 6)),
);

export const PACKAGE_ROW = spaceBetweenRow(
  { ...Alignment.MVlarge, ...Alignment.MRlarge },
  row(
    {},
    circle(20, ALIGN_SELF_CENTER),
    bar(30, 30, 6, Alignment.MHmedium),
    column({ justifyContent: 'space-between' }, bar(70, 12, 6), bar(50, 8, 6)),
  ),
  bar(60, 15, 6, ALIGN_SELF_CENTER),
);

const twoLines = (width: number, secondWidth: number) =>
  column({}, bar(width, 16, 4, { marginBottom: 4 }), bar(secondWidth, 16, 4));
export const OFFER_CARD = column(
  { ...Alignment.MBmedium, ...Alignment.Pmedium },
  spaceBetweenRow(Alignment.MBmedium, bar(100, 16, 4), bar(80, 16, 4)),
  column(Alignment.MBmedium, twoLines(120, 100)),
  spaceBetweenRow(Alignment.MBmedium, twoLines(120, 100), twoLines(120, 100)),
  spaceBetweenRow(Alignment.MBmedium, ...repeat(3, twoLines(80, 20))),
  bar('100%', 48, 24),
);
