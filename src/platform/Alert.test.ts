import type { AlertButton, AlertOptions } from 'react-native';
import { expect, test, vi } from 'vitest';
import { Alert } from './Alert.ts';

interface Shown {
  title: string;
  buttons: AlertButton[];
  options: AlertOptions;
}

/** Android's alert: a new one closes it. */
const android = vi.hoisted(() => ({
  shown: undefined as Shown | undefined,
  alert(title: string, _message: string, buttons: AlertButton[], options: AlertOptions) {
    const closed = android.shown;
    android.shown = { title, buttons, options };
    closed?.options.onDismiss?.();
  },
  answer() {
    const { buttons } = android.shown!;
    android.shown = undefined;
    buttons[0]!.onPress?.();
  },
}));
vi.mock('react-native', () => ({ Alert: android, Platform: { OS: 'android' } }));

test('on Android, an alert that another one has covered is shown again', () => {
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
  ask('Drop your changes?');
  ask('No network', () => ask('Try again?'));
  ask('Processing error');
  while (android.shown) android.answer();
  expect(answers).toEqual(['Processing error', 'No network', 'Try again?', 'Drop your changes?']);
});
