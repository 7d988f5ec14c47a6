interface LoyaltyWidget {
  start: (apiKey: string) => Promise<void>;
  /** Empty strings mean that nobody is signed in. */
  setPlayer: (id: string, name: string) => Promise<void>;
}

/**
 * Features that sagas call, although the store must not import the modules that implement them. Each module registers
 * its feature when it loads; until then, the feature is disabled.
 */
export const sagaIntegrations: { loyalty?: LoyaltyWidget } = {};
