const PROPERTIES = { M: 'margin', P: 'padding' } as const;
const SIDES = { '': '', B: 'Bottom', T: 'Top', R: 'Right', L: 'Left', H: 'Horizontal', V: 'Vertical' } as const;
const SIZES = { xSmall: 5, small: 10, xMedium: 13, medium: 15, large: 20, xLarge: 30 } as const;

type SpacingName = `${keyof typeof PROPERTIES}${keyof typeof SIDES}${keyof typeof SIZES}`;
type Spacing = { [P in `${'margin' | 'padding'}${(typeof SIDES)[keyof typeof SIDES]}`]?: number };

/**
 * Styles for paddings and margins. For example, `PBlarge` is `{ paddingBottom: 20 }`, `MHsmall` is
 * `{ marginHorizontal: 10 }` and `Mmedium` is `{ margin: 15 }`.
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
