/** Switches for whoever hunts a fault; nothing changes them while the app runs. */
export const DebugFlags = { checkVersion: true };
