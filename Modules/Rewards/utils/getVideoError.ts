import type { PickedVideo } from '@/platform/mediaPicker';
import { VIDEO_DURATION, VIDEO_SIZE } from '../config/RewardsConstants';

const INVALID_MESSAGE = 'Invalid video selected. Try Again.';

/**
 * Returns an error message if a video can't be sent with a gift: a recording may be too long, a video from the gallery
 * too big.
 */
export function getVideoError({ path, duration, size }: PickedVideo, source: 'camera' | 'gallery') {
  if (!path) return INVALID_MESSAGE;
  if (source === 'gallery') {
    if (!size) return INVALID_MESSAGE;
    return size > VIDEO_SIZE ? 'Video size must not exceed 200 MB.' : undefined;
  }
  if (!duration) return INVALID_MESSAGE;
  return Math.floor(duration / 1000) > VIDEO_DURATION ? 'Video duration must not exceed 20 seconds.' : undefined;
}
