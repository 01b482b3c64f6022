import { type Figure, figureIn, type Pose } from './figure';
import { cameraFrom, reachOf, seenBy } from './look';
import { render } from './render';
import type { Solid } from './solid';
import type { Vector } from './vector';

export const WIDTH = 800;
export const HEIGHT = 500;
const BACKGROUND = '#dcebe6';

type Things = (figure: Figure) => Solid[];
export type Position = Pose & { with?: Things };

export type Demonstration = {
  /** Degrees around the figure, from its right side to its front. */
  from?: number;
  above?: number;
  /** Shows only so many centimetres, up and down, around a point: for what is small. */
  closeUp?: { around: Vector; high: number };
  /** What stands there. */
  around?: Solid[];
  /** What the figure holds, or what moves with it, unless a position says something else. */
  with?: Things;
  /** How it is held; or how it starts, and how it ends. */
  positions: readonly [Position] | readonly [start: Position, end: Position];
};

/** Both positions from the same place, so that only the figure moves. */
export const drawExercise = (
  { from = 30, above = 12, closeUp, around = [], with: held, positions }: Demonstration,
  [width, height] = [WIDTH, HEIGHT],
) => {
  const camera = cameraFrom(from, above);
  const bounds = (solids: readonly Solid[]) => {
    const edges = [Infinity, Infinity, -Infinity, -Infinity] as [number, number, number, number];
    for (const solid of solids) {
      const [x, y] = seenBy(camera, solid.at);
      const [reachX, reachY] = reachOf(
        solid,
        solid.axes.map((axis) => seenBy(camera, axis)),
      );
      edges[0] = Math.min(edges[0], x - reachX);
      edges[1] = Math.min(edges[1], y - reachY);
      edges[2] = Math.max(edges[2], x + reachX);
      edges[3] = Math.max(edges[3], y + reachY);
    }
    return edges;
  };
  const figures = positions.map((position) => {
    const figure = figureIn(position);
    return { body: figure.solids, things: [...around, ...((position.with ?? held)?.(figure) ?? [])] };
  });
  const body = bounds(figures.flatMap(({ body }) => body));
  const all = bounds(figures.flatMap(({ body, things }) => [...body, ...things]));
  // Lists show the middle of a picture, a square: the figure stands there, and what is around it may reach beyond.
  const middle = [(body[0] + body[2]) / 2, (all[1] + all[3]) / 2] as const;
  const beside = Math.max(all[2] - middle[0], middle[0] - all[0]) * 2;
  const zoom = Math.min(
    height * 0.0056,
    (height * 0.9) / (all[3] - all[1]),
    (height * 1.04) / (body[2] - body[0]),
    (width * 0.95) / beside,
  );
  const [x, y] = closeUp ? seenBy(camera, closeUp.around) : middle;
  const frame = { width, height, middle: [x, y] as const, zoom: closeUp ? height / closeUp.high : zoom };
  return figures.map(({ body, things }) => render([...body, ...things], camera, frame, BACKGROUND));
};
