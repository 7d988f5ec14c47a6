/** Switches for debugging, which can't be changed while the app runs. */
export const DebugFlags = {
  checkVersion: true,
  /** Connects the store to the Redux DevTools of the browser, and logs ignored problems to the console. */
  useDevTool: false,
};

/** Logs a problem that only developers need to know: `devLogHook.warn?.('…')`. */
export const devLogHook: { warn?: typeof console.warn } = DebugFlags.useDevTool ? { warn: console.warn } : {};
