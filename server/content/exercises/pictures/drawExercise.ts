import { drawFigure, type Point, type Pose } from './figure';

export const WIDTH = 800;
export const HEIGHT = 500;
export const FLOOR = 452;

export type Scene = {
  pose: Pose;
  /** Stands behind the figure. */
  behind?: string;
  /** Brings what happens near the floor closer. */
  zoom?: number;
  /** What each hand holds, drawn with its arm: the nearer one first. */
  held?: readonly [near: (hand: Point) => string, far: (hand: Point) => string];
};

const nothing = () => '';

export const drawExercise = ({ pose, behind = '', zoom = 1, held = [nothing, nothing] }: Scene) => {
  const figure = drawFigure(pose);
  const [near, far] = held;
  const farArm = figure.farArm + far(figure.hands[1]);
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}" viewBox="0 0 ${WIDTH} ${HEIGHT}">`,
    `<rect width="${WIDTH}" height="${HEIGHT}" fill="#dcebe6"/>`,
    `<g transform="translate(${WIDTH / 2} ${FLOOR}) scale(${zoom}) translate(${-WIDTH / 2} ${-FLOOR})">`,
    `<rect x="130" y="${FLOOR}" width="540" height="12" rx="6" fill="#a9c8be"/>`,
    behind,
    figure.isFromSide ? farArm : '',
    figure.farLeg,
    figure.body,
    figure.nearLeg,
    figure.head,
    figure.isFromSide ? '' : farArm,
    figure.nearArm,
    near(figure.hands[0]),
    '</g></svg>',
  ].join('');
};
