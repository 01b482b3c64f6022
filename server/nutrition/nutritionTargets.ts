import { area } from '../frame/area';
import { notFound } from '../frame/failures';
import { targetsOf } from './targets';

export const nutritionTargets = area('/nutrition/targets', ({ get, member, today, db }) => {
  get('/', () => {
    const targets = targetsOf(db, member().id, today(member()));
    if (!targets) throw notFound('We know too little about you to work out your targets.');
    return targets;
  });
});
