import { emptyPayload, feature } from '../feature';

export const { Actions: StartupActions, Types: StartupTypes } = feature({
  state: {},
  actions: {
    /** Dispatched once per app start, when the navigator is ready. */
    startup: emptyPayload,
    reconnected: emptyPayload,
    /** The app is in the foreground again. */
    returned: emptyPayload,
  },
  on: {},
});
