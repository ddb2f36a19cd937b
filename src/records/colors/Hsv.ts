/** A colour as it is picked: the hue in degrees, the others as fractions. */
export interface Hsv {
  hue: number;
  saturation: number;
  /** The brightness. */
  lightness: number;
}
