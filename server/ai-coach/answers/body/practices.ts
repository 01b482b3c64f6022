import { memberCalendar } from '../../../frame/memberCalendar';
import type { AnswerHandler, Asker } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { say } from '../../say';
import type { Quantity } from '../time/quantity';
import { tellOverTime } from '../time/tellOverTime';

const TYPES = [
  { type: 'yoga', isNamed: createPhraseMatcher({ english: 'yoga', hindi: 'yog' }) },
  { type: 'breathing', isNamed: createPhraseMatcher({ english: 'breathing, breath, pranayama, pranayam' }) },
  {
    type: 'mindfulness',
    isNamed: createPhraseMatcher({
      english: 'meditation, meditate, meditated, mindfulness',
      hindi: 'dhyan, dhyaan',
    }),
  },
];

const practicesOf = ({ db, member, question }: Asker): Quantity => {
  const { dateAt, startOf, spanOf } = memberCalendar(member());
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
export const practices: AnswerHandler = (asker) => tellOverTime(asker, practicesOf(asker));
