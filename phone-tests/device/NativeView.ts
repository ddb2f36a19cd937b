export interface Box {
  left: number;
  top: number;
  width: number;
  height: number;
}

export type Props = Readonly<Record<string, unknown>>;

/** A view of the system. React replaces its node with each change. */
export class NativeView {
  readonly tag: number;
  readonly name: string;
  /** By this React finds the component that an event belongs to. */
  readonly handle: unknown;
  node: ShadowNode | undefined;
  parent: NativeView | undefined;
  /** Its place in its parent. */
  box: Box = { left: 0, top: 0, width: 0, height: 0 };
  scroll = { x: 0, y: 0 };
  /** The page that a pager shows. */
  page: number | undefined;
  /** The system has closed it, and the app does not know yet. */
  isGone = false;
  /** What worklets have changed. */
  animated: Props = {};

  constructor(tag: number, name: string, handle: unknown) {
    this.tag = tag;
    this.name = name;
    this.handle = handle;
  }

  get props(): Props {
    return { ...this.node?.props, ...this.animated };
  }

  get isDialog() {
    return this.name.endsWith('ModalHostView');
  }

  get isScreen() {
    return /^RNS(Modal)?Screen$/.test(this.name);
  }

  get isField() {
    return this.name.includes('TextInput');
  }

  get isScroller() {
    return this.name.endsWith('ScrollView');
  }

  get ancestors(): NativeView[] {
    return this.parent ? [this.parent, ...this.parent.ancestors] : [];
  }
}

export class ShadowNode {
  /** By this key the worklets recognise an object of the system, which they pass on as it is. */
  readonly REANIMATED_MAGIC_KEY = true;
  readonly view: NativeView;
  props: Props;
  readonly children: ShadowNode[];

  constructor(view: NativeView, props: Props, children: ShadowNode[] = []) {
    this.view = view;
    this.props = props;
    this.children = children;
  }

  get text(): string {
    if (this.view.name === 'RCTRawText') return String(this.props.text ?? '');
    return this.children.map(({ text }) => text).join('');
  }
}
