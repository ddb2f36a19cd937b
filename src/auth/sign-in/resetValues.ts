/** The same keys, each without a value: route parameters are merged, so this is how they are cleared. */
export function resetValues<Params extends object>(params: Params): { [Key in keyof Params]: undefined } {
  return Object.fromEntries(Object.keys(params).map((key) => [key, undefined])) as {
    [Key in keyof Params]: undefined;
  };
}
