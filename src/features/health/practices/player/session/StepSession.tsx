import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../../i18n/useTranslate';
import { speechAvailable } from '../../../../../platform/speech';
import { PressSurface } from '../../../../../ui/buttons/PressSurface';
import { Card } from '../../../../../ui/cards/Card';
import { Icon } from '../../../../../ui/Icon';
import { RecoverShell } from '../../../../../ui/recover/RecoverShell';
import { Heading } from '../../../../../ui/text/Heading';
import { Text } from '../../../../../ui/text/Text';
import { useTextScale } from '../../../../../ui/theme/textScale';
import { fonts, radius, spacing, themed, touch, typography, useTheme } from '../../../../../ui/theme/theme';
import { type GuidedRoutine, routineSeconds, wholeMinutes } from '../../content/guidedRoutine';
import { PracticeArt } from '../../PracticeArt';
import { CountedBar, CountedText } from '../Counted';
import { useProgress } from '../createProgress';
import { minutesAndSeconds } from '../minutesAndSeconds';
import { VoiceSwitch } from '../VoiceSwitch';
import { positionIn } from './sessionProgress';
import type { GuidedSession } from './useGuidedSession';

type StepSessionProps = {
  routine: GuidedRoutine;
  session: GuidedSession;
  controls: ReactNode;
  onBack: () => void;
};

/** Yoga and mobility: one pose after the other, to be read from the mat. */
export function StepSession({ routine, session, controls, onBack }: StepSessionProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { kind, steps, title } = routine;
  const { progress, paused, voice } = session;
  // The picture makes way for the pose and its time where they are written larger.
  const hasPicture = useTextScale() < 1.25;
  const isMobility = kind === 'mobility';
  const index = useProgress(progress, ({ step }) => step);
  const step = steps[index];
  const next = steps[index + 1];
  const total = routineSeconds(routine);
  const skipLabel = translate(
    isMobility ? 'ui.recover.guidedSession.skipStep' : 'ui.recover.guidedSession.skipPose',
  );

  return (
    <RecoverShell
      edges={['top', 'bottom']}
      title={title}
      subtitle={translate(
        isMobility ? 'ui.recover.guidedSession.subtitleStep' : 'ui.recover.guidedSession.subtitlePose',
        { current: index + 1, total: steps.length },
      )}
      onBack={onBack}
      footer={controls}
    >
      <View style={styles.progress}>
        <CountedBar progress={progress} share={(now) => positionIn(steps, now) / total} />
        <View style={styles.ends}>
          <CountedText
            progress={progress}
            text={(now) =>
              translate('ui.recover.guidedSession.elapsed', {
                time: minutesAndSeconds(positionIn(steps, now)),
              })
            }
            style={styles.quiet}
          />
          <CountedText
            progress={progress}
            text={(now) =>
              translate('ui.recover.guidedSession.remaining', {
                time: minutesAndSeconds(total - positionIn(steps, now)),
              })
            }
            style={styles.quiet}
          />
        </View>
      </View>
      {hasPicture && <PracticeArt height={150} icon={isMobility ? 'activity' : 'flower'} />}
      <Card style={styles.card}>
        <View style={styles.ends}>
          <Text style={styles.caption}>
            {translate(
              isMobility ? 'ui.recover.guidedSession.currentStep' : 'ui.recover.guidedSession.currentPose',
            )}
          </Text>
          <CountedText
            progress={progress}
            text={({ remaining }) =>
              translate(
                paused ? 'ui.recover.guidedSession.timeLeftPaused' : 'ui.recover.guidedSession.timeLeft',
                { time: minutesAndSeconds(remaining) },
              )
            }
            style={styles.left}
          />
        </View>
        <Heading size="h1" aria-live="polite" style={styles.step}>
          {step?.title}
        </Heading>
        <Text style={styles.instruction}>{step?.instruction}</Text>
        {step?.easier && (
          <Text style={styles.quiet}>
            {translate('ui.recover.guidedSession.easierOption', { option: step.easier })}
          </Text>
        )}
      </Card>
      <View style={styles.ends}>
        {speechAvailable && (
          <VoiceSwitch
            on={voice}
            label={translate(
              voice ? 'ui.recover.guidedSession.voiceOn' : 'ui.recover.guidedSession.voiceOff',
            )}
            onPress={session.toggleVoice}
          />
        )}
        <PressSurface
          once
          aria-label={skipLabel}
          onPress={session.skip}
          radius={radius.sm}
          pressedOpacity={0.7}
          contentStyle={styles.skip}
        >
          <Text style={styles.skipLabel}>{skipLabel}</Text>
          <Icon name="chevron-right" size={18} color={colors.accentText} />
        </PressSurface>
      </View>
      <Text style={styles.next}>
        {next
          ? translate('ui.recover.guidedSession.upNext', {
              title: next.title,
              minutes: wholeMinutes(next.seconds),
            })
          : translate('ui.recover.guidedSession.lastOne')}
      </Text>
      <Text style={styles.quiet}>{translate('ui.recover.guidedSession.stayComfortable')}</Text>
    </RecoverShell>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    progress: { gap: spacing.xs },
    ends: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      columnGap: spacing.md,
    },
    quiet: { ...typography.meta, flexShrink: 1, color: colors.textSecondary },
    card: { gap: spacing.sm },
    caption: { ...typography.caption, color: colors.accentText },
    step: { fontSize: 28, lineHeight: 34 },
    left: {
      fontFamily: fonts.mono,
      fontSize: 24,
      lineHeight: 32,
      fontVariant: ['tabular-nums'],
      color: colors.accentText,
    },
    instruction: { ...typography.body, color: colors.textPrimary },
    skip: { flexDirection: 'row', alignItems: 'center', minHeight: touch.min },
    skipLabel: { ...typography.label, color: colors.accentText },
    next: { ...typography.label, color: colors.textPrimary },
  }),
);
