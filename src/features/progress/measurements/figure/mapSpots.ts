import type { PartKey } from '../measurementParts';
import type { MeasureSvgName } from './measureSvgs';

type Place = { left: number; top: number };

/** One part's place on a body map, in the units of its canvas. */
export type MapSpot = {
  key: PartKey;
  /** Of the map, as one looks at it, on which the chip stands. */
  side: 'left' | 'right';
  chipTop: number;
  /** Of the marker, whose centre lies 4 to the right and 4 below. */
  point: Place;
  /** The line from that centre to the chip, and the box that it crosses. */
  leader: Place & { svg: MeasureSvgName; width: number; height: number };
};

export type MapView = 'front' | 'back';

/** Where the chips of the left end, and those of the right begin. */
export const MAP_CHIP_EDGES = { left: 110, right: 248 };

const spot = (
  key: PartKey,
  side: MapSpot['side'],
  chipTop: number,
  [pointLeft, pointTop]: [number, number],
  svg: MeasureSvgName,
  [left, top, width, height]: [number, number, number, number],
): MapSpot => ({
  key,
  side,
  chipTop,
  point: { left: pointLeft, top: pointTop },
  leader: { svg, left, top, width, height },
});

/* biome-ignore format: read them as tables */
/** The figure faces the member, whose left side is on the right. */
const FRONT_SPOTS = [
  spot('neck',       'right', 12,  [181, 64],  'frontLeaderNeck',      [185, 30, 63, 38]),
  spot('chest',      'right', 58,  [187, 92],  'frontLeaderChest',     [191, 76, 57, 20]),
  spot('bicepLeft',  'right', 104, [214, 110], 'frontLeaderBicepsR',   [218, 114, 30, 8]),
  spot('hips',       'right', 150, [199, 156], 'frontLeaderHips',      [203, 160, 45, 8]),
  spot('thighLeft',  'right', 196, [194, 192], 'frontLeaderThighR',    [198, 196, 50, 18]),
  spot('calfLeft',   'right', 242, [192, 222], 'frontLeaderCalfR',     [196, 226, 52, 34]),
  spot('shoulders',  'left',  30,  [142, 77],  'frontLeaderShoulders', [110, 48, 36, 33]),
  spot('bicepRight', 'left',  86,  [136, 110], 'frontLeaderBicepsL',   [110, 104, 30, 10]),
  spot('waist',      'left',  142, [156, 128], 'frontLeaderWaist',     [110, 132, 50, 28]),
  spot('thighRight', 'left',  196, [156, 192], 'frontLeaderThighL',    [110, 196, 50, 18]),
  spot('calfRight',  'left',  242, [158, 222], 'frontLeaderCalfL',     [110, 226, 52, 34]),
];
/* biome-ignore format: as above */
const BACK_SPOTS = [
  spot('shoulders', 'left',  30,  [142, 77],  'backLeaderShoulders', [110, 48, 36, 33]),
  spot('upperBack', 'right', 62,  [197, 100], 'backLeaderUpperBack', [201, 80, 47, 24]),
  spot('hips',      'right', 142, [199, 156], 'backLeaderHips',      [203, 160, 45, 0]),
  spot('calfLeft',  'left',  222, [158, 222], 'backLeaderCalfL',     [110, 226, 52, 14]),
  spot('calfRight', 'right', 222, [192, 222], 'backLeaderCalfR',     [196, 226, 52, 14]),
];

export const MAP_SPOTS: Record<MapView, MapSpot[]> = { front: FRONT_SPOTS, back: BACK_SPOTS };
