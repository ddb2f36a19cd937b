/*
 * Tests that Alert loses no alert on Android when several come at once. A fake stands in for both
 * the native alert and the app state; the tests open alerts, answer them until none is shown, and
 * compare the order of the answers.
 */
import type { AlertButton, AlertOptions } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { Alert } from './Alert.ts';

interface Shown {
  title: string;
  buttons: AlertButton[];
  options: AlertOptions;
}

/** Android's alert: a new one closes it. In the background it is only held, and a new one takes its place in silence. */
const android = vi.hoisted(() => ({
  shown: undefined as Shown | undefined,
  currentState: 'active',
  onChange: new Set<(state: string) => void>(),
  addEventListener(_type: 'change', listener: (state: string) => void) {
    android.onChange.add(listener);
    return { remove: () => android.onChange.delete(listener) };
  },
  // The state changes before the listeners are told, so an alert they open already meets an active
  // app.
  bringBack() {
    android.currentState = 'active';
    android.onChange.forEach((tell) => tell('active'));
  },
  // The new alert is in place before the old one's onDismiss runs. In the background onDismiss is
  // not called at all, so the replaced alert gets no sign of it.
  alert(title: string, _message: string, buttons: AlertButton[], options: AlertOptions) {
    const closed = android.shown;
    android.shown = { title, buttons, options };
    if (android.currentState === 'active') closed?.options.onDismiss?.();
  },
  // Clears the alert before pressing its first button, so that one opened by the handler is not
  // wiped out and covers nothing.
  answer() {
    const { buttons } = android.shown!;
    android.shown = undefined;
    buttons[0]!.onPress?.();
  },
}));
// Hoisted above the imports by vitest, which is why the fake is made with vi.hoisted.
vi.mock('react-native', () => ({ Alert: android, AppState: android, Platform: { OS: 'android' } }));

const answers: string[] = [];
const ask = (title: string, then?: () => void) =>
  Alert.alert(title, undefined, [
    {
      text: 'Yes',
      onPress() {
        answers.push(title);
        then?.();
      },
    },
  ]);

// Empties the shared array in place; void keeps the hook from returning the removed items.
beforeEach(() => void answers.splice(0));

// "Try again?" is opened by the answer to "No network", and so comes before "Drop your changes?",
// which has waited longest.
test('on Android, an alert that another one has covered is shown again', () => {
  ask('Drop your changes?');
  ask('No network', () => ask('Try again?'));
  ask('Processing error');
  while (android.shown) android.answer();
  expect(answers).toEqual(['Processing error', 'No network', 'Try again?', 'Drop your changes?']);
});

test('on Android, each alert that comes in the background is shown when the app is back', () => {
  android.currentState = 'background';
  ask('A photo was not added');
  ask('No network');
  android.bringBack();
  while (android.shown) android.answer();
  expect(answers).toEqual(['No network', 'A photo was not added']);
});
