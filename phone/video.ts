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
    #end?: number;

    constructor(public source: unknown) {
      super();
    }
    get currentTime() {
      const { seconds, setAt } = this.#position;
      return this.playing ? seconds + (clock.now - setAt) / 1000 : seconds;
    }
    set currentTime(second: number) {
      this.#position = { seconds: Math.max(0, Math.min(DURATION_SECONDS, second)), setAt: clock.now };
      if (this.#end) clock.cancel(this.#end);
      if (this.playing) this.#end = clock.after((DURATION_SECONDS - second) * 1000, () => this.#endPlayback());
    }
    #endPlayback() {
      this.#setPlaying(false);
      this.emit('playToEnd');
      if (this.loop) this.replay();
    }
    #setPlaying(isPlaying: boolean) {
      const second = this.currentTime;
      if (this.playing === isPlaying) return;
      this.playing = isPlaying;
      this.currentTime = second;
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
