import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { updateHealthAnswers } from '../../../api/account/onboarding';
import { extractErrorMessage } from '../../../api/http/errors';
import { translate as translateNow } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import {
  INJURIES,
  isHeartCondition,
  needsHealthConsent,
  toggleAnswer,
} from '../../../lib/account/assessmentOptions';
import { BRAND_NAME } from '../../../lib/brand';
import { closePage } from '../../../navigation/closePage';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { useKeepScreenOpen } from '../../../navigation/useKeepScreenOpen';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { CheckboxField } from '../../../ui/fields/CheckboxField';
import { RecoverShell } from '../../../ui/recover/RecoverShell';
import { GroupHeader } from '../../../ui/settings/plain/GroupHeader';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { forgetSwaps } from '../../workout/swaps';
import { AnswerChips } from './AnswerChips';
import { AnswersForm } from './AnswersForm';
import { ConditionRows } from './ConditionRows';
import { healthAnswersToEdit } from './healthAnswers';
import { SafetyPause } from './SafetyPause';
import { saveAnswers } from './saveAnswers';
import { type AnswersToEdit, readAnswersAnew } from './useAnswersToEdit';
import { useOwnChanges } from './useOwnChanges';

type HealthSafetyScreenProps = NativeStackScreenProps<MoreRoutes, 'HealthSafety'>;

export function HealthSafetyScreen({ navigation, route }: HealthSafetyScreenProps) {
  const translate = useTranslate();
  const toast = useToast();
  const [isPaused, setIsPaused] = useState(false);
  const saved = (mustPause: boolean) => {
    if (mustPause) return setIsPaused(true);
    toast.show(translateNow('ui.more.healthSafety.saved'), 'success');
    closePage({ navigation, route });
  };
  return (
    <RecoverShell title={translate('ui.more.healthSafety.title')} centered onBack={navigation.goBack}>
      {isPaused ? (
        <SafetyPause onDone={navigation.goBack} />
      ) : (
        <AnswersForm loadError={translate('ui.more.healthSafety.loadError')}>
          {(answers) => <HealthForm answers={answers} onSaved={saved} onLeave={navigation.goBack} />}
        </AnswersForm>
      )}
    </RecoverShell>
  );
}

type HealthFormProps = {
  answers: AnswersToEdit;
  onSaved: (mustPause: boolean) => void;
  onLeave: () => void;
};

function HealthForm({ answers, onSaved, onLeave }: HealthFormProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const toast = useToast();
  const cache = useQueryClient();
  const stored = healthAnswersToEdit(answers);
  const { changesTo, change, isChanged } = useOwnChanges(stored);
  useKeepScreenOpen(isChanged);
  const { medicalConditions, injuries, consented } = { ...stored, ...changesTo(stored) };

  const needsConsent = needsHealthConsent({ medicalConditions, injuries });
  const { mutate: save, isPending } = useMutation({
    mutationFn: async () => {
      const now = healthAnswersToEdit(await readAnswersAnew(cache));
      const { consented: healthDataConsent, ...given } = { ...now, ...changesTo(now) };
      // Withdrawn on another phone: the form, which knows by now, asks for it again.
      if (needsHealthConsent(given) && !healthDataConsent) return null;
      return saveAnswers(cache, () =>
        updateHealthAnswers({ ...given, healthDataConsent: needsHealthConsent(given) }),
      );
    },
    onSuccess: (saved) => {
      if (!saved) return;
      forgetSwaps();
      onSaved(saved.safetyOutcome === 'pause');
    },
    onError: (failure) =>
      toast.show(extractErrorMessage(failure, translateNow('ui.more.healthSafety.saveError')), 'error'),
  });

  const wasSkipped = Boolean(answers.healthDataSkippedAt);
  const conditionsTitle = translate('ui.more.healthSafety.conditionsHeader');
  return (
    <>
      <Text style={styles.text}>
        {translate(wasSkipped ? 'ui.more.healthSafety.introSkipped' : 'ui.more.healthSafety.intro')}
      </Text>
      <GroupHeader>{conditionsTitle}</GroupHeader>
      <View role="group" aria-label={conditionsTitle} style={styles.options}>
        <ConditionRows
          chosen={medicalConditions}
          onChange={(chosen) => change({ medicalConditions: chosen })}
        />
      </View>
      {medicalConditions.some(isHeartCondition) && (
        <Text role="alert" aria-live="polite" style={styles.warning}>
          {translate('ui.more.healthSafety.heartWarning')}
        </Text>
      )}
      <AnswerChips
        title={translate('ui.more.healthSafety.injuriesHeader')}
        options={INJURIES}
        chosen={injuries}
        variant="outlined"
        onPress={(injury) => change({ injuries: toggleAnswer(injuries, injury) })}
      />
      {needsConsent && (
        <Card style={styles.consent}>
          <CheckboxField
            checked={consented}
            onChange={(next) => change({ consented: next })}
            label={translate('ui.more.healthSafety.consentLabel', { brand: BRAND_NAME })}
          >
            <Text style={styles.consentText}>
              {translate('ui.more.healthSafety.consentText', { brand: BRAND_NAME })}
            </Text>
          </CheckboxField>
          <Text style={styles.note}>{translate('ui.more.healthSafety.consentNote')}</Text>
        </Card>
      )}
      <Button
        label={translate('ui.more.healthSafety.save')}
        disabled={needsConsent && !consented}
        loading={isPending}
        onPress={() => save()}
      />
      <Button
        variant="secondary"
        label={translate(wasSkipped ? 'ui.more.healthSafety.skipForNow' : 'ui.more.healthSafety.cancel')}
        disabled={isPending}
        onPress={onLeave}
      />
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    text: { ...typography.bodySmall, color: colors.textSecondary },
    options: { gap: spacing.sm },
    warning: { ...typography.bodySmall, color: colors.warningText },
    consent: { gap: spacing.sm },
    consentText: { ...typography.bodySmall, color: colors.textPrimary },
    note: { ...typography.meta, color: colors.textSecondary },
  }),
);
