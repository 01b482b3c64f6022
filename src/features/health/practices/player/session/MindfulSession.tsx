import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Edge } from 'react-native-safe-area-context';
import { useTranslate } from '../../../../../i18n/useTranslate';
import { formatMmSs } from '../../../../../lib/dates/clockTimes';
import { BackChip } from '../../../../../ui/buttons/BackChip';
import { Card } from '../../../../../ui/cards/Card';
import { BrandMark } from '../../../../../ui/marks/BrandMark';
import { SafeArea } from '../../../../../ui/screen/SafeArea';
import { useScreenFrame } from '../../../../../ui/screen/screenFrame';
import { Heading } from '../../../../../ui/text/Heading';
import { Text } from '../../../../../ui/text/Text';
import { spacing, themed, typography } from '../../../../../ui/theme/theme';
import { type GuidedRoutine, routineSeconds, wholeMinutes } from '../../content/guidedRoutine';
import { CountedBar, CountedText } from '../Counted';
import { useProgress } from '../createProgress';
import { PulseLogo } from '../PulseLogo';
import { positionIn } from './sessionProgress';
import type { GuidedSession } from './useGuidedSession';

const EDGES: readonly Edge[] = ['top', 'bottom'];

type MindfulSessionProps = {
  routine: GuidedRoutine;
  session: GuidedSession;
  controls: ReactNode;
  onBack: () => void;
};

/** Made to be heard: what is said also stands here. */
export function MindfulSession({ routine, session, controls, onBack }: MindfulSessionProps) {
  const screenFrame = useScreenFrame();
  const styles = useStyles();
  const translate = useTranslate();
  const { steps, title, description, safetyBody } = routine;
  const { progress, paused } = session;
  const step = steps[useProgress(progress, (now) => now.step)];
  const seconds = routineSeconds(routine);
  return (
    <SafeArea edges={EDGES} style={screenFrame.screen}>
      <ScrollView
        style={screenFrame.room}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[screenFrame.column, screenFrame.body, styles.column]}
      >
        <View style={styles.header}>
          <BackChip label={translate('ui.recover.guidedSession.back')} onPress={onBack} />
          <BrandMark size={34} withName />
        </View>
        <Text style={styles.quiet}>{translate('ui.recover.guidedSession.mindfulCaption')}</Text>
        <View style={styles.titles}>
          <Heading level={1} size="h1">
            {title}
          </Heading>
          <Text style={styles.description}>{description}</Text>
        </View>
        <PulseLogo />
        <View style={styles.titles}>
          <Heading size="h2" style={styles.step}>
            {step?.title}
          </Heading>
          <CountedText
            progress={progress}
            text={(now) =>
              translate(
                paused
                  ? 'ui.recover.guidedSession.mindfulProgressPaused'
                  : 'ui.recover.guidedSession.mindfulProgress',
                { elapsed: formatMmSs(positionIn(steps, now)), total: wholeMinutes(seconds) },
              )
            }
            style={styles.text}
          />
        </View>
        <CountedBar progress={progress} share={(now) => positionIn(steps, now) / seconds} />
        <Card style={styles.card}>
          <Text style={styles.quiet}>{translate('ui.recover.guidedSession.whatYoureHearing')}</Text>
          <Text style={styles.heard}>
            {translate('ui.recover.guidedSession.quotedInstruction', { instruction: step?.instruction })}
          </Text>
        </Card>
        <Text style={styles.quiet}>{safetyBody}</Text>
        <Text style={styles.quiet}>{translate('ui.recover.guidedSession.pauseOrFinish')}</Text>
      </ScrollView>
      <View style={[screenFrame.column, styles.footer]}>{controls}</View>
    </SafeArea>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    column: { paddingTop: spacing.sm },
    header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    titles: { gap: spacing.xs },
    step: { textAlign: 'center' },
    description: { ...typography.bodySmall, color: colors.textSecondary },
    text: { ...typography.bodySmall, color: colors.textSecondary, textAlign: 'center' },
    card: { gap: spacing.sm },
    heard: { ...typography.body, color: colors.textPrimary },
    quiet: { ...typography.meta, color: colors.textSecondary },
    footer: { gap: spacing.sm, paddingVertical: spacing.sm },
  }),
);
