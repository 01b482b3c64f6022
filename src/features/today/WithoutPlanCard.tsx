import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { myProgramsQuery } from '../../api/programs';
import { useTranslate } from '../../i18n/useTranslate';
import { openInTab } from '../../navigation/openInTab';
import { Button } from '../../ui/buttons/Button';
import { SkeletonCard } from '../../ui/screen/SkeletonCard';
import { workoutsDone } from '../train/programs/followedProgram';
import { ActionCard } from './ActionCard';

/** Whoever has stopped their plan goes on with a programme that they chose themselves, or finds one. */
export function WithoutPlanCard() {
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  const { data: programs, isPending } = useQuery(myProgramsQuery());
  if (isPending) return <SkeletonCard lines={3} />;
  const followed = programs?.find(({ status }) => status === 'active');
  if (!followed) {
    return (
      <ActionCard
        title={translate('ui.today.today.noWorkoutToday')}
        text={translate('ui.train.myPrograms.emptySubtitle')}
      >
        <Button
          size="compact"
          label={translate('ui.train.train.browsePrograms')}
          onPress={() => dispatch(openInTab('Train', 'ProgramsMarketplace'))}
        />
      </ActionCard>
    );
  }
  const { id: programId, name } = followed.program;
  return (
    <ActionCard
      highlighted
      eyebrow={translate('ui.today.today.nextAction')}
      title={name}
      text={workoutsDone(followed)}
    >
      <Button
        size="compact"
        label={translate('ui.train.train.continue')}
        accessibilityLabel={translate('ui.train.train.continueA11y', { name })}
        onPress={() => dispatch(openInTab('Train', 'ProgramProgress', { programId }))}
      />
    </ActionCard>
  );
}
