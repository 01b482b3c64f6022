import type { MoreRoutes, RecoverRoutes, TodayRoutes, TrainRoutes } from '../../navigation/tabRoutes';

/**
 * Routes whose screen is still to come: they all open the same page. A finished screen leaves this list for
 * its stack, and the list goes with the last one.
 */
export const notBuiltYet = {
  Today: [],
  Train: [],
  Recover: [],
  More: ['LanguageSelection'],
} satisfies {
  Today: (keyof TodayRoutes)[];
  Train: (keyof TrainRoutes)[];
  Recover: (keyof RecoverRoutes)[];
  More: (keyof MoreRoutes)[];
};
