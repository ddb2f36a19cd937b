// Mocks pictures, drawings and sliders in logic tests: their libraries only load when bundled, and do not affect
// the texts.

const Invisible = () => null;

export default Invisible;
export {
  Invisible as Circle,
  Invisible as Defs,
  Invisible as Ellipse,
  Invisible as G,
  Invisible as Image,
  Invisible as Line,
  Invisible as LinearGradient,
  Invisible as Path,
  Invisible as Rect,
  Invisible as Stop,
  Invisible as Text,
};
