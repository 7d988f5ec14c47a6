import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { afterInteractions, beginInteraction } from './interactions';

const done: string[] = [];
const later = (name: string) => afterInteractions(() => done.push(name));

beforeEach(() => {
  vi.useFakeTimers();
  done.length = 0;
});
afterEach(() => vi.useRealTimers());

test('work waits for running animations and then runs in the order asked for', () => {
  later('load');
  const end = beginInteraction();
  vi.advanceTimersByTime(500);
  later('never')();
  later('log');
  const endOther = beginInteraction();
  end();
  vi.advanceTimersByTime(100);
  expect(done).toEqual([]);
  endOther();
  later('last');
  vi.advanceTimersByTime(100);
  expect(done).toEqual(['load', 'log', 'last']);
});

test('a screen that mounts has time to start its transition first', () => {
  later('earlier');
  vi.advanceTimersByTime(30);
  later('load');
  vi.advanceTimersByTime(10);
  const end = beginInteraction();
  vi.advanceTimersByTime(300);
  expect(done).toEqual(['earlier']);
  end();
  vi.advanceTimersByTime(10);
  expect(done).toEqual(['earlier', 'load']);
});

test('neither a failing task nor an animation without an end holds up the rest', () => {
  beginInteraction();
  afterInteractions(() => {
    throw new Error('Broken');
  });
  later('load');
  expect(() => vi.advanceTimersByTime(5000)).toThrow('Broken');
  vi.advanceTimersByTime(100);
  expect(done).toEqual(['load']);
});
