const PROPERTIES = { M: 'margin', P: 'padding' } as const;
const SIDES = { '': '', B: 'Bottom', T: 'Top', R: 'Right', L: 'Left', H: 'Horizontal', V: 'Vertical' } as const;
const SIZES = { xSmall: 5, small: 10, xMedium: 13, medium: 15, large: 20, xLarge: 30 } as const;

type SpacingName = `${keyof typeof PROPERTIES}${keyof typeof SIDES}${keyof typeof SIZES}`;
type Spacing = { [P in `${'margin' | 'padding'}${(typeof SIDES)[keyof typeof SIDES]}`]?: number };

const spacings: Record<string, Spacing> = {};
for (const [propertyCode, property] of Object.entries(PROPERTIES))
  for (const [sideCode, side] of Object.entries(SIDES))
    for (const [sizeName, size] of Object.entries(SIZES))
      spacings[propertyCode + sideCode + sizeName] = { [property + side]: size };

/**
 * Styles for paddings and margins. For example, `PBlarge` is `{ paddingBottom: 20 }`, `MHsmall` is
 * `{ marginHorizontal: 10 }` and `Mmedium` is `{ margin: 15 }`.
 */
export const Alignment = spacings as Record<SpacingName, Spacing>;
