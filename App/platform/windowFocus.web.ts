import type * as phone from './windowFocus';

export const runWhenWindowFocused: typeof phone.runWhenWindowFocused = (task) => task();
