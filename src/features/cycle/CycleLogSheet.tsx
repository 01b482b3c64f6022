import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { toggled } from '../../lib/toggled';
import { Button } from '../../ui/buttons/Button';
import { BottomSheet } from '../../ui/dialogs/BottomSheet';
import { useToast } from '../../ui/dialogs/ToastProvider';
import { Chip } from '../../ui/fields/Chip';
import { TextField } from '../../ui/fields/TextField';
import { ErrorText } from '../../ui/text/ErrorText';
import { Text } from '../../ui/text/Text';
import { spacing, themed, typography } from '../../ui/theme/theme';
import { type CycleDayLog, cleanDay, FLOWS, MOODS, NOTE_MAX_CHARS, SYMPTOMS } from './diary/cycleDoc';
import { FLOW_LABEL, MOOD_LABEL, SYMPTOM_LABEL, shortDate } from './diary/cycleTexts';

type CycleLogSheetProps = {
  /** The sheet is open as long as there is one. */
  day: string | null;
  today: string;
  log: CycleDayLog | undefined;
  onClose: () => void;
  /** Null clears the day. Gives whether the diary was saved. */
  onSave: (day: string, log: CycleDayLog | null) => Promise<boolean>;
};

type Opening = { day: string; log: CycleDayLog | undefined };

export function CycleLogSheet({ day, today, log, onClose, onSave }: CycleLogSheetProps) {
  const translate = useTranslate();
  const toast = useToast();
  const [openDay, setOpenDay] = useState<string | null>(null);
  // The log as it was when the sheet opened. A save that fails takes the diary back to it, but not her choices.
  const [opening, setOpening] = useState<Opening | null>(null);
  if (day !== openDay) {
    setOpenDay(day);
    if (day) setOpening({ day, log });
  }
  const open = useRef<Opening | null>(null);
  useEffect(() => {
    open.current = day ? opening : null;
    return () => {
      open.current = null;
    };
  }, [day, opening]);

  const save = async (from: Opening, next: CycleDayLog | null) => {
    const saved = await onSave(from.day, next);
    // Closed before the phone had answered, perhaps for another day.
    if (open.current === from) {
      if (saved) onClose();
    } else if (!saved) {
      toast.show(translate('ui.cycle.log.saveError'), 'error');
    }
    return saved;
  };

  return (
    <BottomSheet
      visible={day !== null}
      title={opening && opening.day !== today ? shortDate(opening.day) : translate('ui.cycle.log.logToday')}
      closeIcon
      onClose={onClose}
      scroll={false}
    >
      {opening && <DayLogForm log={opening.log} onSave={(next) => save(opening, next)} />}
    </BottomSheet>
  );
}

type DayLogFormProps = {
  log: CycleDayLog | undefined;
  onSave: (log: CycleDayLog | null) => Promise<boolean>;
};

function DayLogForm({ log, onSave }: DayLogFormProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const [flow, setFlow] = useState(log?.flow);
  const [symptoms, setSymptoms] = useState(log?.symptoms ?? []);
  const [mood, setMood] = useState(log?.mood);
  const [note, setNote] = useState(log?.note ?? '');
  const [saving, setSaving] = useState(false);
  const [failed, setFailed] = useState(false);

  const save = async (next: CycleDayLog | null) => {
    setSaving(true);
    setFailed(false);
    const saved = await onSave(next);
    setSaving(false);
    setFailed(!saved);
  };

  return (
    <>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.choices}
        contentContainerStyle={styles.choicesContent}
      >
        <Section title={translate('ui.cycle.log.flow')}>
          {FLOWS.map((value) => (
            <Chip
              key={value}
              label={translate(FLOW_LABEL[value])}
              selected={flow === value}
              onPress={() => setFlow(flow === value ? undefined : value)}
            />
          ))}
        </Section>
        <Section title={translate('ui.cycle.log.symptoms')}>
          {SYMPTOMS.map((value) => (
            <Chip
              key={value}
              label={translate(SYMPTOM_LABEL[value])}
              selected={symptoms.includes(value)}
              onPress={() => setSymptoms(toggled(symptoms, value))}
            />
          ))}
        </Section>
        <Section title={translate('ui.cycle.log.mood')}>
          {MOODS.map((value) => (
            <Chip
              key={value}
              label={translate(MOOD_LABEL[value])}
              selected={mood === value}
              onPress={() => setMood(mood === value ? undefined : value)}
            />
          ))}
        </Section>
        <TextField
          label={translate('ui.cycle.log.note')}
          placeholder={translate('ui.cycle.log.notePlaceholder')}
          value={note}
          onChangeText={setNote}
          maxLength={NOTE_MAX_CHARS}
          multiline
        />
      </ScrollView>
      {/* Always in sight: on a bad morning two taps are enough. */}
      <View style={styles.footer}>
        <ErrorText aria-live="polite" text={failed ? translate('ui.cycle.log.saveError') : null} />
        <Button
          label={translate('ui.cycle.log.save')}
          loading={saving}
          onPress={() => save(cleanDay({ flow, period: log?.period, symptoms, mood, note }))}
        />
        {log && (
          <Button
            variant="text"
            label={translate('ui.cycle.log.clearDay')}
            disabled={saving}
            onPress={() => save(null)}
          />
        )}
      </View>
    </>
  );
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.section}>
      <Text role="heading" aria-level={3} style={styles.sectionTitle}>
        {title}
      </Text>
      <View style={styles.chips}>{children}</View>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    choices: { flexGrow: 0, flexShrink: 1 },
    choicesContent: { gap: spacing.md, paddingHorizontal: spacing.md, paddingBottom: spacing.md },
    section: { gap: spacing.sm },
    sectionTitle: { ...typography.label, color: colors.textSecondary },
    chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    footer: {
      gap: spacing.xs,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.sm,
      borderTopWidth: 1,
      borderTopColor: colors.outlineVariant,
    },
  }),
);
