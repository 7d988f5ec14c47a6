interface LoyaltyWidget {
  start: (apiKey: string) => Promise<void>;
  /** Two empty strings mean that nobody is signed in. */
  setPlayer: (id: string, name: string) => Promise<void>;
}

/**
 * Features that are implemented above the store, but called by its sagas. Each one registers itself when its module
 * loads; until then it is disabled.
 */
export const integrations: { loyalty?: LoyaltyWidget } = {};
