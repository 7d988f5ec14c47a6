import type * as phone from './windowFocus';

export const whenFocused: typeof phone.whenFocused = (task) => task();
