/** Minimum delay before a task runs, so that a new screen can start its opening animation first. */
const TRANSITION_START_MS = 34;
/** Time after which an animation counts as finished, because a cancelled animation may never report its end. */
const MAX_ANIMATION_MS = 1500;

const runningInteractions = new Set<object>();
const queue: { task: () => void; startTime: number }[] = [];
let timer: ReturnType<typeof setTimeout> | undefined;

/**
 * Runs the next task if it is due. Each task has its own timer, so that the app can handle touches between two tasks,
 * and an error in one task doesn't stop the others.
 */
function runNextTask() {
  timer = undefined;
  if (runningInteractions.size || !queue[0]) return;
  const remainingDelay = queue[0].startTime - Date.now();
  if (remainingDelay > 0) return scheduleNextTask(remainingDelay);
  const { task } = queue.shift()!;
  scheduleNextTask(0);
  task();
}

function scheduleNextTask(delay: number) {
  if (timer === undefined && queue.length) timer = setTimeout(runNextTask, delay);
}

/** Runs `task` when no animation is running. Returns a function that cancels it. */
export function runAfterInteractions(task: () => void): () => void {
  const entry = { task, startTime: Date.now() + TRANSITION_START_MS };
  queue.push(entry);
  scheduleNextTask(TRANSITION_START_MS);
  return () => {
    const index = queue.indexOf(entry);
    if (index >= 0) queue.splice(index, 1);
  };
}

export const waitForInteractions = () => new Promise<void>((resolve) => void runAfterInteractions(resolve));

/** Marks an animation as running. Scheduled tasks wait until the returned function is called at its end. */
export function beginInteraction(): () => void {
  const interaction = {};
  runningInteractions.add(interaction);
  const end = () => {
    clearTimeout(timeout);
    if (runningInteractions.delete(interaction)) scheduleNextTask(0);
  };
  const timeout = setTimeout(end, MAX_ANIMATION_MS);
  return end;
}
