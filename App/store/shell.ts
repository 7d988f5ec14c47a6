/** The loyalty widget, as far as tasks tell it what happens. */
interface Loyalty {
  start: (apiKey: string) => Promise<void>;
  /** Two empty texts when nobody is signed in. */
  setPlayer: (id: string, name: string) => Promise<void>;
}

/** What layers above the store do for its tasks. Each fills in its part when it loads; a part that is missing is off. */
export const shell: { loyalty?: Loyalty } = {};
