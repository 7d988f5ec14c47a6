import { createEmptyPayload, feature } from '../feature';

export const { Actions: StartupActions, Types: StartupTypes } = feature({
  state: {},
  actions: {
    /** Dispatched once per app start, when the navigator is ready. */
    startup: createEmptyPayload,
    reconnected: createEmptyPayload,
    /** The app is in the foreground again. */
    returned: createEmptyPayload,
  },
  on: {},
});
