export type Size = { width: number; height: number };
export type Box = Size & { x: number; y: number };

type Wish = { align: 'start' | 'end'; gap: number; rtl: boolean };

/** A panel never touches the edge of the screen. */
const EDGE = 8;

const within = (at: number, length: number, space: number) => Math.max(EDGE, Math.min(at, space - length - EDGE));

/** Where a panel opens: under its button, or over it where only there is room. */
export function beside(button: Box, size: Size, room: Size, { align, gap, rtl }: Wish) {
  const under = button.y + button.height + gap;
  const over = button.y - gap - size.height;
  const top = under + size.height <= room.height - EDGE || over < EDGE ? under : over;
  const toRight = (align === 'end') !== rtl;
  const left = within(toRight ? button.x + button.width - size.width : button.x, size.width, room.width);
  return { top: within(top, size.height, room.height), start: rtl ? room.width - left - size.width : left };
}
