import Yoga, {
  Align,
  BoxSizing,
  Direction,
  Display,
  Edge,
  FlexDirection,
  Gutter,
  Justify,
  MeasureMode,
  Overflow,
  PositionType,
  Wrap,
  type Node,
} from 'yoga-layout';
import type { DeviceOptions } from './Device.ts';
import type { ShadowNode } from './NativeView.ts';

const config = Yoga.Config.create();
config.setUseWebDefaults(false);
config.setPointScaleFactor(3);

const enumerations: Record<string, object> = {
  alignContent: Align,
  alignItems: Align,
  alignSelf: Align,
  boxSizing: BoxSizing,
  display: Display,
  flexDirection: FlexDirection,
  flexWrap: Wrap,
  justifyContent: Justify,
  overflow: Overflow,
  positionType: PositionType,
};
const sizes =
  /^(width|height|minWidth|minHeight|maxWidth|maxHeight|flex|flexGrow|flexShrink|flexBasis|aspectRatio)$/;
const edges = /^(margin|padding|border|inset)(All|Left|Right|Top|Bottom|Start|End|Horizontal|Vertical)$/;
const gaps = /^gap(All|Row|Column)$/;

/** React Native's names of styles that the layout engine calls differently. */
const renamed: Record<string, string> = {
  margin: 'marginAll',
  padding: 'paddingAll',
  borderWidth: 'borderAll',
  inset: 'insetAll',
  gap: 'gapAll',
  rowGap: 'gapRow',
  columnGap: 'gapColumn',
  position: 'positionType',
};
for (const edge of ['Left', 'Right', 'Top', 'Bottom', 'Start', 'End']) {
  renamed[edge.toLowerCase()] = `inset${edge}`;
  renamed[`border${edge}Width`] = `border${edge}`;
}

const pascalCase = (name: string) => name.replace(/(^|-)\w/g, (part) => part.at(-1)!.toUpperCase());

function setStyle(node: Node, style: string, value: unknown) {
  const name = renamed[style] ?? style;
  // Its setters are called by name.
  const set = node as unknown as Record<string, (...values: unknown[]) => void>;
  const enumeration = enumerations[name] as Record<string, number> | undefined;
  const [, kind, edge] = edges.exec(name) ?? [];
  const [, gutter] = gaps.exec(name) ?? [];
  if (enumeration) {
    const wanted = enumeration[pascalCase(String(value))];
    if (wanted !== undefined) set[`set${pascalCase(name)}`](wanted);
  } else if (sizes.test(name)) set[`set${pascalCase(name)}`](value);
  else if (gutter) set.setGap(Gutter[gutter as keyof typeof Gutter], value);
  else if (edge)
    set[kind === 'inset' ? 'setPosition' : `set${pascalCase(kind)}`](Edge[edge as keyof typeof Edge], value);
}

function fontSizeOf({ props, children }: ShadowNode): number | undefined {
  return (props.fontSize as number | undefined) ?? children.map(fontSizeOf).find(Boolean);
}

/** How much a text grows with the size that the member has chosen. */
function scaleOf({ props }: ShadowNode, fontScale: number): number {
  const { allowFontScaling, maxFontSizeMultiplier } = props as {
    allowFontScaling?: boolean;
    maxFontSizeMultiplier?: number;
  };
  return allowFontScaling === false ? 1 : Math.min(fontScale, maxFontSizeMultiplier || Infinity);
}

/** Further parts of an emoji, such as the children of a family. */
const JOINED_PICTURE = /\u200D\p{Extended_Pictographic}/gu;

/** Estimates the size of a text: half of the font's size for each character. */
function measureText(node: ShadowNode, fontScale: number, width: number, widthMode: MeasureMode) {
  const { isField } = node.view;
  const props = node.props as {
    text?: string;
    placeholder?: string;
    lineHeight?: number;
    multiline?: boolean;
    numberOfLines?: number;
  };
  const scale = scaleOf(node, fontScale);
  const fontSize = (fontSizeOf(node) ?? 14) * scale;
  const text = isField ? (props.text ?? props.placeholder ?? '') : node.text;
  const lines = text
    .split('\n')
    .map(
      (line) =>
        [...line.replaceAll(JOINED_PICTURE, '')].reduce(
          (sum, letter) => sum + (letter > '\u2e80' ? 1 : 0.52),
          0,
        ) * fontSize,
    );
  const limit = widthMode === MeasureMode.Undefined ? Infinity : Math.max(1, width);
  const rows = lines.reduce((sum, line) => sum + Math.max(1, Math.ceil(line / limit - 0.001)), 0);
  const most = isField && !props.multiline ? 1 : props.numberOfLines || Infinity;
  return {
    width: widthMode === MeasureMode.Exactly ? width : Math.min(Math.max(...lines), limit),
    height: Math.min(rows, most) * (props.lineHeight ? props.lineHeight * scale : Math.ceil(fontSize * 1.2)),
  };
}

/** Calculates the place of each view with the layout engine of React Native. */
export function layOut(
  roots: readonly ShadowNode[],
  { os, width, height, insets, fontScale }: DeviceOptions,
) {
  const built: [ShadowNode, Node][] = [];

  function build(node: ShadowNode, isInCard = false): Node {
    const { view, children } = node;
    const { props } = view;
    const yoga = Yoga.Node.create(config);
    built.push([node, yoga]);
    for (const [name, value] of Object.entries(props)) {
      try {
        setStyle(yoga, name, value);
      } catch {
        // Devices too ignore values that the layout engine refuses, such as `minWidth: 'auto'`.
      }
    }

    if (view.name === 'RCTText' || view.isField) {
      yoga.setMeasureFunc((limit, mode) => measureText(node, fontScale, limit, mode));
      return yoga;
    }
    // A card begins below the status bar. On Android only screens can be cards, dialogs cannot.
    const isCard = view.isDialog
      ? os === 'ios' && String(props.presentationStyle).endsWith('Sheet')
      : props.stackPresentation === 'formSheet';
    if (view.isDialog) {
      yoga.setPositionType(PositionType.Absolute);
      yoga.setPosition(Edge.Top, isCard ? insets.top : 0);
      yoga.setPosition(Edge.Left, 0); // Not where the view that has opened it aligns its children.
      yoga.setWidth(width);
      yoga.setHeight(isCard ? height - insets.top : height);
    } else if (isCard) yoga.setPadding(Edge.Top, insets.top);
    if (view.name.endsWith('SafeAreaView')) {
      yoga.setPadding(Edge.Top, insets.top);
      yoga.setPadding(Edge.Bottom, insets.bottom);
      yoga.setPadding(Edge.Left, insets.left);
      yoga.setPadding(Edge.Right, insets.right);
    }
    const header = children.find((child) => child.view.name === 'RNSScreenStackHeaderConfig');
    if (header?.props.hidden === false && !header.props.translucent)
      yoga.setPadding(Edge.Top, (os === 'android' ? 56 : 44) + (isInCard ? 0 : insets.top));
    if (view.name === 'RNSScreenStackHeaderConfig') {
      yoga.setPositionType(PositionType.Absolute);
      yoga.setPosition(Edge.Top, insets.top);
      yoga.setPosition(Edge.Left, insets.left);
      yoga.setPosition(Edge.Right, insets.right);
      yoga.setWidthAuto();
    }
    children.forEach((child, index) => yoga.insertChild(build(child, isInCard || isCard), index));
    return yoga;
  }

  const screen = Yoga.Node.create(config);
  roots.forEach((root, index) => screen.insertChild(build(root), index));
  screen.calculateLayout(width, height, Direction.LTR);
  for (const [{ view }, yoga] of built) {
    const { left, top, width: boxWidth, height: boxHeight } = yoga.getComputedLayout();
    view.box = { left, top, width: boxWidth, height: boxHeight };
  }
  screen.freeRecursive();
}
