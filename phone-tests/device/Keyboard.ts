import type { Device } from './Device.ts';
import type { NativeView } from './NativeView.ts';
import type { Views } from './views.ts';

/** The keyboard, and the field that has the focus. */
export class Keyboard {
  field: NativeView | undefined;
  readonly #device: Device;
  readonly #views: Views;
  #eventCount = 0;

  constructor(device: Device, views: Views) {
    this.#device = device;
    this.#views = views;
    views.onFocus = (view, hasFocus) => {
      if (hasFocus) this.focus(view);
      else if (this.field === view) this.hide();
    };
  }

  focus(field: NativeView) {
    if (this.field === field) return;
    this.hide();
    this.field = field;
    this.#views.send(field, 'topFocus');
    this.#tell('Show');
  }

  type(field: NativeView, text: string) {
    this.focus(field);
    this.#views.change(field, { text });
    this.#views.send(field, 'topChange', { text, eventCount: ++this.#eventCount });
  }

  hide() {
    const field = this.field;
    if (!field) return;
    this.field = undefined;
    this.#views.send(field, 'topEndEditing', { text: field.props.text ?? '' });
    this.#views.send(field, 'topBlur');
    this.#tell('Hide');
  }

  #tell(change: 'Show' | 'Hide') {
    const { width, height, keyboard, insets } = this.#device.options;
    const covered = this.field ? keyboard : 0;
    // Android tells the height without the navigation bar, which the keyboard covers too.
    const told = this.#device.isAndroid ? Math.max(0, covered - insets.bottom) : covered;
    const place = { screenX: 0, screenY: height - covered, width, height: told };
    const event = { duration: 250, easing: 'keyboard', startCoordinates: place, endCoordinates: place };
    if (!this.#device.isAndroid) this.#device.emit(`keyboardWill${change}`, event);
    this.#device.emit(`keyboardDid${change}`, event);
    this.#tellController(change, covered);
  }

  /** What react-native-keyboard-controller hears from its own native part. */
  #tellController(change: 'Show' | 'Hide', height: number) {
    const field = this.field;
    const target = field?.tag ?? -1;
    const move = { target, height, progress: height ? 1 : 0, duration: 250 };
    const controller = this.#views.find('KeyboardControllerView');
    // Of a page the system tells only that the keyboard opens.
    if (controller && field?.isField) {
      const { left, top, width, height: fieldHeight } = this.#views.place(field);
      const layout = { width, height: fieldHeight, absoluteX: left, absoluteY: top };
      const parentScrollViewTarget = field.ancestors.find(({ isScroller }) => isScroller)?.tag ?? -1;
      const caret = { x: 0, y: fieldHeight, position: 0 };
      this.#views.send(controller, 'topFocusedInputLayoutChanged', {
        target,
        parentScrollViewTarget,
        layout,
      });
      this.#views.send(controller, 'topFocusedInputSelectionChanged', {
        target,
        selection: { start: caret, end: caret },
      });
    }
    for (const step of ['Start', '', 'End'])
      if (controller) this.#views.send(controller, `topKeyboardMove${step}`, move);
    this.#device.emit(`KeyboardController::keyboardWill${change}`, move);
    this.#device.emit(`KeyboardController::keyboardDid${change}`, move);
  }
}
