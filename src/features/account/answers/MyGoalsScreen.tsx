import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { editOnboardingProfile } from '../../../api/account/onboarding';
import { translate as translateNow } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { GOAL_OPTIONS, toggleAnswer } from '../../../lib/account/assessmentOptions';
import { closePage } from '../../../navigation/closePage';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { useKeepScreenOpen } from '../../../navigation/useKeepScreenOpen';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { TextField } from '../../../ui/fields/TextField';
import { RecoverShell } from '../../../ui/recover/RecoverShell';
import { GroupHeader } from '../../../ui/settings/plain/GroupHeader';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';
import { useMeasureUnits } from '../../../ui/useMeasureUnits';
import { AnswerChips } from './AnswerChips';
import { AnswersForm } from './AnswersForm';
import { goalWeightText, readGoalWeight } from './goalWeight';
import { saveAnswers } from './saveAnswers';
import { type AnswersToEdit, readAnswersAnew } from './useAnswersToEdit';
import { useOwnChanges } from './useOwnChanges';

type MyGoalsScreenProps = NativeStackScreenProps<MoreRoutes, 'MyGoals'>;

export function MyGoalsScreen({ navigation, route }: MyGoalsScreenProps) {
  const translate = useTranslate();
  return (
    <RecoverShell title={translate('ui.more.myGoals.title')} centered onBack={navigation.goBack}>
      <AnswersForm loadError={translate('ui.more.myGoals.loadError')}>
        {(answers) => <GoalsForm answers={answers} navigation={navigation} route={route} />}
      </AnswersForm>
    </RecoverShell>
  );
}

type GoalsFormProps = MyGoalsScreenProps & { answers: AnswersToEdit };

function GoalsForm({ answers, navigation, route }: GoalsFormProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const cache = useQueryClient();
  const measures = useMeasureUnits();
  // What stands in the field would mean another weight if the member's unit changed meanwhile.
  const [unit] = useState(measures.weightUnit);
  const { changesTo, change, isChanged } = useOwnChanges(answers);
  const [typed, setTyped] = useState<string>();
  useKeepScreenOpen(isChanged || typed !== undefined);
  const { goals = [] } = { ...answers, ...changesTo(answers) };
  const weight = typed ?? goalWeightText(answers.targetWeightKg, unit);
  const [error, setError] = useState<string | null>(null);

  const { mutate: send, isPending } = useMutation({
    mutationFn: async (weight: AnswersToEdit) => {
      const changes = { ...changesTo(await readAnswersAnew(cache)), ...weight };
      return saveAnswers(cache, () => editOnboardingProfile(changes));
    },
    onSuccess: () => closePage({ navigation, route }),
    onError: (failure) =>
      showFailure(
        failure,
        translateNow('ui.more.myGoals.saveErrorTitle'),
        translateNow('ui.more.myGoals.saveErrorBody'),
      ),
  });

  const save = () => {
    const read = readGoalWeight(weight, unit, answers.targetWeightKg);
    setError('error' in read ? translate(read.error) : null);
    if (!('error' in read)) send(read);
  };

  const older = goals.filter((goal) => !GOAL_OPTIONS.some((option) => option === goal));
  return (
    <>
      <Text style={styles.intro}>{translate('ui.more.myGoals.intro')}</Text>
      <AnswerChips
        title={translate('ui.more.myGoals.goalsHeader')}
        options={[...GOAL_OPTIONS, ...older]}
        chosen={goals}
        onPress={(goal) => change({ goals: toggleAnswer(goals, goal) })}
      />
      <GroupHeader>{translate('ui.more.myGoals.goalWeight')}</GroupHeader>
      <Card>
        <TextField
          label={translate('ui.more.myGoals.targetWeightLabel', { unit })}
          accessibilityLabel={translate('ui.more.myGoals.goalWeight')}
          placeholder={translate('ui.more.myGoals.noTarget')}
          inputMode="decimal"
          value={weight}
          error={error}
          onChangeText={setTyped}
        />
      </Card>
      <Button
        label={translate('ui.more.myGoals.save')}
        disabled={goals.length === 0}
        loading={isPending}
        onPress={save}
      />
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({ intro: { ...typography.bodySmall, color: colors.textSecondary } }),
);
