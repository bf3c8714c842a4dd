import { move, INITIAL_ZOOM_STATE, zoomAroundPoint } from './zoom';

const size = { width: 300, height: 600 };

test('keeps the pinched point of a picture in place while zooming', () => {
  const zoomed = zoomAroundPoint(2, INITIAL_ZOOM_STATE, { x: 100, y: 300 }, size);
  expect(zoomed).toEqual({ level: 2, x: 50, y: 0 });
  expect(zoomAroundPoint(4, zoomed, { x: 100, y: 300 }, size)).toEqual({ level: 4, x: 150, y: 0 });

  expect(move(zoomed, { x: 500, y: -40 }, size)).toEqual({ level: 2, x: 150, y: -40 });
  expect(zoomAroundPoint(0.5, zoomed, { x: 0, y: 0 }, size)).toEqual({
    level: 1,
    x: expect.closeTo(0),
    y: expect.closeTo(0),
  });
  expect(zoomAroundPoint(9, INITIAL_ZOOM_STATE, { x: 0, y: 0 }, size)).toEqual({ level: 4, x: 450, y: 900 });
});
