import { translate } from '../../../i18n/translate';
import { createSearchMatcher } from '../../../lib/createSearchMatcher';
import type { IconName } from '../../../ui/Icon';
import { BREATHING_PATTERNS } from './content/breathingPatterns';
import type { GuidedRoutine } from './content/guidedRoutine';
import { GUIDED_ROUTINES } from './content/guidedRoutines';
import { visibleYogaPrograms } from './content/yogaPrograms';

export const PRACTICE_FILTERS = ['All', 'Yoga', 'Breathing', 'Mobility'] as const;
export type PracticeFilter = (typeof PRACTICE_FILTERS)[number];

export type PracticeCard = {
  key: string;
  category: GuidedRoutine['category'];
  tag: string;
  title: string;
  meta: string;
  blurb: string;
  icon: IconName;
  opens: { routineId: string } | { patternId: string };
};

/** Stands above the others, with a picture. */
const FEATURED = 'gentle-yoga';

const tagOf = ({ kind, level }: GuidedRoutine) => {
  if (kind === 'yoga') return translate('ui.recover.yogaLibrary.tagYoga', { level: level.toUpperCase() });
  return translate(
    kind === 'mobility' ? 'ui.recover.yogaLibrary.tagMobility' : 'ui.recover.yogaLibrary.tagMindful',
  );
};

const ICONS = { yoga: 'flower', mobility: 'activity', mindful: 'brain' } satisfies Record<
  GuidedRoutine['kind'],
  IconName
>;

const fromRoutine = (routine: GuidedRoutine): PracticeCard => ({
  key: routine.id,
  category: routine.category,
  tag: tagOf(routine),
  title: routine.title,
  meta: routine.meta,
  blurb: routine.kind === 'yoga' ? translate('ui.recover.yogaLibrary.yogaBlurb') : routine.description,
  icon: ICONS[routine.kind],
  opens: { routineId: routine.id },
});

const breathingCard = (): PracticeCard => ({
  key: 'breathing-easy',
  category: 'Breathing',
  tag: translate('ui.recover.yogaLibrary.tagBreathing'),
  title: BREATHING_PATTERNS[0].name,
  meta: translate('ui.recover.yogaLibrary.breathingMeta'),
  blurb: translate('ui.recover.yogaLibrary.breathingBlurb'),
  icon: 'wind',
  opens: { patternId: BREATHING_PATTERNS[0].id },
});

const allCards = () => {
  const [yoga, ...others] = GUIDED_ROUTINES.map(fromRoutine);
  return yoga ? [yoga, breathingCard(), ...others] : [];
};

/** What the library shows for a filter and a search, in the language of the moment. */
export const findPractices = (filter: PracticeFilter, search: string) => {
  const matches = createSearchMatcher(search);
  const cards = allCards().filter(
    ({ category, title, meta, blurb, tag }) =>
      (filter === 'All' || filter === category) && matches(title, meta, blurb, tag),
  );
  return {
    programs: visibleYogaPrograms(false).filter(
      ({ title, description }) =>
        (filter === 'All' || filter === 'Yoga') && matches(title, description, 'yoga program'),
    ),
    featured: cards.find(({ key }) => key === FEATURED),
    others: cards.filter(({ key }) => key !== FEATURED),
  };
};
