/** The shapes of the Tevoli logo: a sprout that also looks like a person with open arms. */
export const tevoliLogoShapes = {
  viewBox: '0 0 72 72',
  head: { cx: 36, cy: 16.6, r: 10.75 },
  body: 'M36 33.3C26.7 33.3 21.4 21.7 7.8 19.3C4.4 18.7 2.1 20.8 2.7 24C4.5 35 12.7 42.1 22.4 45.1C28.9 47.2 31.2 52.7 31.2 61.3C31.2 64 33.3 66.2 36 66.2C38.7 66.2 40.8 64 40.8 61.3C40.8 52.7 43.1 47.2 49.6 45.1C59.3 42.1 67.5 35 69.3 24C69.9 20.8 67.6 18.7 64.2 19.3C50.6 21.7 45.3 33.3 36 33.3Z',
};
