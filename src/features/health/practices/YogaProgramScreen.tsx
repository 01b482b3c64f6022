import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import type { RecoverRoutes } from '../../../navigation/tabRoutes';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Card } from '../../../ui/cards/Card';
import { Icon } from '../../../ui/Icon';
import { RecoverShell } from '../../../ui/recover/RecoverShell';
import { SectionLabel } from '../../../ui/recover/SectionLabel';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { useListLineLimit } from '../../../ui/theme/textScale';
import { radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import { Fact, Facts } from '../cards/Facts';
import { routineSeconds, wholeMinutes } from './content/guidedRoutine';
import { YOGA_PROGRAMS, type YogaSession, type YogaWeek } from './content/yogaPrograms';
import { PracticeArt } from './PracticeArt';
import { NumberBadge, Panel } from './panels';
import { SafetyCard } from './SafetyCard';

const INCLUDED = ['includesGuidance', 'includesEasier', 'includesEquipment'] as const;

export function YogaProgramScreen({
  navigation,
  route,
}: NativeStackScreenProps<RecoverRoutes, 'YogaProgram'>) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const program = YOGA_PROGRAMS.find(({ id }) => id === route.params.programId);
  if (!program) {
    return (
      <RecoverShell title={translate('ui.recover.yogaProgram.title')} onBack={navigation.goBack}>
        <Text style={styles.text}>{translate('ui.recover.yogaProgram.notAvailable')}</Text>
      </RecoverShell>
    );
  }
  return (
    <RecoverShell
      title={program.title}
      subtitle={translate('ui.recover.yogaProgram.subtitle', { level: program.level })}
      onBack={navigation.goBack}
    >
      {program.reviewStatus === 'draft' && (
        <SafetyCard
          title={translate('ui.recover.yogaProgram.draftTitle')}
          body={translate('ui.recover.yogaProgram.draftBody')}
        />
      )}
      <PracticeArt />
      <Text style={styles.text}>{program.description}</Text>
      <Facts>
        <Fact
          raised
          valueFirst
          value={String(program.weeks.length)}
          label={translate('ui.recover.yogaProgram.factWeeks')}
        />
        <Fact
          raised
          valueFirst
          value={String(program.daysPerWeek)}
          label={translate('ui.recover.yogaProgram.factDaysAWeek')}
        />
        <Fact
          raised
          valueFirst
          value={program.minutesLabel}
          label={translate('ui.recover.yogaProgram.factMinASession')}
        />
      </Facts>
      <SectionLabel>{translate('ui.recover.yogaProgram.weekByWeek')}</SectionLabel>
      {program.weeks.map((week) => (
        <WeekCard
          key={week.week}
          week={week}
          onOpen={({ id }) => navigation.navigate('RoutineDetail', { routineId: id })}
        />
      ))}
      <SectionLabel>{translate('ui.recover.yogaProgram.everySessionIncludes')}</SectionLabel>
      <Panel>
        {INCLUDED.map((each) => (
          <View key={each} style={styles.row}>
            <Icon name="check" size={18} color={colors.successText} />
            <Text style={[styles.text, styles.grows]}>{translate(`ui.recover.yogaProgram.${each}`)}</Text>
          </View>
        ))}
      </Panel>
      <SafetyCard title={program.safetyTitle} body={program.safetyBody} />
      <Text style={styles.text}>{translate('ui.recover.yogaProgram.needs', { needs: program.needs })}</Text>
    </RecoverShell>
  );
}

function WeekCard({ week, onOpen }: { week: YogaWeek; onOpen: (session: YogaSession) => void }) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <Card style={styles.week}>
      <Text style={styles.caption}>{translate('ui.recover.yogaProgram.weekLabel', { week: week.week })}</Text>
      <Heading level={3}>{week.title}</Heading>
      <Text style={styles.text}>{week.focus}</Text>
      {week.sessions.map((session, index) => (
        <SessionRow
          key={session.id}
          session={session}
          week={week.week}
          number={index + 1}
          onOpen={() => onOpen(session)}
        />
      ))}
    </Card>
  );
}

type SessionRowProps = { session: YogaSession; week: number; number: number; onOpen: () => void };

function SessionRow({ session, week, number, onOpen }: SessionRowProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const lines = useListLineLimit();
  const meta = translate('ui.recover.yogaProgram.sessionMeta', {
    minutes: wholeMinutes(routineSeconds(session)),
    poses: session.steps.length,
  });
  return (
    <PressSurface
      aria-label={translate('ui.recover.yogaProgram.sessionA11y', {
        week,
        session: number,
        title: session.name,
      })}
      onPress={onOpen}
      radius={radius.sm}
      pressedOpacity={0.7}
      contentStyle={styles.session}
    >
      <NumberBadge number={number} size={28} />
      <View style={styles.grows}>
        <Text numberOfLines={lines} style={styles.name}>
          {session.name}
        </Text>
        <Text style={styles.meta}>{meta}</Text>
      </View>
      <Icon name="chevron-right" color={colors.textMuted} />
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    text: { ...typography.body, color: colors.textSecondary },
    row: { flexDirection: 'row', gap: spacing.sm },
    grows: { flex: 1 },
    week: { gap: spacing.xs },
    caption: { ...typography.caption, color: colors.accentText },
    session: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      minHeight: touch.min + spacing.sm,
    },
    name: { ...typography.label, color: colors.textPrimary },
    meta: { ...typography.meta, color: colors.textSecondary },
  }),
);
