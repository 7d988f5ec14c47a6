/** Renders nothing: browsers read texts with `aria-live` aloud. */
export const Announcement = (_: { text: unknown; urgent?: boolean }) => null;
