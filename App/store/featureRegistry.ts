interface LoyaltyWidget {
  start: (apiKey: string) => Promise<void>;
  /** Empty strings mean that nobody is signed in. */
  setPlayer: (id: string, name: string) => Promise<void>;
}

/**
 * Features that sagas use, but that are implemented in modules which the store must not import. Each module adds its
 * feature when it is loaded. Until then, the feature is disabled.
 */
export const featureRegistry: { loyalty?: LoyaltyWidget } = {};
