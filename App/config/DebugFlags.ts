/** Switches for whoever hunts a fault; nothing changes them while the app runs. */
export const DebugFlags = {
  /** Asks the phone's store for a newer version after the start. */
  checkVersion: true,
  /** Opens the app's state to the browser's Redux tools, and says on the console what the app passes over in silence. */
  useDevTool: false,
};

/** `devLogHook.warn?.('…')`: for what a developer wants to know and nobody else. */
export const devLogHook: { warn?: typeof console.warn } = DebugFlags.useDevTool ? { warn: console.warn } : {};
