/** A colour in HSV: the hue in degrees, saturation and brightness from 0 to 1. */
export interface Hsv {
  hue: number;
  saturation: number;
  /** The brightness. */
  lightness: number;
}
