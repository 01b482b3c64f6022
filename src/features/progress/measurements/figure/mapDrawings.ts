import { MAP_SPOTS, type MapView } from './mapSpots';
import { composed, MEASURE_SVGS, type MeasureSvg } from './measureSvgs';

export const MAP_CANVAS = { width: 358, height: 290 };

const mapDrawing = (figure: MeasureSvg, view: MapView) =>
  composed(MAP_CANVAS.width, MAP_CANVAS.height, [
    { drawing: figure, left: 119, top: 36 },
    ...MAP_SPOTS[view].map(({ leader }) => {
      const drawing = MEASURE_SVGS[leader.svg];
      return {
        drawing,
        left: leader.left - (drawing.width - leader.width) / 2,
        top: leader.top - (drawing.height - leader.height) / 2,
      };
    }),
    ...MAP_SPOTS[view].map(({ point }) => ({
      drawing: MEASURE_SVGS.point,
      left: point.left - 2,
      top: point.top - 2,
    })),
  ]);

/** The body maps without their chips: the figure, the lines to the chips, and the markers. */
export const MAP_DRAWINGS: Record<MapView, MeasureSvg> = {
  front: mapDrawing(MEASURE_SVGS.bodyFront, 'front'),
  back: mapDrawing(MEASURE_SVGS.bodyBack, 'back'),
};
