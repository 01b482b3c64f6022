/**
 * A list as it is `now`, with what was put in and taken out on this phone since it was `shown` here. Lists are sent whole:
 * without what another phone has added meanwhile, one would delete it.
 */
export const withOwnChanges = <Value>(
  now: readonly Value[],
  shown: readonly Value[],
  changed: readonly Value[],
): Value[] => [
  ...now.filter((value) => changed.includes(value) || !shown.includes(value)),
  ...changed.filter((value) => !now.includes(value) && !shown.includes(value)),
];
