/** The scale of zoomed content, and how far its centre has moved. */
export interface ZoomState {
  level: number;
  x: number;
  y: number;
}

interface Point {
  x: number;
  y: number;
}

interface Size {
  width: number;
  height: number;
}

export const INITIAL_ZOOM_STATE: ZoomState = { level: 1, x: 0, y: 0 };
const HIGHEST_LEVEL = 4;

const limit = (value: number, lowest: number, highest: number) => Math.min(Math.max(value, lowest), highest);

export const move = ({ level, x, y }: ZoomState, distance: Point, { width, height }: Size): ZoomState => {
  const [farthestX, farthestY] = [((level - 1) * width) / 2, ((level - 1) * height) / 2];
  return { level, x: limit(x + distance.x, -farthestX, farthestX), y: limit(y + distance.y, -farthestY, farthestY) };
};

/** Zooms in or out around `point`, which is measured from the top left corner of the content. */
export const zoomAroundPoint = (level: number, from: ZoomState, point: Point, size: Size): ZoomState => {
  const to = limit(level, 1, HIGHEST_LEVEL);
  const growth = to / from.level - 1;
  const { width, height } = size;
  const distance = { x: growth * (from.x - (point.x - width / 2)), y: growth * (from.y - (point.y - height / 2)) };
  return move({ ...from, level: to }, distance, size);
};
