import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logMindfulness, todayMindfulnessLogsQuery } from '../../../api/health/mindfulnessLogs';
import { useTranslate } from '../../../i18n/useTranslate';
import { MAX_TEXT_LENGTH } from '../../../lib/maxTextLength';
import { newId } from '../../../lib/newId';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { CardHeader } from '../../../ui/cards/CardHeader';
import { TextField } from '../../../ui/fields/TextField';
import { useEnterToNextField } from '../../../ui/fields/useEnterToNextField';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { LabeledInput } from './LabeledInput';
import { afterLogging, EMPTY_SESSION, type MindfulnessForm, sessionOf } from './mindfulnessForm';
import { showUnsavedLog } from './showUnsavedLog';

const useLogSession = () => {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: logMindfulness,
    // Also after a failure: what was saved while only its answer was lost has to show.
    onSettled: () => {
      void cache.invalidateQueries({ queryKey: todayMindfulnessLogsQuery().queryKey });
    },
    onError: showUnsavedLog,
  });
};

export function MindfulnessCard() {
  const styles = useStyles();
  const translate = useTranslate();
  const [form, setForm] = useState(EMPTY_SESSION);
  const { data: sessions = [] } = useQuery(todayMindfulnessLogsQuery());
  const { mutate, isPending } = useLogSession();
  // Sent again after an answer that was lost, also with a word more about it, it is the same session until its length changes.
  const id = useRef<string>(undefined);
  const edit = (part: Partial<MindfulnessForm>) => {
    if (part.durationMinutes !== undefined) id.current = undefined;
    setForm((current) => ({ ...current, ...part }));
  };
  const minutes = sessions.reduce((sum, { durationMinutes }) => sum + durationMinutes, 0);
  const session = sessionOf(form);
  const log = () => {
    if (!session) return;
    id.current ??= newId();
    mutate(
      { ...session, id: id.current },
      {
        onSuccess: () => {
          id.current = undefined;
          setForm((current) => afterLogging(current, form));
        },
      },
    );
  };
  const enterKey = useEnterToNextField(['duration', 'type', 'note']);
  return (
    <Card style={styles.card}>
      <View>
        <CardHeader title={translate('recover.mindfulness.title')} />
        <Text style={styles.note}>
          {minutes > 0
            ? translate('recover.mindfulness.loggedToday', { minutes })
            : translate('recover.mindfulness.prompt')}
        </Text>
      </View>
      <View style={styles.row}>
        <LabeledInput
          {...enterKey('duration')}
          label={translate('recover.mindfulness.duration')}
          unit="min"
          value={form.durationMinutes}
          onChange={(durationMinutes) => edit({ durationMinutes })}
        />
        <TextField
          {...enterKey('type')}
          label={translate('recover.mindfulness.typeOptional')}
          placeholder={translate('recover.mindfulness.typePlaceholder')}
          maxLength={MAX_TEXT_LENGTH.practiceNote}
          value={form.type}
          onChangeText={(text) => edit({ type: text })}
          containerStyle={styles.type}
        />
      </View>
      <TextField
        {...enterKey('note')}
        label={translate('recover.noteOptional')}
        maxLength={MAX_TEXT_LENGTH.practiceNote}
        value={form.note}
        onChangeText={(note) => edit({ note })}
      />
      <Button
        label={translate('recover.mindfulness.logSession')}
        disabled={!session}
        loading={isPending}
        onPress={log}
      />
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.md },
    note: { ...typography.meta, color: colors.textMuted },
    row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: spacing.sm },
    type: { flexGrow: 2, flexShrink: 1, flexBasis: 160, minWidth: 0 },
  }),
);
