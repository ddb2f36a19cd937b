/** Only links to solutions stay in the address bar: others may have a token. */
const isSolutionLink = /^(\/[\w-]+){1,2}\/solution\//.test(globalThis.location?.pathname ?? '');

let current = isSolutionLink ? location.pathname + location.search : '/';
let timer: ReturnType<typeof setTimeout> | undefined;

/** What the address bar shows, so that reloading the page leads to the same place. */
export const pageAddress = {
  get current(): string {
    return current;
  },

  show(path: string): void {
    current = path;
    clearTimeout(timer);
    // After the new screen has been rendered, because this is slow on phones.
    timer = setTimeout(() => {
      if (location.href !== location.origin + current) history.replaceState(history.state, '', current);
    });
  },
};
