import type { AnnouncementProps } from './Announcement';

/** Renders nothing: browsers read texts with `aria-live` aloud. */
export const Announcement = (_: AnnouncementProps) => null;
