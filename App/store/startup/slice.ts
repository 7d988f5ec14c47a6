import { feature, none } from '../feature';

export const { Actions: StartupActions, Types: StartupTypes } = feature({
  state: {},
  actions: {
    /** Dispatched once per start, when the navigator is ready. */
    startup: none,
    /** The network is back. */
    reconnected: none,
    /** The user comes back to the app. */
    returned: none,
  },
  on: {},
});
