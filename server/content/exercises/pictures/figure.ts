export type Point = readonly [x: number, y: number];

/** Where a hand or an ankle is. Beyond its reach, a limb stretches towards it. */
export type Limb = {
  at: Point;
  /** To which side of the way there the elbow or knee points: 1 to the left, -1 to the right. */
  bend?: 1 | -1;
  /** Where toes point, in degrees. */
  toes?: number;
  /** How much of its length is seen of a limb that comes towards the viewer. */
  seen?: number;
};

/** Angles are in degrees: 0 points to the right, 90 up. */
export type Pose = {
  hips: Point;
  /** From the hips to the shoulders. */
  back: number;
  /** From the neck to the top of the head; as the back unless it is given. */
  neck?: number;
  seen?: 'fromSide' | 'fromFront';
  /** As the body unless it is given. */
  headSeen?: Pose['seen'];
  /** Seen from the side, the first of each pair is the nearer one; else it is on the left. */
  hands: readonly [Limb, Limb];
  feet: readonly [Limb, Limb];
};

const TORSO = 104;
const ARM = [58, 56] as const;
const LEG = [86, 84] as const;
const FOOT = 32;

const COLORS = {
  skin: '#c68a5e',
  farSkin: '#a46c44',
  hair: '#2a1a14',
  top: '#1f9d7a',
  farTop: '#177a5f',
  trousers: '#1d3a5f',
  farTrousers: '#142944',
  shoe: '#f59e42',
  farShoe: '#c97b2a',
};

export const towards = ([x, y]: Point, degrees: number, length: number): Point => {
  const angle = (degrees * Math.PI) / 180;
  return [x + Math.cos(angle) * length, y - Math.sin(angle) * length];
};

const at = ([x, y]: Point) => `${x.toFixed(1)} ${y.toFixed(1)}`;
export const stroke = (points: readonly Point[], width: number, color: string) =>
  `<path d="M${points.map(at).join('L')}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** The elbow or knee, and the hand or ankle, of a limb that starts at `from`. */
const reach = (from: Point, { at: to, bend = 1, seen = 1 }: Limb, lengths: readonly [number, number]) => {
  const [upper, lower] = [lengths[0] * seen, lengths[1] * seen];
  const [dx, dy] = [to[0] - from[0], to[1] - from[1]];
  const wanted = Math.hypot(dx, dy);
  const distance = Math.min(Math.max(wanted, Math.abs(upper - lower) + 1), upper + lower - 0.02);
  const [ux, uy] = [dx / wanted, dy / wanted];
  const along = (distance ** 2 + upper ** 2 - lower ** 2) / (2 * distance);
  const aside = Math.sqrt(Math.max(0, upper ** 2 - along ** 2)) * bend;
  const joint: Point = [from[0] + ux * along + uy * aside, from[1] + uy * along - ux * aside];
  return { joint, end: [from[0] + ux * distance, from[1] + uy * distance] as Point };
};

const HEADS = {
  fromSide: `<circle cx="24" cy="5" r="5" fill="${COLORS.skin}"/><circle r="25" fill="${COLORS.skin}"/><circle cx="-24" cy="-16" r="10" fill="${COLORS.hair}"/><path d="M18 -19A26 26 0 1 0 -10 24Q-14 8 -4 2Q8 -6 18 -19Z" fill="${COLORS.hair}"/><circle cx="-3" cy="5" r="5" fill="${COLORS.farSkin}"/>`,
  fromFront: `<circle cx="-24" cy="3" r="5" fill="${COLORS.farSkin}"/><circle cx="24" cy="3" r="5" fill="${COLORS.farSkin}"/><circle r="25" fill="${COLORS.skin}"/><circle cy="-30" r="10" fill="${COLORS.hair}"/><path d="M-26 2A26 26 0 1 1 26 2Q18 -12 0 -12Q-18 -12 -26 2Z" fill="${COLORS.hair}"/>`,
};

/** Draws the figure in layers, so that what it holds, or leans on, can lie between them. */
export const drawFigure = (pose: Pose) => {
  const { hips, back, neck = back, seen = 'fromSide', headSeen = seen, hands, feet } = pose;
  const isSide = seen === 'fromSide';
  const shoulders = towards(hips, back, TORSO);
  const head = towards(shoulders, neck, 46);
  /** The joints of both sides: one behind the other, or beside each other. */
  const pairAt = (middle: Point, width: number) =>
    isSide
      ? ([middle, middle] as const)
      : ([towards(middle, back + 90, width), towards(middle, back - 90, width)] as const);
  const [nearShoulder, farShoulder] = pairAt(shoulders, 34);
  const [nearHip, farHip] = pairAt(hips, 17);

  const drawArm = (from: Point, limb: Limb, isFar: boolean) => {
    const { joint, end } = reach(from, limb, ARM);
    const sleeve = towards(from, (Math.atan2(from[1] - joint[1], joint[0] - from[0]) * 180) / Math.PI, 22);
    const skin = isFar ? COLORS.farSkin : COLORS.skin;
    const svg =
      stroke([from, joint], 25, skin) +
      stroke([joint, end], 20, skin) +
      stroke([from, sleeve], 29, isFar ? COLORS.farTop : COLORS.top);
    return { svg, hand: end };
  };
  const drawLeg = (from: Point, limb: Limb, isFar: boolean) => {
    const { joint, end } = reach(from, limb, LEG);
    const toes = towards(end, limb.toes ?? 0, FOOT);
    const cloth = isFar ? COLORS.farTrousers : COLORS.trousers;
    return (
      stroke([end, toes], 21, isFar ? COLORS.farShoe : COLORS.shoe) +
      stroke([from, joint], 40, cloth) +
      stroke([joint, end], 28, cloth)
    );
  };

  const nearArm = drawArm(nearShoulder, hands[0], false);
  const farArm = drawArm(farShoulder, hands[1], isSide);
  const turn = `translate(${at(head)}) rotate(${90 - neck})`;
  const torso = isSide
    ? stroke([shoulders, hips], 48, COLORS.top) + stroke([hips, towards(hips, back, 10)], 47, COLORS.trousers)
    : `<path d="M${at(nearShoulder)}L${at(farShoulder)}L${at(farHip)}L${at(nearHip)}Z" fill="${COLORS.top}" stroke="${COLORS.top}" stroke-width="28" stroke-linejoin="round"/>${stroke([nearHip, farHip], 38, COLORS.trousers)}`;
  return {
    isFromSide: isSide,
    farArm: farArm.svg,
    farLeg: drawLeg(farHip, feet[1], isSide),
    body: torso,
    nearLeg: drawLeg(nearHip, feet[0], false),
    head: `${stroke([shoulders, head], 20, COLORS.farSkin)}<g transform="${turn}">${HEADS[headSeen]}</g>`,
    nearArm: nearArm.svg,
    hands: [nearArm.hand, farArm.hand] as const,
  };
};
