/** Only links to solutions stay in the address bar: others may have a token. */
const isSolutionLink = /^(\/[\w-]+){1,2}\/solution\//.test(globalThis.location?.pathname ?? '');

let current = isSolutionLink ? location.pathname + location.search : '/';

/** What the address bar shows, so that reloading the page leads to the same place. */
export const pageAddress = {
  get current(): string {
    return current;
  },

  show(path: string): void {
    current = path;
    history.replaceState(history.state, '', path);
  },
};
