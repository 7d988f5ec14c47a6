export const DebugFlags = {
  checkVersion: true,
  /** Enables the Redux DevTools and the warnings of `devLogHook`. */
  useDevTool: false,
};

export const devLogHook: { warn?: typeof console.warn } = DebugFlags.useDevTool ? { warn: console.warn } : {};
