import type { VirtualClock } from './clock';
import { SharedObject } from './network';

const DURATION_SECONDS = 30;

/** Native side of expo-video: players that keep track of the time, but show no picture. */
export function createVideoModule(clock: VirtualClock) {
  class VideoPlayer extends SharedObject {
    status = 'readyToPlay';
    duration = DURATION_SECONDS;
    loop = false;
    muted = false;
    playing = false;
    /** The playback position in seconds, and the time at which it was set. */
    #position = { seconds: 0, setAt: 0 };
    /** The timer that ends the playback. */
    #endTimer?: number;

    constructor(public source: unknown) {
      super();
    }
    get currentTime() {
      const { seconds, setAt } = this.#position;
      return this.playing ? seconds + (clock.now - setAt) / 1000 : seconds;
    }
    set currentTime(seconds: number) {
      this.#position = { seconds: Math.max(0, Math.min(DURATION_SECONDS, seconds)), setAt: clock.now };
      if (this.#endTimer) clock.cancel(this.#endTimer);
      if (this.playing) this.#endTimer = clock.after((DURATION_SECONDS - seconds) * 1000, () => this.#endPlayback());
    }
    #endPlayback() {
      this.#setPlaying(false);
      this.emit('playToEnd');
      if (this.loop) this.replay();
    }
    #setPlaying(isPlaying: boolean) {
      if (this.playing === isPlaying) return;
      const position = this.currentTime;
      this.playing = isPlaying;
      // Starts or stops the timer for the end of the video.
      this.currentTime = position;
      this.emit('playingChange', { isPlaying, oldIsPlaying: !isPlaying });
    }
    play() {
      this.#setPlaying(true);
    }
    pause() {
      this.#setPlaying(false);
    }
    replay() {
      this.currentTime = 0;
      this.#setPlaying(true);
    }
    seekBy(seconds: number) {
      this.currentTime += seconds;
    }
    replace(source: unknown) {
      this.source = source;
      this.currentTime = 0;
    }
    async replaceAsync(source: unknown) {
      this.replace(source);
    }
  }
  return { VideoPlayer };
}
