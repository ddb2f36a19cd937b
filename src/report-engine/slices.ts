import type { MayGoOn } from './pipeline/keepBeside';

/** How long work may hold the page before it responds again, in milliseconds. */
const SLICE = 12;
const FIRST_RESULT = 200;

/** Returns true until the slice of time that begins now is over. */
export function startSlice(): MayGoOn {
  const end = performance.now() + SLICE;
  return () => performance.now() < end;
}

/**
 * Runs long work in slices until it returns true. `isDue` says when to show a part of the result: rarely, because
 * each time the whole view follows.
 *
 * @returns a function that stops it
 */
export function runInSlices(work: (mayGoOn: MayGoOn, isDue: boolean) => boolean): () => void {
  let pause = FIRST_RESULT;
  let nextResult = performance.now() + pause;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const goOn = () => {
    const isDue = performance.now() >= nextResult;
    if (isDue) {
      pause *= 2;
      nextResult = performance.now() + pause;
    }
    timer = work(startSlice(), isDue) ? undefined : setTimeout(goOn);
  };
  goOn();
  return () => clearTimeout(timer);
}
