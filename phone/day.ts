import { vi } from 'vitest';

// The local back end generates its ads from the current date: with a fixed date, all runs have the same ads.
vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-12-27T12:00:00+03:00'), shouldAdvanceTime: true });
