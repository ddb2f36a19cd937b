import type { NativeView } from './device/NativeView.ts';
import type { Phone } from './Phone.ts';

/** Above the keyboard, for the buttons of a sheet besides the field that one types in. */
const LEAST_HEIGHT = 260;

/** Names what a member cannot press or read on the open screen or sheet, for example because the keyboard covers it. */
export async function findSheetFaults(phone: Phone): Promise<string[]> {
  // Afterwards the keyboard is closed: while it is open, it covers the navigation bar.
  const whileTyping = await findFaultsWhileTyping(phone);
  return [
    ...whileTyping,
    ...findUnderBars(phone),
    ...findBesideBars(phone),
    ...findUprightDialogs(phone),
    ...findHiddenButtons(phone),
    ...findDeafGestures(phone),
    ...findCutTexts(phone),
  ];
}

/** What has a name and lies within the window, and how far up or down it can be scrolled. */
function namedViews(phone: Phone) {
  return phone.views().flatMap((view) => {
    const name = view.name === 'RCTText' ? view.node?.text : view.props.accessibilityLabel;
    const place = phone.place(view);
    const x = place.left + place.width / 2;
    const y = place.top + place.height / 2;
    if (!name || y < 0) return [];
    const { up, right, down, left } = phone.roomToScroll(view);
    // Other named views may reach to the edge, and only what is in them has to stay clear of it.
    const start = view.name === 'RCTText' ? place.left + right : Infinity;
    return [{ name, highest: y - up, rightmost: x + right, lowest: y + down, leftmost: x - left, start }];
  });
}

function findUnderBars(phone: Phone): string[] {
  const { height, insets } = phone.options;
  return namedViews(phone).flatMap(({ name, highest, lowest }) => {
    if (lowest < insets.top) return `"${name}" lies under the status bar`;
    if (highest > height - insets.bottom) return `"${name}" lies under the navigation bar`;
    return [];
  });
}

/** What lies under the system's bars or the camera at the sides of a phone that lies on its side. */
function findBesideBars(phone: Phone): string[] {
  const { width, insets } = phone.options;
  return namedViews(phone).flatMap(({ name, leftmost, rightmost, start }) =>
    start < insets.left - 1 || rightmost < insets.left || leftmost > width - insets.right
      ? [`"${name}" lies under the bar at the side`]
      : [],
  );
}

/** As long as a dialog is open that does not name its orientations, an iPhone on its side shows everything upright. */
function findUprightDialogs(phone: Phone): string[] {
  if (phone.options.os === 'android') return [];
  const dialogs = phone
    .views()
    .flatMap((view) => [view, ...view.ancestors].filter(({ isDialog }) => isDialog));
  const isUpright = ({ props }: NativeView) =>
    !(props.supportedOrientations as string[] | undefined)?.includes('landscape');
  return [...new Set(dialogs)].filter(isUpright).map(({ tag }) => `Dialog ${tag} turns the phone upright`);
}

/** On iOS, VoiceOver does not reach what lies inside an accessible element. */
function findHiddenButtons(phone: Phone): string[] {
  if (phone.options.os === 'android') return [];
  // Texts and pictures are part of the element's name.
  const isButton = ({ name, props }: NativeView) =>
    Boolean(props.accessible) && name !== 'RCTText' && props.role !== 'img';
  const buttons = phone.views().filter((view) => isButton(view) || view.props.accessibilityRole === 'link');
  return buttons
    .filter((view) => view.ancestors.some(isButton))
    .map(({ props, node }) => `VoiceOver cannot reach "${props.accessibilityLabel ?? node?.text}"`);
}

/** Texts in boxes that are too low for them. */
function findCutTexts(phone: Phone): string[] {
  const texts = phone.views().filter(({ name, parent }) => name === 'RCTText' && parent?.name !== 'RCTText');
  return texts.flatMap((text) => {
    const frame = text.ancestors.findIndex(({ isScroller, isDialog }) => isScroller || isDialog);
    const boxes = text.ancestors.slice(0, frame < 0 ? undefined : frame);
    // What is placed freely leaves its parent without a height.
    const heights = boxes.map((box) => phone.place(box).height).filter(Boolean);
    // Letters are lower than their line.
    const isCut = Math.min(...heights) < 0.9 * phone.place(text).height;
    return isCut ? [`"${text.node?.text}" is cut`] : [];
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

/** What the first press does not reach while the keyboard is open: a list around it takes that press. */
function findLostPresses(phone: Phone): string[] {
  const edge = phone.options.height - phone.options.keyboard;
  const buttons = phone.views().filter((view) => {
    const { top } = phone.place(view);
    const { accessible, accessibilityState, testID } = view.props;
    const isDisabled = (accessibilityState as { disabled?: boolean } | undefined)?.disabled;
    const isButton = accessible && !isDisabled && view.name !== 'RCTText' && !view.isField;
    // A handle is dragged, which no list prevents.
    const isHandle = String(testID).startsWith('drag-');
    return isButton && !isHandle && top >= 0 && top < edge;
  });
  return buttons
    .filter((view) => !phone.getsPress(view))
    .map(
      ({ props, node }) => `"${props.accessibilityLabel ?? node?.text}" needs two presses while one types`,
    );
}

/** Whether a field stands above the keyboard and within its list. */
function isInSight(phone: Phone, field: NativeView): boolean {
  const lists = field.ancestors.filter(({ isScroller }) => isScroller).map((list) => phone.place(list));
  const { top, height } = phone.place(field);
  const edges = [
    phone.options.height - phone.options.keyboard,
    ...lists.map((list) => list.top + list.height),
  ];
  return top + height <= Math.min(...edges) + 1;
}

/**
 * What a member meets while the keyboard is open. It may cover the bars of a full screen, but not the buttons at the foot
 * of a sheet or the end of its list.
 */
async function findFaultsWhileTyping(phone: Phone): Promise<Set<string>> {
  const edge = phone.options.height - phone.options.keyboard;
  const fields = phone.views().filter(({ isField, props }) => isField && props.editable !== false);
  // On its side, a phone shows little more than the field itself.
  const hasRoom = edge >= LEAST_HEIGHT;
  // Some fields are there only while they have the focus.
  fields.sort((one, two) => Number(phone.hasFocus(two)) - Number(phone.hasFocus(one)));
  const isSheet = phone
    .views()
    .some(({ isDialog, props }) => isDialog || props.stackPresentation === 'formSheet');
  const faults = new Set<string>();
  const report = (name: unknown) => faults.add(`The keyboard covers "${name}"`);
  for (const field of fields) {
    await phone.focus(field);
    const { accessibilityLabel, placeholder } = field.props;
    if (field.node && !isInSight(phone, field)) report(accessibilityLabel ?? placeholder);
    for (const { name, highest } of isSheet && hasRoom ? namedViews(phone) : [])
      if (highest > edge) report(name);
    for (const fault of findLostPresses(phone)) faults.add(fault);
  }
  if (fields.length > 0) await phone.hideKeyboard();
  return faults;
}
