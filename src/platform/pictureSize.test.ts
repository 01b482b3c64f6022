import { middleOfPicture, pictureSize } from './pictureSize';

const SQUARE = { aspect: [1, 1], longestSide: 512 } as const;
const UPRIGHT = { aspect: [3, 4], longestSide: 1600 } as const;

/* biome-ignore format: read it as a table */
test.each([
  // own size    shape    middle: x, y, width, height  kept at
  [[3000, 4000], SQUARE,  [0, 500, 3000, 3000],        [512, 512]],
  [[4001, 3000], SQUARE,  [500, 0, 3000, 3000],        [512, 512]],
  [[400, 400],   SQUARE,  [0, 0, 400, 400],            [400, 400]],
  [[300, 500],   SQUARE,  [0, 100, 300, 300],          [300, 300]],
  [[3000, 4000], UPRIGHT, [0, 0, 3000, 4000],          [1200, 1600]],
  [[4000, 3000], UPRIGHT, [875, 0, 2250, 3000],        [1200, 1600]],
  [[901, 1201],  UPRIGHT, [0, 0, 901, 1201],           [901, 1201]],
] as const)('%j cut to %j', ([width, height], shape, [originX, originY, ...part], size) =>
  expect(middleOfPicture({ width, height }, shape)).toEqual({
    part: { originX, originY, width: part[0], height: part[1] },
    size: { width: size[0], height: size[1] },
  }),
);

test('a whole picture is sent no larger than it helps', () => {
  expect(pictureSize({ width: 4000, height: 3000 })).toEqual({ width: 1600, height: 1200 });
  expect(pictureSize({ width: 640, height: 480 })).toEqual({ width: 640, height: 480 });
});
