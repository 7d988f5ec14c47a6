import { feature, none } from '../feature';

export const { Actions: StartupActions, Types: StartupTypes } = feature({
  state: {},
  actions: {
    /** Dispatched once per app start, when the navigator is ready. */
    startup: none,
    reconnected: none,
    /** The app is in the foreground again. */
    returned: none,
  },
  on: {},
});
