/**
 * Makes in the list as it is `now` the changes that were made on this phone to the list as it was `shown`. Lists are sent
 * whole: without what another phone has added meanwhile, one would delete it.
 */
export const mergeListChanges = <Value>(
  now: readonly Value[],
  shown: readonly Value[],
  changed: readonly Value[],
): Value[] => [
  ...now.filter((value) => changed.includes(value) || !shown.includes(value)),
  ...changed.filter((value) => !now.includes(value) && !shown.includes(value)),
];
