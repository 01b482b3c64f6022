import { Eyebrow } from '../cards/Eyebrow';
import { Pill, type PillTone } from '../cards/Pill';
import { EmptyState } from '../screen/EmptyState';
import { ErrorState } from '../screen/ErrorState';
import { SectionHeader } from '../screen/SectionHeader';
import { Skeleton } from '../screen/Skeleton';
import { SkeletonCard } from '../screen/SkeletonCard';
import { Sample, SampleRow, useSampleText } from './Sample';

const PILLS: [PillTone, string][] = [
  ['neutral', 'Draft'],
  ['accent', 'New'],
  ['success', 'On track'],
  ['warning', 'Due soon'],
  ['danger', 'Missed'],
  ['ai', 'Suggested'],
  ['info', 'Beta'],
];
const nothing = () => {};

export function StatesSection() {
  const say = useSampleText();
  return (
    <>
      <Sample name="ErrorState">
        <ErrorState onRetry={nothing} />
      </Sample>
      <Sample name="ErrorState, own message, nothing to retry">
        <ErrorState message={say('This recipe is no longer available.')} />
      </Sample>
      <Sample name="EmptyState">
        <EmptyState
          title={say('No routines yet')}
          subtitle={say('Put your favourite exercises together and start them with one tap.')}
          actionLabel={say('Create a routine')}
          onAction={nothing}
        />
      </Sample>
      <Sample name="EmptyState, title only">
        <EmptyState title={say('Nothing planned')} />
      </Sample>
      <Sample name="SkeletonCard, 2, 0 and 4 lines">
        <SkeletonCard />
        <SkeletonCard lines={0} />
        <SkeletonCard lines={4} />
      </Sample>
      <Sample name="Skeleton">
        <Skeleton />
        <Skeleton width={64} height={64} borderRadius={32} />
      </Sample>
      <Sample name="Eyebrow">
        <Eyebrow>{say('This week')}</Eyebrow>
      </Sample>
      <Sample name="SectionHeader">
        <SectionHeader title={say('Recent workouts')} />
      </Sample>
      <Sample name="SectionHeader, with an action">
        <SectionHeader title={say('Recent workouts')} action={{ label: say('See all'), onPress: nothing }} />
      </Sample>
      <Sample name="SectionHeader, a long one">
        <SectionHeader
          title={say('Everything you have logged since the beginning of the month')}
          action={{ label: say('See all'), onPress: nothing }}
        />
      </Sample>
      <Sample name="Pill">
        <SampleRow>
          {PILLS.map(([tone, label]) => (
            <Pill key={tone} tone={tone} label={say(label)} />
          ))}
        </SampleRow>
        <SampleRow>
          {PILLS.map(([tone, label]) => (
            <Pill key={tone} tone={tone} label={say(label)} icon="sparkles" />
          ))}
        </SampleRow>
      </Sample>
    </>
  );
}
