import type { SharingFlags } from '../../../src/api/account/sharing';
import { formatList } from '../../frame/formatList';
import type { Db } from '../../store/database';
import { seenBy } from '../requests/access';

const AREAS: Record<keyof SharingFlags, string> = {
  steps: 'steps',
  foodLogs: 'meals',
  sleepRecovery: 'sleep',
  workouts: 'workouts',
  bodyProgress: 'measurements',
};

/** What a demo professional answers, whatever they are asked: who they are, and what they see of the member. */
export const standInReply = (db: Db, memberId: string, professionalId: string) => {
  const seen = seenBy(db, memberId, professionalId);
  const areas = (Object.keys(AREAS) as (keyof SharingFlags)[]).filter((area) => seen?.[area]);
  return [
    "This is an automatic reply: I'm a demo professional, so nobody reads your messages.",
    areas.length
      ? `You share your ${formatList(areas.map((area) => AREAS[area]))} with me.`
      : "I can't see any of your data.",
    'For anything about your health, please ask a doctor.',
  ].join(' ');
};
