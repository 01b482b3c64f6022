import { useMutation } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ActivityInput } from '../../../api/activity/activities';
import { extractErrorMessage } from '../../../api/http/errors';
import { translate as translateNow } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { MAX_TEXT_LENGTH } from '../../../lib/maxTextLength';
import { formatKm } from '../../../lib/measures/measures';
import { clock } from '../../../platform/clock';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { Eyebrow } from '../../../ui/cards/Eyebrow';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { TextField } from '../../../ui/fields/TextField';
import { ErrorText } from '../../../ui/text/ErrorText';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../ui/theme/theme';
import { useMeasureUnits } from '../../../ui/useMeasureUnits';
import { formatDateTime } from '../activityFormat';
import { KIND_TEXTS } from '../kindTexts';
import { isRefused, unsentActivities } from '../unsent/unsentActivities';
import { useWaitingActivities } from '../unsent/useWaitingActivities';
import { askToDiscard } from './askToDiscard';
import { finishedActivity } from './finishedActivity';
import { climbText, rateText, timeText } from './LiveFigures';
import type { Recording } from './recording';
import { useRecording } from './useRecording';

/** What has been recorded, with a last word of the member's own. */
export function FinishingCard({ recording }: { recording: Recording }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { kind } = recording;
  const texts = KIND_TEXTS[kind];
  const measures = useMeasureUnits();
  // What stands in the field would mean another distance if the member's unit changed meanwhile.
  const [unit] = useState(measures.distanceUnit);
  const [distanceText, setDistanceText] = useState('');
  const [notes, setNotes] = useState('');
  const [error, setError] = useState<string | null>(null);
  const { show: showToast } = useToast();
  const { mutate: save, isPending } = useMutation({
    mutationFn: unsentActivities.save,
    onError: (failure) => {
      if (isRefused(failure)) showToast(extractErrorMessage(failure, translateNow(texts.saveError)), 'error');
      else showToast(translateNow(whereItWaits()));
    },
  });

  // Nothing else of a recording changes any more once it is finished.
  const isManual = useRecording(recording, ({ mode }) => mode === 'manual');
  const state = recording.current();
  const start = { kind, startedAt: new Date(state.startedAt ?? clock.now()).toISOString() };
  const isWaiting = useWaitingActivities(kind).some(({ startedAt }) => startedAt === start.startedAt);
  const whereItWaits = () =>
    unsentActivities.unstored().some(({ startedAt }) => startedAt === start.startedAt)
      ? 'ui.cycle.log.saveError'
      : 'ui.components.offlineSyncNotice.couldNotReach';

  const finished = () => finishedActivity(recording, { distanceText, notes, unit }, translate, clock.now());

  const onSave = () => {
    const { activity, error: fault } = finished();
    setError(fault ?? null);
    if (activity) save(activity);
  };

  const onArrival = useEffectEvent((saved: ActivityInput) => {
    const { activity } = finished();
    // It may have waited for the network while the member wrote on.
    const isAll = activity?.notes === saved.notes && activity?.distanceMeters === saved.distanceMeters;
    if (saved.startedAt === start.startedAt && isAll) recording.discard();
  });
  useEffect(() => unsentActivities.onArrival(onArrival), []);

  const discard = () => {
    unsentActivities.giveUp(start);
    recording.discard();
  };

  return (
    <Card style={styles.card}>
      <View>
        <Eyebrow>{formatDateTime(new Date(state.startedAt ?? clock.now()))}</Eyebrow>
        <Heading size="h2">
          {isManual
            ? translate(texts.title)
            : `${translate(texts.title)} · ${formatKm(state.readout.distanceM, unit)}`}
        </Heading>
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
          <ErrorText text={error} />
          {error && (
            <Button
              variant="secondary"
              label={translate('ui.train.activityTracker.trackManuallyInstead')}
              onPress={() => {
                setError(null);
                recording.trackManually();
              }}
            />
          )}
        </View>
      )}
      <TextField
        label={translate('ui.train.activityTracker.notesLabel')}
        placeholder={translate('ui.train.activityTracker.notesPlaceholder')}
        maxLength={MAX_TEXT_LENGTH.activityNotes}
        multiline
        value={notes}
        onChangeText={setNotes}
      />
      <View style={styles.buttons}>
        <Button
          variant="secondary"
          label={translate('ui.train.activityTracker.discard')}
          onPress={() => askToDiscard(recording, discard)}
          style={styles.button}
        />
        <Button label={translate(texts.save)} loading={isPending} onPress={onSave} style={styles.button} />
      </View>
      <Text style={styles.hint}>{translate(isWaiting ? whereItWaits() : texts.savedHistory)}</Text>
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
    figures: { gap: spacing.sm },
    figure: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.md },
    label: { ...typography.body, color: colors.textSecondary },
    value: { fontFamily: fonts.displayBold, fontSize: 17, lineHeight: 24, fontVariant: ['tabular-nums'] },
    hint: { ...typography.meta, color: colors.textMuted },
    buttons: { flexDirection: 'row', gap: spacing.sm },
    button: { flex: 1 },
  }),
);
