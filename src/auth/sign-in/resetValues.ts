/** Returns the same keys with undefined values: route parameters are merged, so this is how to clear them. */
export function resetValues<Params extends object>(params: Params): { [Key in keyof Params]: undefined } {
  return Object.fromEntries(Object.keys(params).map((key) => [key, undefined])) as {
    [Key in keyof Params]: undefined;
  };
}
