export const DebugFlags = {
  checkVersion: true,
  /** Enables the Redux DevTools, and console warnings about links that the app can't open. */
  useDevTool: false,
};

export const devLogHook: { warn?: typeof console.warn } = DebugFlags.useDevTool ? { warn: console.warn } : {};
