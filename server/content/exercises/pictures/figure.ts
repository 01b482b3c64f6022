import { ball, type Solid, taper } from './solid';
import { add, between, cross, dot, length, minus, radians, scale, turn, unit, type Vector } from './vector';

/** Where a hand or an ankle is. Beyond its reach, a limb stretches towards it. */
export type Limb = {
  at: Vector;
  /** Where the elbow or knee points. */
  bend?: Vector;
  /** Where fingers or toes point. */
  tip?: Vector;
};

/** Along the spine: everywhere the same, or first at the hips and then at the chest. */
type Along = number | readonly [hips: number, chest: number];

/** The right one of each pair comes first. Angles are in degrees. */
export type Pose = {
  hips: Vector;
  /** Where the spine leads: 90 up, 0 forward with the face down, 180 backward with the face up. */
  back?: Along;
  /** How far it is turned about itself, to the right. */
  twist?: Along;
  /** How far it leans to the right. */
  lean?: Along;
  /** How far the head looks down, turns to the right and leans to the right, as seen from the chest. */
  head?: readonly [down: number, turned?: number, leaning?: number];
  /** How far the shoulders are moved up, and forward. */
  shoulders?: readonly [up: number, forward: number];
  hands: readonly [Limb, Limb];
  feet: readonly [Limb, Limb];
};

const SPINE = 47;
const ARM = [28, 30] as const;
const LEG = [41, 39] as const;
const ANKLE = 8;

const SKIN = '#c68a5e';
const HAIR = '#2a1a14';
const TOP = '#1f9d7a';
const TROUSERS = '#27507f';
const SHOE = '#f59e42';

/** Up along the spine, forward out of the chest, and to the right. */
type Body = readonly [up: Vector, front: Vector, right: Vector];

const bodyAt = ({ back = 90, twist = 0, lean = 0 }: Pose, share: number): Body => {
  const smooth = share * share * (3 - 2 * share);
  const at = (along: Along) =>
    typeof along === 'number' ? along : along[0] + (along[1] - along[0]) * smooth;
  const angle = radians(at(back));
  const up: Vector = [Math.cos(angle), Math.sin(angle), 0];
  const front: Vector = [Math.sin(angle), -Math.cos(angle), 0];
  const leaning = turn(up, front, at(lean));
  const right = cross(front, leaning);
  return [leaning, turn(front, leaning, -at(twist)), turn(right, leaning, -at(twist))];
};

/** The elbow or knee, and the hand or ankle, of a limb that starts at `from`. */
const reach = (from: Vector, to: Vector, bend: Vector, [upper, lower]: readonly [number, number]) => {
  const way = minus(to, from);
  const direction = unit(way);
  const distance = Math.min(Math.max(length(way), Math.abs(upper - lower) + 4), upper + lower - 0.1);
  const along = (distance ** 2 + upper ** 2 - lower ** 2) / (2 * distance);
  const aside = unit(add(bend, direction, -dot(bend, direction)));
  const joint = add(add(from, direction, along), aside, Math.sqrt(Math.max(0, upper ** 2 - along ** 2)));
  return { joint, end: add(from, direction, distance) };
};

/** Half as wide, half as deep, at each share of the spine's length. */
const TORSO = [
  [-0.12, 13, 10, TROUSERS],
  [0, 16, 11.5, TROUSERS],
  [0.16, 15, 10.5, TROUSERS],
  [0.2, 14.5, 10.5, TOP],
  [0.45, 12.5, 9.5, TOP],
  [0.75, 15.5, 11, TOP],
  [0.95, 15, 9, TOP],
  [1.08, 8, 6, TOP],
] as const;

const torso = (pose: Pose, spine: readonly Vector[]): Solid[] => {
  const count = spine.length - 1;
  return Array.from({ length: 81 }, (_, index) => {
    const share = -0.12 + (index / 80) * 1.2;
    const next = Math.max(
      1,
      TORSO.findIndex(([at]) => at >= share - 1e-6),
    );
    const [low, high] = [TORSO[next - 1]!, TORSO[next]!];
    const part = (share - low[0]) / (high[0] - low[0]);
    const [up, front, right] = bodyAt(pose, Math.min(1, Math.max(0, share)));
    const step = Math.min(count - 1, Math.max(0, Math.floor(share * count)));
    const at = add(spine[step]!, minus(spine[step + 1]!, spine[step]!), share * count - step);
    const [wide, deep] = [low[1] + (high[1] - low[1]) * part, low[2] + (high[2] - low[2]) * part];
    return {
      form: 'ball',
      at,
      axes: [scale(up, 8), scale(front, deep), scale(right, wide)],
      color: low[3],
    };
  });
};

const head = (
  neck: Vector,
  chest: Body,
  [down, turned = 0, leaning = 0]: readonly [number, number?, number?],
) => {
  const place = (direction: Vector) =>
    turn(turn(turn(direction, chest[0], -turned), chest[1], leaning), chest[2], -down);
  const [up, front, right] = [place(chest[0]), place(chest[1]), place(chest[2])];
  const middle = add(add(neck, up, 17), front, 2);
  const at = (ahead: number, high: number, aside = 0) =>
    add(add(add(middle, front, ahead), up, high), right, aside);
  const egg = (center: Vector, ahead: number, high: number, aside: number, color: string): Solid => ({
    form: 'ball',
    at: center,
    axes: [scale(front, ahead), scale(up, high), scale(right, aside)],
    color,
  });
  return [
    ...taper(add(neck, up, -3), at(-2, -4), 5, 4.6, SKIN),
    egg(middle, 9.2, 11, 8, SKIN),
    egg(at(-2.2, 2.2), 9.6, 10.6, 8.9, HAIR),
    ball(at(-11, 8), 4.6, HAIR),
    ball(at(9.2, -1.5), 1.7, SKIN),
    ...[-1, 1].flatMap((side) => [
      ball(at(-0.5, -1.5, side * 8.2), 2, SKIN),
      ball(at(8.1, 1.2, side * 3.2), 1.1, HAIR),
    ]),
  ];
};

export type Figure = {
  solids: Solid[];
  /** Where the hands, or what they hold, the knees and the ankles are: the right one first. */
  hands: readonly [Vector, Vector];
  knees: readonly [Vector, Vector];
  feet: readonly [Vector, Vector];
};

export const figureIn = (pose: Pose): Figure => {
  const { hips, shoulders = [0, 0] } = pose;
  const spine: Vector[] = [hips];
  for (let step = 0; step < 12; step++) {
    spine.push(add(spine[step]!, bodyAt(pose, (step + 0.5) / 12)[0], SPINE / 12));
  }
  const neck = spine[12]!;
  const pelvis = bodyAt(pose, 0);
  const chest = bodyAt(pose, 1);

  const arm = ({ at, bend, tip }: Limb, side: 1 | -1) => {
    const socket = add(
      add(add(neck, chest[2], side * 15.5), chest[0], shoulders[0] - 2),
      chest[1],
      shoulders[1],
    );
    const lift = Math.max(0, dot(unit(minus(at, socket)), chest[0]));
    const shoulder = add(add(socket, chest[0], lift * 5), chest[2], side * lift * -2);
    const outward = add(add(scale(chest[1], -1), chest[0], -0.4), chest[2], side * 0.4);
    const { joint, end } = reach(shoulder, at, bend ?? outward, ARM);
    const wrist = add(end, unit(minus(joint, end)), 6);
    const sleeve = between(shoulder, joint, 0.45);
    const fingers = tip ? add(end, unit(tip), 8) : add(wrist, unit(minus(end, wrist)), 9);
    return {
      end,
      solids: [
        ...taper(shoulder, joint, 5, 4.2, SKIN),
        ...taper(joint, wrist, 4.2, 3, SKIN),
        ...taper(tip ? end : wrist, fingers, 3.6, tip ? 2.6 : 4, SKIN),
        ...(tip ? taper(wrist, end, 3, 3.4, SKIN) : []),
        ...taper(shoulder, sleeve, 6.2, 5.6, TOP),
      ],
    };
  };
  const leg = ({ at, bend, tip }: Limb, side: 1 | -1) => {
    const hip = add(hips, pelvis[2], side * 8.5);
    const { joint, end } = reach(hip, at, bend ?? add(pelvis[1], pelvis[2], side * 0.15), LEG);
    const shin = unit(minus(end, joint));
    const ahead = unit(minus(joint, between(hip, end)));
    const isStanding = end[1] < ANKLE + 1 && shin[1] < -0.3;
    // Who lies on the back faces the ceiling: the feet then point away from the head.
    const facing = add(pelvis[1], pelvis[0], -0.01);
    const flat = unit([facing[0], 0, facing[2] + side * 0.12]);
    const toes = unit(tip ?? (isStanding ? flat : add(ahead, shin, 0.5)));
    const sole = unit(add(shin, toes, -dot(shin, toes)));
    const heel = add(add(end, sole, 4), toes, -3);
    return {
      joint,
      end,
      solids: [
        ...taper(hip, joint, 9.2, 6.4, TROUSERS),
        ...taper(joint, between(joint, end, 0.35), 6.2, 6.2, TROUSERS),
        ...taper(between(joint, end, 0.35), end, 6.2, 4.2, TROUSERS),
        ...taper(heel, add(add(end, sole, 4.6), toes, 15), 4.2, 3.4, SHOE),
        ...taper(add(end, sole, 1), add(add(end, sole, 3.5), toes, 8), 4.2, 3.8, SHOE),
      ],
    };
  };
  const [rightArm, leftArm] = [arm(pose.hands[0], 1), arm(pose.hands[1], -1)];
  const [rightLeg, leftLeg] = [leg(pose.feet[0], 1), leg(pose.feet[1], -1)];
  return {
    solids: [
      ...torso(pose, spine),
      ...head(neck, chest, pose.head ?? [0]),
      ...rightArm.solids,
      ...leftArm.solids,
      ...rightLeg.solids,
      ...leftLeg.solids,
    ],
    hands: [rightArm.end, leftArm.end],
    knees: [rightLeg.joint, leftLeg.joint],
    feet: [rightLeg.end, leftLeg.end],
  };
};
