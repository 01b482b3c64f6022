import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { View } from 'react-native';
import { currentPlanQuery } from '../../../api/training/plans';
import { programsQuery } from '../../../api/training/programs';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { SelectCard } from '../../../ui/fields/SelectCard';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { PageSpinner } from '../../../ui/screen/PageSpinner';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { useAdviceStyles } from './adviceStyles';

type OtherProgramsProps = {
  isDeciding: boolean;
  onChoose: (programId: string) => void;
  onCancel: () => void;
};

/** All that could be the plan instead of the present one. */
export function OtherPrograms({ isDeciding, onChoose, onCancel }: OtherProgramsProps) {
  const styles = useAdviceStyles();
  const translate = useTranslate();
  const [chosenId, setChosenId] = useState<string | null>(null);
  const { data: plan } = useQuery(currentPlanQuery());
  const { data: programs, isError, refetch } = useQuery(programsQuery());
  // One about food would leave a plan without workouts.
  const others = programs?.filter(({ id, workouts }) => id !== plan?.programId && workouts.length > 0);
  return (
    <Card style={styles.card}>
      <Heading size="h2">{translate('progress.whyChanged.chooseDifferent')}</Heading>
      <View
        role="radiogroup"
        aria-label={translate('progress.whyChanged.chooseDifferent')}
        style={styles.choices}
      >
        {others?.map(({ id, name, durationWeeks }) => (
          <SelectCard
            key={id}
            title={name}
            subtitle={translate('ui.progress.whyThisChanged.durationWeeks', { count: durationWeeks })}
            selected={id === chosenId}
            onPress={() => setChosenId(id)}
          />
        ))}
      </View>
      {!others && (isError ? <ErrorState onRetry={refetch} /> : <PageSpinner />)}
      {others?.length === 0 && <Text style={styles.text}>{translate('progress.whyChanged.noOthers')}</Text>}
      <Button
        label={translate('progress.whyChanged.confirmSwitch')}
        disabled={!chosenId}
        loading={isDeciding}
        onPress={() => chosenId && onChoose(chosenId)}
      />
      <Button variant="secondary" label={translate('common.cancel')} onPress={onCancel} />
    </Card>
  );
}
