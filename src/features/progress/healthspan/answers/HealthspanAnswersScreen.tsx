import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { saveAndRefresh } from '../../../../api/cache/saveAndRefresh';
import {
  fetchHealthspan,
  HEALTHSPAN_KEY,
  healthspanQuery,
  saveHealthspanAnswers,
} from '../../../../api/progress/healthspan';
import { translate as translateNow } from '../../../../i18n/translate';
import { useTranslate } from '../../../../i18n/useTranslate';
import { closePage } from '../../../../navigation/closePage';
import type { ProgressRoutes } from '../../../../navigation/tabRoutes';
import { Button } from '../../../../ui/buttons/Button';
import { showFailure } from '../../../../ui/dialogs/showFailure';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { SkeletonCard } from '../../../../ui/screen/SkeletonCard';
import { Text } from '../../../../ui/text/Text';
import { themed, typography } from '../../../../ui/theme/theme';
import { type AnswersForm, answersOf, exercises, formOf, ownAnswers } from './answersForm';
import { Question } from './Question';

const useSaveAnswers = () => {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async (own: AnswersForm) => {
      // All of them are sent: those that nobody has touched here may be newer from another phone.
      const { answers: stored } = await fetchHealthspan();
      const answers = answersOf({ ...formOf(stored), ...own });
      if (answers) await saveAndRefresh(cache, [HEALTHSPAN_KEY], () => saveHealthspanAnswers(answers));
    },
    // Also for a member who has left the page: they believe it saved.
    onError: (error) =>
      showFailure(
        error,
        translateNow('ui.progress.healthspanAnswers.saveErrorTitle'),
        translateNow('ui.progress.healthspanAnswers.saveErrorBody'),
      ),
  });
};

/** The answers as the server first gave them, with what the member has chosen since, or before it came, on top. */
const useAnswersForm = () => {
  const { data, isPending } = useQuery(healthspanQuery());
  const [stored, setStored] = useState<AnswersForm>();
  const [chosen, setChosen] = useState<AnswersForm>({});
  if (!stored && data) setStored(formOf(data.answers));
  const choose = (answer: AnswersForm) => setChosen((current) => ({ ...current, ...answer }));
  const form = { ...stored, ...chosen };
  return { form, own: ownAnswers(form, chosen), choose, isPending };
};

type HealthspanAnswersScreenProps = NativeStackScreenProps<ProgressRoutes, 'HealthspanAnswers'>;

/** What no device measures and the estimates need all the same. */
export function HealthspanAnswersScreen({ navigation, route }: HealthspanAnswersScreenProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { form, own, choose, isPending } = useAnswersForm();
  const { mutate, isPending: isSaving } = useSaveAnswers();
  const leave = () => closePage({ navigation, route });
  return (
    <ScreenContainer
      title={translate('ui.progress.healthspanAnswers.title')}
      subtitle={translate('ui.progress.healthspanAnswers.subtitle')}
      onBack={navigation.goBack}
    >
      {isPending ? (
        <SkeletonCard lines={5} />
      ) : (
        <>
          <Question name="frequency" answer={form.frequency} onAnswer={choose} />
          {exercises(form) && (
            <>
              <Question name="intensity" answer={form.intensity} onAnswer={choose} />
              <Question name="duration" answer={form.duration} onAnswer={choose} />
            </>
          )}
          <Question name="smoking" answer={form.smoking} onAnswer={choose} />
          <Question name="bpMedication" answer={form.bpMedication} onAnswer={choose} sideBySide />
          <Text style={styles.note}>{translate('ui.progress.healthspanAnswers.privacyNote')}</Text>
          <Button
            label={translate('ui.progress.healthspanAnswers.saveAnswers')}
            disabled={!answersOf(form)}
            loading={isSaving}
            onPress={() => mutate(own, { onSuccess: leave })}
          />
        </>
      )}
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({ note: { ...typography.meta, color: colors.textMuted } }),
);
