import type { NativeView } from './device/NativeView.ts';
import type { Phone } from './Phone.ts';

/** Names what a member cannot press or read on the open screen or sheet: the system's bars or the keyboard cover it. */
export async function findSheetFaults(phone: Phone): Promise<string[]> {
  // Afterwards the keyboard is closed: while it is open, it covers the navigation bar.
  const coveredFields = await findCoveredFields(phone);
  return [...coveredFields, ...findUnderBars(phone), ...findDeafGestures(phone)];
}

function findUnderBars(phone: Phone): string[] {
  const { height, insets } = phone.options;
  return phone.views().flatMap((view) => {
    const name = view.name === 'RCTText' ? view.node?.text : view.props.accessibilityLabel;
    const place = phone.place(view);
    const middle = place.top + place.height / 2;
    if (!name || middle < 0 || middle > height) return [];
    const { up, down } = phone.roomToScroll(view);
    if (middle + down < insets.top) return `"${name}" lies under the status bar`;
    if (middle - up > height - insets.bottom) return `"${name}" lies under the navigation bar`;
    return [];
  });
}

/** On Android a dialog is a window of its own, in which gestures need a root view of their own. */
function findDeafGestures(phone: Phone): string[] {
  if (phone.options.os === 'ios') return [];
  const isDeaf = (view: NativeView) => {
    const dialog = view.ancestors.findIndex(({ isDialog }) => isDialog);
    const inner = view.ancestors.slice(0, dialog + 1);
    return dialog >= 0 && !inner.some(({ name }) => name === 'RNGestureHandlerRootView');
  };
  const gestures = phone.views().filter(({ name }) => /^RNGestureHandler(Detector|Button)/.test(name));
  return gestures.filter(isDeaf).map(({ name, tag }) => `Android ignores the gestures of ${name} ${tag}`);
}

/** Fields that the keyboard covers once they have the focus, however one scrolls. */
async function findCoveredFields(phone: Phone): Promise<string[]> {
  const { height, keyboard } = phone.options;
  const fields = phone.views().filter(({ isField, props }) => isField && props.editable !== false);
  // Some fields are there only while they have the focus.
  fields.sort((one, two) => Number(phone.hasFocus(two)) - Number(phone.hasFocus(one)));
  const faults: string[] = [];
  for (const field of fields) {
    await phone.focus(field);
    const { top, height: fieldHeight } = phone.place(field);
    const lowerEdge = top + fieldHeight - phone.roomToScroll(field).up;
    const { accessibilityLabel, placeholder } = field.props;
    if (field.node && lowerEdge > height - keyboard)
      faults.push(`The keyboard covers "${accessibilityLabel ?? placeholder}"`);
  }
  if (fields.length > 0) await phone.hideKeyboard();
  return faults;
}
