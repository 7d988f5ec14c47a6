export type ElementSize = { width: number; height: number };
export type ElementRect = ElementSize & { x: number; y: number };

type Placement = { align: 'start' | 'end'; gap: number; rtl: boolean };

const SCREEN_MARGIN = 8;

function clampToScreen(position: number, length: number, screenLength: number) {
  return Math.max(SCREEN_MARGIN, Math.min(position, screenLength - length - SCREEN_MARGIN));
}

/** Returns the position of a popover: below its button, or above it if it only fits there. */
export function getPopoverPosition(
  button: ElementRect,
  panel: ElementSize,
  screen: ElementSize,
  { align, gap, rtl }: Placement,
) {
  const below = button.y + button.height + gap;
  const above = button.y - gap - panel.height;
  const fitsBelow = below + panel.height <= screen.height - SCREEN_MARGIN;
  const fitsAbove = above >= SCREEN_MARGIN;
  const top = fitsAbove && !fitsBelow ? above : below;

  const alignsRight = rtl ? align === 'start' : align === 'end';
  const alignedLeft = alignsRight ? button.x + button.width - panel.width : button.x;
  const left = clampToScreen(alignedLeft, panel.width, screen.width);
  return {
    top: clampToScreen(top, panel.height, screen.height),
    start: rtl ? screen.width - left - panel.width : left,
  };
}
