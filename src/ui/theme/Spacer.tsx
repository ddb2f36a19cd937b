import type { ReactNode } from 'react';
import { View } from 'react-native';

type Side = 't' | 'r' | 'b' | 'l' | 'x' | 'y';
type Sides<Kind extends string> = Partial<Record<Kind | `${Kind}${Side}`, number>>;

export type SpacerProps = Sides<'m'> & Sides<'p'> & { children?: ReactNode };

/** A side of 0 falls back to `all`; a non-zero axis overrides both. */
function sidesOf(all = 0, top = 0, right = 0, bottom = 0, left = 0, x = 0, y = 0) {
  return {
    top: y || top || all,
    right: x || right || all,
    bottom: y || bottom || all,
    left: x || left || all,
  };
}

/**
 * A view with margins and paddings in pixels.
 * Nothing in this app uses it: see "Agreed names" in docs/architecture.md.
 */
export function Spacer(props: SpacerProps) {
  const { m, mt, mr, mb, ml, mx, my, p, pt, pr, pb, pl, px, py, children } = props;
  const margin = sidesOf(m, mt, mr, mb, ml, mx, my);
  const padding = sidesOf(p, pt, pr, pb, pl, px, py);
  return (
    <View
      style={{
        marginTop: margin.top,
        marginRight: margin.right,
        marginBottom: margin.bottom,
        marginLeft: margin.left,
        paddingTop: padding.top,
        paddingRight: padding.right,
        paddingBottom: padding.bottom,
        paddingLeft: padding.left,
      }}
    >
      {children}
    </View>
  );
}
