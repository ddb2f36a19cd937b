import { useSyncExternalStore } from 'react';

// Chromium sends no change event to a media query whose `matches` was read after the change. So this reads it once, and
// then relies on the events; React Native's own hook reads it in each render, and misses changes.
const darkQuery = globalThis.matchMedia?.('(prefers-color-scheme: dark)');
let scheme: 'light' | 'dark' = darkQuery?.matches ? 'dark' : 'light';
const listeners = new Set<() => void>();

darkQuery?.addEventListener('change', ({ matches }) => {
  scheme = matches ? 'dark' : 'light';
  listeners.forEach((notify) => notify());
});

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

const getScheme = () => scheme;

/** The colour scheme of the device, and its changes. */
export function useDeviceScheme(): 'light' | 'dark' {
  return useSyncExternalStore(subscribe, getScheme, getScheme);
}
