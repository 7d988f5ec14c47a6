import { vi } from 'vitest';

// The local back end sells this year's cars: every run has the same day, and so the same ads.
vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-12-27T12:00:00+03:00'), shouldAdvanceTime: true });
