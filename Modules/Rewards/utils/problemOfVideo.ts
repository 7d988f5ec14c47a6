import type { PickedVideo } from '@/platform/mediaPicker';
import { VIDEO_DURATION, VIDEO_SIZE } from '../config/RewardsConstants';

const INVALID = 'Invalid video selected. Try Again.';

/** Why a video cannot go with a gift, if so: a new one may be too long, one from the phone too large. */
export function problemOfVideo({ duration, size }: PickedVideo, source: 'camera' | 'gallery') {
  if (source === 'gallery') {
    if (!size) return INVALID;
    return size > VIDEO_SIZE ? 'Video size must not exceed 200 MB.' : undefined;
  }
  if (!duration) return INVALID;
  return Math.floor(duration / 1000) > VIDEO_DURATION ? 'Video duration must not exceed 20 seconds.' : undefined;
}
