const KINDS = { M: 'margin', P: 'padding' } as const;
const SIDES = { '': '', B: 'Bottom', T: 'Top', R: 'Right', L: 'Left', H: 'Horizontal', V: 'Vertical' } as const;
const STEPS = { xSmall: 5, small: 10, xMedium: 13, medium: 15, large: 20, xLarge: 30 } as const;

type Preset = `${keyof typeof KINDS}${keyof typeof SIDES}${keyof typeof STEPS}`;
type Spacing = { [P in `${'margin' | 'padding'}${(typeof SIDES)[keyof typeof SIDES]}`]?: number };

/** `PBlarge` is a bottom padding of 20, `MHsmall` a margin of 10 at the left and right, `Mmedium` one of 15 all round. */
export const Alignment = Object.fromEntries(
  Object.entries(KINDS).flatMap(([kind, property]) =>
    Object.entries(SIDES).flatMap(([side, edge]) =>
      Object.entries(STEPS).map(([step, size]) => [kind + side + step, { [property + edge]: size }]),
    ),
  ),
) as Record<Preset, Spacing>;
