import { StyleSheet, View } from 'react-native';
import type { DueDose } from '../../../api/reminders/medications';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Pill } from '../../../ui/cards/Pill';
import { Icon, type IconName } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { useTextScale } from '../../../ui/theme/textScale';
import { radius, restOfLine, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import { dueStatusLabel, dueStatusTone } from './dueStatus';

type DoseRowProps = {
  dose: DueDose;
  icon: IconName;
  title: string;
  detail?: string;
  spoken: string;
  onPress: () => void;
};

export function DoseRow({ dose, icon, title, detail, spoken, onPress }: DoseRowProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const flexBasis = WORDS_WIDTH * useTextScale();
  return (
    <PressSurface
      role="button"
      aria-label={spoken}
      onPress={onPress}
      radius={radius.sm}
      pressedOpacity={0.85}
      style={styles.row}
      contentStyle={styles.content}
    >
      <Icon name={icon} size={20} color={colors.pink} />
      <View style={styles.facts}>
        <View style={[styles.lines, { flexBasis }]}>
          <Text style={styles.title}>{title}</Text>
          {detail && <Text style={styles.detail}>{detail}</Text>}
        </View>
        <Pill label={dueStatusLabel(dose)} tone={dueStatusTone(dose)} />
      </View>
      <Icon name="chevron-right" size={20} color={colors.textMuted} />
    </PressSurface>
  );
}

/** What a name and a time need; beside a status on a narrow screen they would be broken. */
const WORDS_WIDTH = 140;

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { minHeight: touch.min },
    content: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: spacing.sm },
    // With larger text the status goes below the name, not into a column of letters.
    facts: {
      flex: 1,
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: spacing.sm,
    },
    lines: { ...restOfLine, gap: 2 },
    title: { ...typography.h3, color: colors.textPrimary },
    detail: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
