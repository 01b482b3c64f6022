import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { isDone } from '../../../../lib/countdown';
import { formatMmSs } from '../../../../lib/dates/clockTimes';
import { clock } from '../../../../platform/clock';
import { LabelSurface } from '../../../../ui/buttons/LabelSurface';
import { Icon } from '../../../../ui/Icon';
import { fonts, radius, spacing, themed, useTheme } from '../../../../ui/theme/theme';
import { type CookTimer, pressedTimer } from './cookTimer';
import { useCookTimer } from './useCookTimer';

type TimerPillProps = { stepSeconds: number; timer: CookTimer; onChange: (timer: CookTimer) => void };

const useTimerTexts = (timer: CookTimer, stepSeconds: number) => {
  const translate = useTranslate();
  const time = formatMmSs(timer ? timer.secondsLeft : stepSeconds);
  if (!timer) {
    const label = translate('ui.fuel.recipeCookMode.startTimer', { time });
    return { label, spoken: label };
  }
  if (isDone(timer)) {
    return {
      label: translate('ui.fuel.recipeCookMode.timesUp'),
      spoken: translate('ui.fuel.recipeCookMode.timerDoneA11y'),
    };
  }
  return timer.endsAt === null
    ? {
        label: translate('ui.fuel.recipeCookMode.timerResume', { time }),
        spoken: translate('ui.fuel.recipeCookMode.resumeTimerA11y', { time }),
      }
    : {
        label: translate('ui.fuel.recipeCookMode.timerPause', { time }),
        spoken: translate('ui.fuel.recipeCookMode.pauseTimerA11y', { time }),
      };
};

/** Ticks by itself, so that nothing around it is drawn anew. */
export function TimerPill({ stepSeconds, timer, onChange }: TimerPillProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const current = useCookTimer(timer);
  const { label, spoken } = useTimerTexts(current, stepSeconds);
  const isOver = !!current && isDone(current);
  return (
    <LabelSurface
      label={label}
      aria-label={spoken}
      mark={<Icon name="clock" size={24} color={isOver ? colors.warningText : colors.successText} />}
      onPress={() => onChange(pressedTimer(timer, stepSeconds, clock.now().getTime()))}
      radius={radius.pill}
      pressedOpacity={0.8}
      style={[styles.pill, isOver && styles.overPill]}
      contentStyle={styles.content}
      labelStyle={[styles.label, isOver && styles.overLabel]}
    />
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    // Pressed with a knuckle, and read from the other end of the kitchen.
    pill: { alignSelf: 'flex-start', minHeight: 64, backgroundColor: colors.successSoft },
    content: { gap: 12, paddingHorizontal: spacing.lg },
    label: {
      fontFamily: fonts.bodyBold,
      fontSize: 22,
      lineHeight: 28,
      fontVariant: ['tabular-nums'],
      color: colors.successText,
    },
    overPill: { backgroundColor: colors.warningSoft },
    overLabel: { color: colors.warningText },
  }),
);
