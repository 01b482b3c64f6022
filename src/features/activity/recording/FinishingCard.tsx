import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ActivityInput, refreshActivities } from '../../../api/activity/activities';
import { extractErrorMessage } from '../../../api/http/errors';
import { translate as translateNow } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatKm } from '../../../lib/measures';
import { clock } from '../../../platform/clock';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { Eyebrow } from '../../../ui/cards/Eyebrow';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { TextField } from '../../../ui/fields/TextField';
import { Text } from '../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../ui/theme/theme';
import { useIsShown } from '../../../ui/useIsShown';
import { useMeasureUnits } from '../../../ui/useMeasureUnits';
import { formatDateTime } from '../activityFormat';
import { KIND_TEXTS } from '../kindTexts';
import { finishedActivity, MAX_NOTES_LENGTH } from './finishedActivity';
import { climbText, rateText, timeText } from './LiveFigures';
import type { Recording } from './recording';
import { sendFinished } from './sendFinished';

/** Saves a recording; it stays on the phone until the server has it or the member discards it. */
const useSaveActivity = (recording: Recording) => {
  const cache = useQueryClient();
  const { show: showToast } = useToast();
  const texts = KIND_TEXTS[recording.kind];
  const isShown = useIsShown();
  return useMutation({
    // The card also goes when the member discards the recording, whose place another one takes then.
    mutationFn: ({ activity, id }: { activity: ActivityInput; id: number }) =>
      sendFinished(activity, () => !isShown.current && recording.current().id === id),
    onSuccess: (saved, { id }) => {
      if (!saved) return;
      refreshActivities(cache);
      showToast(translateNow(texts.saved), 'success');
      // The member may have given this one up and be out on the next.
      if (recording.current().id === id) recording.discard();
    },
    onError: (error) => showToast(extractErrorMessage(error, translateNow(texts.saveError)), 'error'),
  });
};

/** What has been recorded, with a last word of the member's own. */
export function FinishingCard({ recording }: { recording: Recording }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { distanceUnit: unit } = useMeasureUnits();
  const [distanceText, setDistanceText] = useState('');
  const [notes, setNotes] = useState('');
  const [error, setError] = useState<string | null>(null);
  const { mutate: save, isPending } = useSaveActivity(recording);

  const { kind } = recording;
  const texts = KIND_TEXTS[kind];
  // Nothing of a recording changes any more once it is finished.
  const state = recording.current();
  const isManual = state.mode === 'manual';

  const onSave = () => {
    const { activity, error: fault } = finishedActivity(
      recording,
      { distanceText, notes, unit },
      translate,
      clock.now(),
    );
    setError(fault ?? null);
    if (activity) save({ activity, id: state.id });
  };

  return (
    <Card style={styles.card}>
      <View>
        <Eyebrow>{formatDateTime(new Date(state.startedAt ?? clock.now()))}</Eyebrow>
        <Text role="heading" aria-level={2} style={styles.title}>
          {translate(texts.title)}
          {!isManual && ` · ${formatKm(state.readout.distanceM, unit)}`}
        </Text>
      </View>
      {isManual ? (
        <TextField
          label={translate('ui.train.activityTracker.distanceField', { unit })}
          placeholder={translate('ui.train.activityTracker.distancePlaceholder')}
          keyboardType="decimal-pad"
          value={distanceText}
          onChangeText={setDistanceText}
          error={error}
        />
      ) : (
        <View style={styles.figures}>
          <Figure label={translate('ui.train.activityTracker.duration')} value={timeText(state)} />
          <Figure label={translate(texts.average)} value={rateText(kind, state, unit)} />
          <Figure label={translate('ui.train.activityTracker.elevation')} value={climbText(state)} />
          {kind === 'run' && state.splits.length > 0 && (
            <Text style={styles.hint}>{translate('ui.train.activityTracker.splitsAbove')}</Text>
          )}
          {error && (
            <Text role="alert" style={styles.error}>
              {error}
            </Text>
          )}
        </View>
      )}
      <TextField
        label={translate('ui.train.activityTracker.notesLabel')}
        placeholder={translate('ui.train.activityTracker.notesPlaceholder')}
        maxLength={MAX_NOTES_LENGTH}
        multiline
        value={notes}
        onChangeText={setNotes}
      />
      <View style={styles.buttons}>
        <Button
          variant="secondary"
          label={translate('ui.train.activityTracker.discard')}
          onPress={recording.discard}
          style={styles.button}
        />
        <Button label={translate(texts.save)} loading={isPending} onPress={onSave} style={styles.button} />
      </View>
      <Text style={styles.hint}>{translate(texts.savedHistory)}</Text>
    </Card>
  );
}

function Figure({ label, value }: { label: string; value: string }) {
  const styles = useStyles();
  return (
    <View style={styles.figure}>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.md },
    title: { ...typography.h2, color: colors.textPrimary },
    figures: { gap: spacing.sm },
    figure: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.md },
    label: { ...typography.body, color: colors.textSecondary },
    value: { fontFamily: fonts.displayBold, fontSize: 17, lineHeight: 24, fontVariant: ['tabular-nums'] },
    hint: { ...typography.meta, color: colors.textMuted },
    error: { ...typography.bodySmall, color: colors.dangerText },
    buttons: { flexDirection: 'row', gap: spacing.sm },
    button: { flex: 1 },
  }),
);
