import { feature, none } from '../feature';

/** Goes out once a start, when the navigator is ready. */
export const { Actions: StartupActions, Types: StartupTypes } = feature({
  state: {},
  actions: { startup: none },
  on: {},
});
