const PROPERTIES = { M: 'margin', P: 'padding' } as const;
const SIDES = { '': '', B: 'Bottom', T: 'Top', R: 'Right', L: 'Left', H: 'Horizontal', V: 'Vertical' } as const;
const SIZES = { xSmall: 5, small: 10, xMedium: 13, medium: 15, large: 20, xLarge: 30 } as const;

type SpacingName = `${keyof typeof PROPERTIES}${keyof typeof SIDES}${keyof typeof SIZES}`;
type Spacing = { [P in `${'margin' | 'padding'}${(typeof SIDES)[keyof typeof SIDES]}`]?: number };

/**
 * Styles for margins and paddings. `PBlarge` is a bottom padding of 20, `MHsmall` a horizontal margin of 10, `Mmedium`
 * a margin of 15 on all sides.
 */
export const Alignment = Object.fromEntries(
  Object.entries(PROPERTIES).flatMap(([propertyCode, property]) =>
    Object.entries(SIDES).flatMap(([sideCode, sideName]) =>
      Object.entries(SIZES).map(([sizeName, size]) => [
        propertyCode + sideCode + sizeName,
        { [property + sideName]: size },
      ]),
    ),
  ),
) as Record<SpacingName, Spacing>;
