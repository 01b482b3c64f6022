import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatMmSs } from '../../../lib/dates/clockTimes';
import { LearnMoreLink } from '../../../ui/learnMore/LearnMoreLink';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../ui/theme/theme';
import type { SessionExerciseItem } from '../sessionExercises';
import { groupMembers, supersetLabel } from '../supersets';

type SupersetProps = { exercises: readonly SessionExerciseItem[]; index: number };

/** Above the current exercise: when to rest. */
export function SupersetPill({ exercises, index }: SupersetProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const number = groupMembers(exercises, index).length;
  if (number < 2) return null;
  const group = exercises[index]?.supersetGroup;
  return (
    <View style={styles.pill}>
      <Text style={styles.pillText}>
        {number === 2
          ? translate('ui.train.activeWorkout.supersetRestBoth', { group })
          : translate('ui.train.activeWorkout.supersetRestAll', { group, number })}
      </Text>
    </View>
  );
}

/** Below it: the order of the round. */
export function SupersetOrder({ exercises, index, defaultRest }: SupersetProps & { defaultRest: number }) {
  const styles = useStyles();
  const translate = useTranslate();
  const members = groupMembers(exercises, index);
  if (members.length < 2) return null;
  const joiner = ` ${translate('ui.train.activeWorkout.thenJoiner')} `;
  return (
    <View style={styles.order}>
      <Text style={styles.text}>
        {translate('ui.train.activeWorkout.supersetDo', {
          order: members.map((member) => supersetLabel(exercises, member)).join(joiner),
          rest: formatMmSs(exercises[members[0] ?? index]?.restSeconds ?? defaultRest),
        })}
      </Text>
      <LearnMoreLink topic="supersets" />
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    pill: {
      alignSelf: 'flex-start',
      paddingHorizontal: 12,
      paddingVertical: 6,
      borderRadius: radius.pill,
      backgroundColor: colors.aiAccentSoft,
    },
    pillText: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.aiText },
    order: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.sm },
    text: { ...typography.meta, color: colors.textSecondary },
  }),
);
