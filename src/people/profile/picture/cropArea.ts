/** The square around the visible circle, in pixels of the picture. */
export interface CropArea {
  x: number;
  y: number;
  side: number;
}

export interface PictureSize {
  width: number;
  height: number;
}

const LARGEST_ZOOM = 8;

const within = (value: number, largest: number) => Math.min(Math.max(value, 0), Math.max(largest, 0));

/** The whole width or height, in the middle of the picture. */
export function getLargestArea({ width, height }: PictureSize): CropArea {
  const side = Math.min(width, height);
  return { x: (width - side) / 2, y: (height - side) / 2, side };
}

/** Moves the area, which stays inside of the picture. */
export function moveArea({ x, y, side }: CropArea, dx: number, dy: number, size: PictureSize): CropArea {
  return { x: within(x + dx, size.width - side), y: within(y + dy, size.height - side), side };
}

/** Zooms in by a factor above 1 and out by one below; the centre stays in place where it can. */
export function zoomArea(area: CropArea, factor: number, size: PictureSize): CropArea {
  const largest = Math.min(size.width, size.height);
  const side = Math.min(Math.max(area.side / factor, largest / LARGEST_ZOOM), largest);
  const offset = (area.side - side) / 2;
  return moveArea({ ...area, side }, offset, offset, size);
}

/** The crop as the file service expects it, in whole pixels. */
export function generateTransformOptions({ x, y, side }: CropArea) {
  const length = Math.floor(side);
  return { crop: { dim: [Math.floor(x), Math.floor(y), length, length] } };
}
