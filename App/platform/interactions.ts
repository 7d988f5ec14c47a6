/** Work that can wait until the animations in progress have ended. */

/** A mounting screen starts its transition within these milliseconds. */
const SETTLE = 34;
/** An animation that was cut short may never report its end. */
const LONGEST = 1500;

const running = new Set<object>();
const waiting: { task: () => void; from: number }[] = [];
let timer: ReturnType<typeof setTimeout> | undefined;

/** One task at a time, in the order asked for, so that the screen stays quick and a failing task stops no other. */
function next() {
  timer = undefined;
  if (running.size || !waiting[0]) return;
  const early = waiting[0].from - Date.now();
  if (early > 0) return wake(early);
  const { task } = waiting.shift()!;
  wake(0);
  task();
}

function wake(delay: number) {
  if (timer === undefined && waiting.length) timer = setTimeout(next, delay);
}

/** Runs `task` once nothing moves; returns the function that calls it off. */
export function afterInteractions(task: () => void): () => void {
  const entry = { task, from: Date.now() + SETTLE };
  waiting.push(entry);
  wake(SETTLE);
  return () => {
    const index = waiting.indexOf(entry);
    if (index >= 0) waiting.splice(index, 1);
  };
}

/** Resolves once nothing moves. */
export const stillness = () => new Promise<void>((resolve) => void afterInteractions(resolve));

/** Marks an animation as running; call the returned function at its end. */
export function beginInteraction(): () => void {
  const mark = {};
  running.add(mark);
  const end = () => {
    clearTimeout(limit);
    if (running.delete(mark)) wake(0);
  };
  const limit = setTimeout(end, LONGEST);
  return end;
}
