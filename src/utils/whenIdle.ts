/** Runs a task as soon as the main thread has nothing more urgent to do. */
export function whenIdle(task: () => unknown): void {
  // Safari has no idle callbacks.
  if (typeof requestIdleCallback === 'function') requestIdleCallback(task, { timeout: 2000 });
  else setTimeout(task, 300);
}
