import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { type Countdown, isDone } from '../../../lib/countdown';
import { formatMmSs } from '../../../lib/dates/clockTimes';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { FittedText } from '../../../ui/text/FittedText';
import { spokenLabelProps } from '../../../ui/text/spokenLabelProps';
import { Text } from '../../../ui/text/Text';
import { elevation, fonts, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';

type RestPillProps = {
  rest: Countdown;
  caption?: string;
  onAddTime: (seconds: number) => void;
  onStart: () => void;
  onClose: () => void;
};

const STEP = 15;
/** All of it is large as it is, and has to stay in one row. */
const MOST = 1.2;

/** The rest as a bar above the controls of a workout: read from afar, used with one thumb. */
export function RestPill({ rest, caption, onAddTime, onStart, onClose }: RestPillProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const done = isDone(rest);
  const waiting = !done && rest.endsAt === null;
  const time = formatMmSs(rest.secondsLeft);
  const spokenTime = done
    ? translate('ui.components.restTimer.restDone')
    : translate('ui.components.restTimer.secondsLeft', { count: rest.secondsLeft });

  const main = done
    ? { label: translate('ui.components.restTimer.continue'), onPress: onClose }
    : waiting
      ? {
          label: translate('ui.components.restTimer.start'),
          spoken: translate('ui.components.restTimer.startRest'),
          onPress: onStart,
        }
      : {
          label: translate('ui.components.restTimer.skip'),
          spoken: translate('ui.components.restTimer.skipRest'),
          onPress: onClose,
        };

  return (
    <View style={[styles.pill, elevation(colors).floating, done && styles.donePill]}>
      <View style={styles.reading}>
        <FittedText maxFontSizeMultiplier={MOST} style={[styles.caption, done && styles.doneText]}>
          {done
            ? translate('ui.components.restTimer.restDone')
            : (caption ?? translate('ui.components.restTimer.rest'))}
        </FittedText>
        <FittedText
          {...spokenLabelProps(spokenTime, time)}
          maxFontSizeMultiplier={MOST}
          style={[styles.time, done && styles.doneText]}
        >
          {time}
        </FittedText>
      </View>
      {!done && (
        <>
          <PillButton
            label={translate('ui.components.restTimer.minus15Pill')}
            spoken={translate('ui.components.restTimer.lessRest')}
            onPress={() => onAddTime(-STEP)}
          />
          <PillButton
            label={translate('ui.components.restTimer.plus15')}
            spoken={translate('ui.components.restTimer.moreRest')}
            onPress={() => onAddTime(STEP)}
          />
        </>
      )}
      <PillButton main {...main} />
    </View>
  );
}

type PillButtonProps = { label: string; spoken?: string; main?: boolean; onPress: () => void };

function PillButton({ label, spoken = label, main = false, onPress }: PillButtonProps) {
  const styles = useStyles();
  return (
    <PressSurface
      aria-label={spoken}
      onPress={onPress}
      radius={radius.pill}
      ringOffset={1}
      pressedOpacity={0.8}
      style={[styles.button, main && styles.mainButton]}
      contentStyle={[styles.buttonContent, main && styles.mainContent]}
    >
      <Text maxFontSizeMultiplier={MOST} style={[styles.buttonLabel, main && styles.mainLabel]}>
        {label}
      </Text>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    pill: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      paddingVertical: 6,
      paddingLeft: spacing.md,
      paddingRight: spacing.sm,
      borderRadius: radius.sheet,
      borderWidth: 2,
      borderColor: colors.accent,
      backgroundColor: colors.surfaceRaised,
    },
    donePill: { borderColor: colors.success },
    reading: { flex: 1, minWidth: 0 },
    caption: { ...typography.caption, lineHeight: 16, color: colors.textSecondary },
    time: {
      fontFamily: fonts.mono,
      fontSize: 30,
      lineHeight: 34,
      fontVariant: ['tabular-nums'],
      color: colors.textPrimary,
    },
    doneText: { color: colors.successText },
    button: { minWidth: 52, minHeight: 52, backgroundColor: colors.surfaceHigh },
    mainButton: { minWidth: 76, backgroundColor: colors.primary },
    buttonContent: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 6 },
    mainContent: { paddingHorizontal: 14 },
    buttonLabel: { fontFamily: fonts.bodySemi, fontSize: 15, color: colors.textPrimary },
    mainLabel: { fontFamily: fonts.bodyBold, color: colors.onPrimary },
  }),
);
