import type { Analytics, EventParameters } from './analytics';

type TestControls = { events: { name: string; parameters: EventParameters }[] };

export const analytics: Analytics & TestControls = {
  events: [],
  event: (name, parameters) => void analytics.events.push({ name, parameters }),
  screenView: (name) => analytics.event('screen_view', { screen_name: name, screen_class: name }),
};
