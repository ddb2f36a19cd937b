/** Resolves like the first attempt that succeeds; rejects when all have failed. (Devices have no `Promise.any`.) */
export function firstAnswer<Answer>(attempts: readonly Promise<Answer>[]): Promise<Answer> {
  return new Promise((resolve, reject) => {
    let waiting = attempts.length;
    for (const attempt of attempts) {
      attempt.then(resolve, (error: unknown) => {
        waiting -= 1;
        if (waiting === 0) reject(error);
      });
    }
  });
}
