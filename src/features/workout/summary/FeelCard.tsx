import { StyleSheet, View } from 'react-native';
import type { SessionFeel, SessionSummary } from '../../../api/training/workoutSessions';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Card } from '../../../ui/cards/Card';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography } from '../../../ui/theme/theme';
import { useSessionFeel } from './useSessionFeel';

const CHOICES: { feel: SessionFeel; label: TextKey }[] = [
  { feel: 'easy', label: 'ui.train.workoutComplete.feelEasy' },
  { feel: 'about_right', label: 'ui.train.workoutComplete.feelAboutRight' },
  { feel: 'hard', label: 'ui.train.workoutComplete.feelHard' },
];

/** Asks how the workout felt. A second press on the answer takes it back. */
export function FeelCard({ sessionId, summary }: { sessionId: string; summary: SessionSummary }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { chosen, choose, isFirst } = useSessionFeel(sessionId, summary);
  const question = translate('ui.train.workoutComplete.feelQuestion');
  return (
    <Card style={styles.card}>
      <View style={styles.heading}>
        <Heading>{question}</Heading>
        <Text style={styles.note}>{translate('ui.train.workoutComplete.optional')}</Text>
      </View>
      <View role="radiogroup" aria-label={question} style={styles.choices}>
        {CHOICES.map(({ feel, label }) => {
          const selected = feel === chosen;
          return (
            <PressSurface
              key={feel}
              role="radio"
              selected={selected}
              onPress={() => choose(feel)}
              radius={radius.md}
              pressedOpacity={0.85}
              style={[styles.choice, selected && styles.chosen]}
              contentStyle={styles.choiceContent}
            >
              <Text style={[styles.label, selected && styles.chosenLabel]}>{translate(label)}</Text>
            </PressSurface>
          );
        })}
      </View>
      <Text style={styles.note}>
        {translate(isFirst ? 'ui.train.workoutComplete.feelFirstNote' : 'ui.train.workoutComplete.feelNote')}
      </Text>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    heading: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: spacing.sm },
    note: { ...typography.meta, color: colors.textSecondary },
    choices: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    choice: { flexGrow: 1, minWidth: 88, borderWidth: 1, borderColor: colors.outlineVariant },
    chosen: { borderColor: colors.accent, backgroundColor: colors.accent },
    choiceContent: {
      minHeight: touch.min,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: spacing.sm,
    },
    label: { fontFamily: fonts.bodySemi, fontSize: 15, textAlign: 'center', color: colors.textPrimary },
    chosenLabel: { color: colors.textOnAccent },
  }),
);
