import { memberDays } from '../../../frame/memberDays';
import type { Answer, Asker } from '../../asker';
import { whetherItSays } from '../../question';
import { say } from '../../say';
import { overTime } from '../time/overTime';
import type { Quantity } from '../time/quantity';

const TYPES = [
  { type: 'yoga', isNamed: whetherItSays({ english: 'yoga', hindi: 'yog' }) },
  { type: 'breathing', isNamed: whetherItSays({ english: 'breathing, breath, pranayama, pranayam' }) },
  {
    type: 'mindfulness',
    isNamed: whetherItSays({
      english: 'meditation, meditate, meditated, mindfulness',
      hindi: 'dhyan, dhyaan',
    }),
  },
];

const practicesOf = ({ db, member, question }: Asker): Quantity => {
  const { dateAt, startOf, spanOf } = memberDays(member());
  const named = TYPES.find(({ isNamed }) => isNamed(question))?.type;
  return {
    kind: 'practice',
    name: named === 'yoga' ? 'Yoga' : named ? `Minutes of ${named}` : 'Yoga or breathing',
    did: 'You practised for',
    sort: 'done',
    one: 'session',
    many: 'sessions',
    text: (minutes) => `${Math.round(minutes)} min`,
    between: (first, last) =>
      db.mindfulnessLogs
        .between(member().id, startOf(first), spanOf(last)[1])
        .filter(({ type }) => !named || type === named)
        .map(({ loggedAt, durationMinutes }) => ({ date: dateAt(loggedAt), value: durationMinutes })),
    source: say`You find yoga and guided breathing under Recovery.`,
  };
};

/** How often and how long they have done yoga, breathed or meditated. */
export const practices: Answer = (asker) => overTime(asker, practicesOf(asker));
