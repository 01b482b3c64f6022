/** How a demo professional treats whoever writes to them. Each has one manner, which their profile tells. */
export type Manner = {
  says: string;
  /** Null for whoever never replies. */
  answer: 'accepted' | 'declined' | null;
  answersAfterMinutes: number;
  /** So long after accepting they have no approved fee. */
  noFeeForMinutes?: number;
  /** So long after accepting they take no messages. */
  awayForMinutes?: number;
  /** Whoever writes to them. */
  blocks?: true;
  /** What they do to the first session that somebody books with them. */
  firstSession?: 'moves' | 'cancels';
  /** Only so long before a session do they say where it takes place. */
  placeMinutesBefore?: number;
};

const A_DAY = 24 * 60;
const SOON = 0.5;

export const MANNERS = {
  accepts: { says: 'accepts within a minute', answer: 'accepted', answersAfterMinutes: SOON },
  'thinks it over': { says: 'accepts after a day', answer: 'accepted', answersAfterMinutes: A_DAY },
  'asks to move': {
    says: 'accepts within a minute, and asks to move the first session a minute after it was booked',
    answer: 'accepted',
    answersAfterMinutes: SOON,
    firstSession: 'moves',
  },
  cancels: {
    says: 'accepts within a minute, and cancels the first session a minute after it was booked',
    answer: 'accepted',
    answersAfterMinutes: SOON,
    firstSession: 'cancels',
  },
  'adds the link late': {
    says: 'accepts within a minute, and adds the link an hour before a session',
    answer: 'accepted',
    answersAfterMinutes: SOON,
    placeMinutesBefore: 60,
  },
  declines: { says: 'declines within a minute', answer: 'declined', answersAfterMinutes: SOON },
  'never replies': { says: 'never replies', answer: null, answersAfterMinutes: 0 },
  'has no fee yet': {
    says: 'accepts within a minute, but has no approved fee until a day later',
    answer: 'accepted',
    answersAfterMinutes: SOON,
    noFeeForMinutes: A_DAY,
  },
  'is away': {
    says: 'accepts within a minute, and then takes no messages for a day',
    answer: 'accepted',
    answersAfterMinutes: SOON,
    awayForMinutes: A_DAY,
  },
  blocks: {
    says: 'accepts within a minute, and blocks whoever writes to them',
    answer: 'accepted',
    answersAfterMinutes: SOON,
    blocks: true,
  },
} satisfies Record<string, Manner>;
