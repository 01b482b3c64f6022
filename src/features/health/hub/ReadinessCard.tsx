import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';
import { type Readiness, recoverReadinessQuery } from '../../../api/health/recovery';
import { useTranslate } from '../../../i18n/useTranslate';
import { openInTab } from '../../../navigation/openInTab';
import type { RecoverRoutes } from '../../../navigation/tabRoutes';
import { spokenHint } from '../../../ui/buttons/spokenHint';
import { Card } from '../../../ui/cards/Card';
import { Eyebrow } from '../../../ui/cards/Eyebrow';
import { ActionButton } from '../../../ui/recover/ActionButton';
import { QueryView } from '../../../ui/screen/QueryView';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { readinessFactorLabel } from '../readinessFactors';
import { hoursAndMinutes } from '../sleep/statistics/durations';
import { LevelPill } from './LevelPill';
import { type Level, useBand } from './useLevels';

/** Whether the member can train today, before anything else. */
export function ReadinessCard({ withoutDevice }: { withoutDevice: boolean }) {
  const translate = useTranslate();
  return (
    <QueryView
      query={recoverReadinessQuery()}
      errorMessage={translate('ui.recover.recover.readinessError')}
      waiting={<SkeletonCard lines={3} />}
    >
      {(readiness) => <ReadinessNow readiness={readiness} withoutDevice={withoutDevice} />}
    </QueryView>
  );
}

function ReadinessNow({ readiness, withoutDevice }: { readiness: Readiness; withoutDevice: boolean }) {
  const { score, reason, consentWithdrawn } = readiness;
  const band = useBand(readiness.band);
  if (consentWithdrawn) return <ScoreStopped reason={reason} />;
  if (score == null || !band) return <NotEnoughData reason={reason} withoutDevice={withoutDevice} />;
  return <Score readiness={readiness} score={score} band={band} />;
}

function Score({ readiness, score, band }: { readiness: Readiness; score: number; band: Level }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { summary, basis, components = [], metrics } = readiness;
  const sleepHours = metrics?.sleepHours;
  return (
    <Card style={[styles.card, styles.score, { borderColor: band.color }]}>
      <View style={styles.top}>
        <View style={styles.headline}>
          <Eyebrow>{translate('ui.recover.recover.readiness')}</Eyebrow>
          <Heading size="h2" style={styles.title}>
            {sleepHours == null
              ? `${score}/100`
              : translate('ui.recover.recover.slept', { duration: hoursAndMinutes(sleepHours * 60) })}
          </Heading>
        </View>
        <LevelPill large level={band} />
      </View>
      <Text style={styles.text}>{summary ?? translate('ui.recover.recover.summaryFallback')}</Text>
      <ScoreComponents components={components} />
      {sleepHours != null && (
        <Text style={styles.note}>{translate('ui.recover.recover.scoreLine', { score, basis })}</Text>
      )}
    </Card>
  );
}

const TALLEST = 26;

function ScoreComponents({ components }: { components: NonNullable<Readiness['components']> }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const figures = components.map(({ key, score }) => `${readinessFactorLabel(key)} ${score}`).join(', ');
  return (
    <View
      {...spokenHint(figures)}
      accessible
      role="img"
      aria-label={translate('ui.recover.recover.scoreComponents')}
      style={styles.components}
    >
      {components.map(({ key, score }) => (
        <View
          key={key}
          style={[
            styles.component,
            { height: Math.max(4, (score / 100) * TALLEST), backgroundColor: colors.accent },
          ]}
        />
      ))}
    </View>
  );
}

function ScoreStopped({ reason }: Pick<Readiness, 'reason'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const { dispatch, navigate } = useNavigation<NativeStackNavigationProp<RecoverRoutes>>();
  return (
    <Card style={styles.card}>
      <Eyebrow>{translate('ui.recover.recover.recoveryScore')}</Eyebrow>
      <Text style={styles.text}>{reason}</Text>
      <View style={styles.buttons}>
        <ActionButton
          label={translate('ui.more.privacySettings.title')}
          onPress={() => dispatch(openInTab('More', 'PrivacySettings'))}
          style={styles.button}
        />
        {/* What members log is kept for them all the same, and no other page may lead there. */}
        <ActionButton
          variant="dark"
          label={translate('ui.recover.recover.logRecovery')}
          onPress={() => navigate('Recovery')}
          style={styles.button}
        />
      </View>
    </Card>
  );
}

type NotEnoughDataProps = { reason: Readiness['reason']; withoutDevice: boolean };

function NotEnoughData({ reason, withoutDevice }: NotEnoughDataProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const navigation = useNavigation<NativeStackNavigationProp<RecoverRoutes>>();
  return (
    <Card style={styles.card}>
      <Eyebrow>{translate('ui.recover.recover.recoveryScore')}</Eyebrow>
      <Heading size="h2" style={styles.title}>
        {translate('ui.recover.recover.notEnoughData')}
      </Heading>
      <Text style={styles.text}>{reason || translate('ui.recover.recover.notEnoughDataBody')}</Text>
      <View style={styles.buttons}>
        <ActionButton
          label={translate('ui.recover.recover.logRecovery')}
          onPress={() => navigation.navigate('Recovery')}
          style={styles.button}
        />
        {withoutDevice && (
          <ActionButton
            variant="dark"
            label={translate('ui.recover.recover.connectDevice')}
            onPress={() => navigation.navigate('ConnectedDevices')}
            style={styles.button}
          />
        )}
      </View>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    score: { borderWidth: 2 },
    top: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: spacing.sm,
    },
    headline: { flexShrink: 1 },
    title: { fontVariant: ['tabular-nums'] },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    note: { ...typography.meta, color: colors.textMuted },
    components: { flexDirection: 'row', alignItems: 'flex-end', gap: 6, height: TALLEST },
    component: { width: 6, borderRadius: radius.xs },
    buttons: { flexDirection: 'row', gap: spacing.sm, marginTop: spacing.xs },
    button: { flex: 1 },
  }),
);
