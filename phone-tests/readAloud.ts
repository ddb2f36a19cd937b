import type { NativeView, ShadowNode } from './device/NativeView.ts';
import type { Phone } from './Phone.ts';

const isText = ({ name }: NativeView) => name === 'RCTText';
const isStop = (view: NativeView) => Boolean(view.props.accessible) || view.isField;
const isHidden = ({ props }: NativeView) =>
  props.accessibilityElementsHidden === true || props.importantForAccessibility === 'no-hide-descendants';

/** What a screen reader says, one text for each element at which it stops. */
export function readAloud(phone: Phone): string[] {
  const seen = new Set(phone.views());
  const isAndroid = phone.options.os === 'android';
  const childrenOf = ({ children }: ShadowNode) =>
    children.filter(({ view }) => seen.has(view) && !isHidden(view));

  /** A label takes the place of everything inside. TalkBack leaves out what is a stop of its own. */
  const nameOf = (node: ShadowNode): string => {
    if (node.view.props.accessibilityLabel) return String(node.view.props.accessibilityLabel);
    if (isText(node.view)) return node.text;
    const inner = childrenOf(node).filter(({ view }) => !isAndroid || isText(view) || !isStop(view));
    return inner.map(nameOf).filter(Boolean).join(', ');
  };
  const visit = (node: ShadowNode): string[] => {
    if (isText(node.view)) return [nameOf(node)];
    // TalkBack also stops at a label that belongs to no other stop.
    const isLabelled = isAndroid && Boolean(node.view.props.accessibilityLabel);
    if (!isStop(node.view) && !isLabelled) return childrenOf(node).flatMap(visit);
    return [nameOf(node), ...(isAndroid ? childrenOf(node).flatMap(visitStops) : [])];
  };
  const visitStops = (node: ShadowNode): string[] =>
    isStop(node.view) && !isText(node.view) ? visit(node) : childrenOf(node).flatMap(visitStops);

  const outer = phone.views().filter(({ parent }) => !parent || !seen.has(parent));
  return outer.flatMap(({ node }) => (node ? visit(node) : []));
}
