import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Edge } from 'react-native-safe-area-context';
import { useTranslate } from '../../../../../i18n/useTranslate';
import { speechAvailable } from '../../../../../platform/speech';
import { Icon } from '../../../../../ui/Icon';
import { RecoverShell } from '../../../../../ui/recover/RecoverShell';
import { Text } from '../../../../../ui/text/Text';
import { spacing, themed, typography, useTheme } from '../../../../../ui/theme/theme';
import { CountedBar, CountedText } from '../Counted';
import { useProgress } from '../createProgress';
import { minutesAndSeconds } from '../minutesAndSeconds';
import { PlayerControls } from '../PlayerControls';
import { VoiceSwitch } from '../VoiceSwitch';
import { BreathingFigure } from './BreathingFigure';
import type { Breathing } from './useBreathing';

const EDGES: readonly Edge[] = ['top', 'bottom'];

export function BreathingRun({ breathing, onLeave }: { breathing: Breathing; onLeave: () => void }) {
  const styles = useStyles();
  const translate = useTranslate();
  const [ending, setEnding] = useState(false);
  const { pattern, minutes, progress, paused, voice } = breathing;
  const total = minutes * 60;
  const index = useProgress(progress, ({ idx }) => idx);
  const phase = pattern.phases[index];
  return (
    <RecoverShell
      edges={EDGES}
      title={pattern.name}
      subtitle={translate('ui.recover.guidedBreathing.sessionSubtitle', { minutes })}
      onBack={() => setEnding(true)}
      footer={
        <PlayerControls
          player="guidedBreathing"
          progress={progress}
          paused={paused}
          onPause={breathing.togglePause}
          ending={ending}
          onEnding={setEnding}
          onEnd={() => {
            if (!breathing.end()) onLeave();
          }}
        />
      }
    >
      <View style={styles.progress}>
        <View style={styles.ends}>
          <CountedText
            progress={progress}
            text={({ elapsed }) =>
              translate('ui.recover.guidedBreathing.elapsed', { time: minutesAndSeconds(elapsed) })
            }
            style={styles.quiet}
          />
          <CountedText
            progress={progress}
            text={({ elapsed }) =>
              translate('ui.recover.guidedBreathing.remaining', { time: minutesAndSeconds(total - elapsed) })
            }
            style={styles.quiet}
          />
        </View>
        <CountedBar progress={progress} share={({ elapsed }) => elapsed / total} />
      </View>
      <BreathingFigure breathing={breathing} />
      <Text style={styles.cue}>{phase && pattern.cues[phase.label]}</Text>
      <Text style={styles.text}>{translate('ui.recover.guidedBreathing.sitComfortably')}</Text>
      <PhaseStrip phases={pattern.phases} current={index} />
      <Text style={styles.quiet}>{translate('ui.content.recover.breathingSafety')}</Text>
      {speechAvailable && (
        <VoiceSwitch
          on={voice}
          label={translate(
            voice ? 'ui.recover.guidedBreathing.voiceOn' : 'ui.recover.guidedBreathing.voiceOff',
          )}
          onPress={breathing.toggleVoice}
        />
      )}
    </RecoverShell>
  );
}

type PhaseStripProps = { phases: Breathing['pattern']['phases']; current: number };

function PhaseStrip({ phases, current }: PhaseStripProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={styles.strip}>
      {phases.map(({ label, seconds }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a pattern may hold the same phase twice and never changes
        <View key={index} style={styles.phase}>
          {index > 0 && <Icon name="chevron-right" size={14} color={colors.textMuted} />}
          <Text style={[styles.quiet, index === current && styles.current]}>
            {translate('ui.recover.guidedBreathing.phaseStep', {
              label: translate(`ui.recover.guidedBreathing.phaseLabel${label}`),
              seconds,
            })}
          </Text>
        </View>
      ))}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    progress: { gap: spacing.xs },
    ends: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      columnGap: spacing.md,
    },
    quiet: { ...typography.meta, color: colors.textSecondary },
    cue: { ...typography.h3, color: colors.textPrimary, textAlign: 'center' },
    text: { ...typography.bodySmall, color: colors.textSecondary, textAlign: 'center' },
    strip: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: spacing.xs },
    phase: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
    current: { color: colors.textPrimary },
  }),
);
