import type { SessionExerciseItem } from './sessionExercises';

type Grouped = Pick<SessionExerciseItem, 'supersetGroup'>;

/** The places of everything that is done by turns with the exercise at this place, itself included. */
export const groupMembers = (list: readonly Grouped[], index: number): number[] => {
  const group = list[index]?.supersetGroup;
  return group ? [...list.keys()].filter((place) => list[place]?.supersetGroup === group) : [index];
};

/** A1, A2, B1; null outside a superset. */
export const supersetLabel = (list: readonly Grouped[], index: number): string | null => {
  const group = list[index]?.supersetGroup;
  return group ? `${group}${groupMembers(list, index).indexOf(index) + 1}` : null;
};

/** Null once all 26 are in use. */
export const nextFreeLetter = (list: readonly Grouped[]): string | null =>
  [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'].find((letter) =>
    list.every(({ supersetGroup }) => supersetGroup !== letter),
  ) ?? null;

/**
 * Where to go after a working set, and whether to rest first. A superset goes from one exercise to the next
 * without a rest, and begins again after one.
 */
export const afterWorkingSet = (
  list: readonly Pick<SessionExerciseItem, 'supersetGroup' | 'targetSets'>[],
  index: number,
  setsLoggedAt: (place: number) => number,
): { nextIndex: number; rest: boolean } => {
  const members = groupMembers(list, index);
  if (members.length < 2) return { nextIndex: index, rest: true };
  const unfinished = members.filter((place) => {
    const row = list[place];
    return row && setsLoggedAt(place) < row.targetSets;
  });
  const following = unfinished.find((place) => place > index);
  if (following !== undefined) return { nextIndex: following, rest: false };
  return { nextIndex: unfinished[0] ?? index, rest: true };
};
