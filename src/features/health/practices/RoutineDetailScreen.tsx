import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import type { RecoverRoutes } from '../../../navigation/tabRoutes';
import { ActionButton } from '../../../ui/recover/ActionButton';
import { RecoverShell } from '../../../ui/recover/RecoverShell';
import { SectionLabel } from '../../../ui/recover/SectionLabel';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { Fact, Facts } from '../cards/Facts';
import { getRoutine } from './content/getRoutine';
import { type GuidedRoutine, routineSeconds, wholeMinutes } from './content/guidedRoutine';
import { PracticeArt } from './PracticeArt';
import { NumberBadge, Panel } from './panels';
import { RoutineNotFound } from './RoutineNotFound';
import { SafetyCard } from './SafetyCard';

export function RoutineDetailScreen({
  navigation,
  route,
}: NativeStackScreenProps<RecoverRoutes, 'RoutineDetail'>) {
  const translate = useTranslate();
  const routine = getRoutine(route.params.routineId);
  if (!routine) return <RoutineNotFound of="routineDetail" />;
  const { id, kind, title, overviewLabel, safetyTitle, safetyBody } = routine;
  const minutes = wholeMinutes(routineSeconds(routine));
  const startLabel = {
    mobility: translate('ui.recover.routineDetail.startGuidedRoutine'),
    mindful: translate('ui.recover.routineDetail.startPractice', { minutes }),
    yoga: translate('ui.recover.routineDetail.startSession', { minutes }),
  }[kind];
  return (
    <RecoverShell
      title={kind === 'mobility' ? translate('ui.recover.routineDetail.mobilityTitle') : title}
      subtitle={overviewLabel}
      onBack={navigation.goBack}
      footer={
        <ActionButton
          icon="play"
          label={startLabel}
          onPress={() => navigation.navigate('GuidedSession', { routineId: id })}
          style={styles.start}
        />
      }
    >
      {kind === 'mobility' ? <StepByStep routine={routine} /> : <Overview routine={routine} />}
      <SafetyCard title={safetyTitle} body={safetyBody} />
    </RecoverShell>
  );
}

/** The mobility routine is read before it is begun: every instruction, and its easier option. */
function StepByStep({ routine }: { routine: GuidedRoutine }) {
  const styles = useStyles();
  const translate = useTranslate();
  const needs = routine.needs.charAt(0).toLowerCase() + routine.needs.slice(1);
  return (
    <>
      <Panel>
        <Heading>{translate('ui.recover.routineDetail.comfortZone')}</Heading>
        <Text style={styles.text}>{translate('ui.recover.routineDetail.youllNeed', { needs })}</Text>
        <Text style={styles.text}>{translate('ui.recover.routineDetail.noBouncing')}</Text>
      </Panel>
      <SectionLabel>{translate('ui.recover.routineDetail.stepByStep')}</SectionLabel>
      {routine.steps.map(({ title, instruction, easier, note, seconds }, index) => {
        const minutes = wholeMinutes(seconds);
        return (
          <Panel key={title}>
            <View style={styles.row}>
              <NumberBadge number={index + 1} />
              <Text style={[styles.title, styles.grows]}>{title}</Text>
            </View>
            <Text style={styles.quiet}>
              {note
                ? translate('ui.recover.routineDetail.minutesWithNote', { minutes, note })
                : translate('ui.recover.routineDetail.minutes', { minutes })}
            </Text>
            <Text style={styles.text}>{instruction}</Text>
            {easier && (
              <Text style={styles.quiet}>
                {translate('ui.recover.routineDetail.easierOption', { option: easier })}
              </Text>
            )}
          </Panel>
        );
      })}
    </>
  );
}

function Overview({ routine }: { routine: GuidedRoutine }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { kind, level, pace, description, needs, steps } = routine;
  const minutesOf = (seconds: number) =>
    translate('ui.recover.routineDetail.minutes', { minutes: wholeMinutes(seconds) });
  return (
    <>
      <PracticeArt height={170} icon={kind === 'mindful' ? 'brain' : 'flower'} />
      <Facts>
        <Fact
          raised
          label={translate('ui.recover.routineDetail.duration')}
          value={minutesOf(routineSeconds(routine))}
        />
        <Fact raised label={translate('ui.recover.routineDetail.level')} value={level} />
        <Fact raised label={translate('ui.recover.routineDetail.pace')} value={pace} />
      </Facts>
      <Text style={styles.text}>{description}</Text>
      <Panel>
        <Heading>{translate('ui.recover.routineDetail.whatYoullNeed')}</Heading>
        <Text style={styles.text}>{needs}</Text>
      </Panel>
      <SectionLabel>{translate('ui.recover.routineDetail.yourSequence')}</SectionLabel>
      <Panel style={styles.sequence}>
        {steps.map(({ title, summary, seconds }, index) => (
          <View key={title} style={styles.row}>
            <NumberBadge number={index + 1} />
            <View style={styles.grows}>
              <Text style={styles.title}>{title}</Text>
              <Text style={styles.quiet}>{summary}</Text>
            </View>
            <Text style={styles.quiet}>{minutesOf(seconds)}</Text>
          </View>
        ))}
      </Panel>
    </>
  );
}

const styles = StyleSheet.create({ start: { height: 50 } });

const useStyles = themed((colors) =>
  StyleSheet.create({
    title: { ...typography.h3, color: colors.textPrimary },
    text: { ...typography.body, color: colors.textSecondary },
    quiet: { ...typography.meta, color: colors.textSecondary },
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm + spacing.xs },
    grows: { flex: 1 },
    sequence: { gap: spacing.md },
  }),
);
