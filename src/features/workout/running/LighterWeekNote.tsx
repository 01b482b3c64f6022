import { memo } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { useLightWeek } from '../../suggestions/useLightWeek';
import { useIsAfterBreak } from '../usePreviousSets';

type LighterWeekNoteProps = { workoutId: string; sessionId: string; style: ViewStyle };

/** For the lighter week that the member has said yes to, and for whoever is offered the weights of before a long break. */
export const LighterWeekNote = memo(function LighterWeekNote({
  workoutId,
  sessionId,
  style,
}: LighterWeekNoteProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const isLightWeek = useLightWeek() !== null;
  const isAfterBreak = useIsAfterBreak(workoutId, sessionId);
  if (!isLightWeek && !isAfterBreak) return null;
  return (
    <View style={[styles.card, style]}>
      <Icon name="battery" size={18} color={colors.accent} />
      {isAfterBreak ? (
        <Text style={styles.text}>{translate('ui.train.activeWorkout.afterBreak')}</Text>
      ) : (
        <Text style={styles.text}>
          <Text style={styles.title}>{translate('ui.train.activeWorkout.lightWeekTitle')}</Text>{' '}
          {translate('ui.train.activeWorkout.lightWeekBody')}
        </Text>
      )}
    </View>
  );
});

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: {
      flexDirection: 'row',
      gap: spacing.sm,
      paddingHorizontal: 12,
      paddingVertical: spacing.sm,
      borderRadius: radius.md,
      backgroundColor: colors.accentSoft,
    },
    text: { ...typography.bodySmall, flex: 1, color: colors.textPrimary },
    title: { fontFamily: fonts.bodyBold },
  }),
);
