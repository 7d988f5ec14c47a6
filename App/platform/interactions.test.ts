import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { beginInteraction, runAfterInteractions } from './interactions';

const completed: string[] = [];
const schedule = (name: string) => runAfterInteractions(() => completed.push(name));

beforeEach(() => {
  vi.useFakeTimers();
  completed.length = 0;
});
afterEach(() => vi.useRealTimers());

test('tasks wait for running animations, then run in the order in which they were scheduled', () => {
  schedule('load');
  const end = beginInteraction();
  vi.advanceTimersByTime(500);
  schedule('never')();
  schedule('log');
  const endSecond = beginInteraction();
  end();
  vi.advanceTimersByTime(100);
  expect(completed).toEqual([]);
  endSecond();
  schedule('last');
  vi.advanceTimersByTime(100);
  expect(completed).toEqual(['load', 'log', 'last']);
});

test('a mounting screen can start its transition before a scheduled task runs', () => {
  schedule('earlier');
  vi.advanceTimersByTime(30);
  schedule('load');
  vi.advanceTimersByTime(10);
  const end = beginInteraction();
  vi.advanceTimersByTime(300);
  expect(completed).toEqual(['earlier']);
  end();
  vi.advanceTimersByTime(10);
  expect(completed).toEqual(['earlier', 'load']);
});

test('a failing task or an animation that never ends does not block later tasks', () => {
  beginInteraction();
  runAfterInteractions(() => {
    throw new Error('Broken');
  });
  schedule('load');
  expect(() => vi.advanceTimersByTime(5000)).toThrow('Broken');
  vi.advanceTimersByTime(100);
  expect(completed).toEqual(['load']);
});
