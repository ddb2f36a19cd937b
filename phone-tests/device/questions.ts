import type { Answers, Device } from './Device.ts';

type Choose = (index: number) => void;
interface IosAlert {
  title?: string;
  message?: string;
  /** Each has its text, under its number. */
  buttons: Record<string, string>[];
}

/** The numbers of Android's buttons, in the order in which it shows them. */
const androidButtons = { buttonNeutral: -3, buttonNegative: -2, buttonPositive: -1 };

/** Alerts and iOS's action sheets. Android's are drawn by the app. */
export function questionModules(device: Device): Record<string, Answers> {
  const { questions } = device.options.system;
  const ask = (texts: (string | undefined)[], buttons: string[], choose: Choose, dismiss?: () => void) =>
    void questions.push({
      texts: texts.filter((text) => text !== undefined),
      buttons,
      answer: (index) => device.run(() => choose(index)),
      dismiss,
    });

  return {
    AlertManager: {
      alertWithArgs: (
        { title, message, buttons }: IosAlert,
        callback: (id: number, text: string) => void,
      ) => {
        const entries = buttons.flatMap((button) => Object.entries(button));
        const texts = entries.map(([, text]) => text);
        ask([title, message], texts, (index) => callback(Number(entries[index]![0]), ''));
      },
    },
    DialogManagerAndroid: {
      getConstants: () => ({ ...androidButtons, buttonClicked: 'buttonClicked', dismissed: 'dismissed' }),
      showAlert(
        alert: Record<string, string | undefined>,
        _onError: () => void,
        callback: (action: string, button: number) => void,
      ) {
        const shown = Object.entries(androidButtons).filter(([name]) => alert[name] !== undefined);
        const texts = shown.map(([name]) => alert[name]!);
        // Android shows one alert at a time.
        questions.pop()?.dismiss?.();
        ask(
          [alert.title, alert.message],
          texts,
          (index) => callback('buttonClicked', shown[index]![1]),
          () => device.later(() => callback('dismissed', 0)),
        );
      },
    },
    ActionSheetManager: {
      showActionSheetWithOptions: (
        { title, message, options }: { title?: string; message?: string; options: string[] },
        callback: Choose,
      ) => ask([title, message], options, callback),
    },
  };
}
