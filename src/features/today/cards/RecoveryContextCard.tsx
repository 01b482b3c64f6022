import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { devicesQuery } from '../../../api/health/devices';
import { type Readiness, readinessQuery } from '../../../api/health/recovery';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatTimeOfDay } from '../../../lib/dates/clockTimes';
import { openInTab } from '../../../navigation/openInTab';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { TextLink } from '../../../ui/buttons/TextLink';
import { useActionCardStyles } from '../../../ui/cards/ActionCard';
import { Card } from '../../../ui/cards/Card';
import { Icon } from '../../../ui/Icon';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { recoveryDetails } from '../../training/next/recoveryToday';

/** Last night and this morning, or the ways to tell of them. */
export function RecoveryContextCard() {
  const { dispatch } = useNavigation();
  const { data: readiness, isLoading } = useQuery(readinessQuery());
  if (isLoading) return <SkeletonCard lines={2} />;
  const details = recoveryDetails(readiness?.metrics);
  const { source, score, reason } = readiness ?? {};
  const open = () => dispatch(openInTab('Recover', 'Recovery'));
  if (readiness?.consentWithdrawn) return <Stopped reason={reason} />;
  return source && score != null && details ? (
    <Context source={source} details={details} onPress={open} />
  ) : (
    <Prompt isKnown={readiness !== undefined} reason={reason} onLog={open} />
  );
}

function Stopped({ reason }: Pick<Readiness, 'reason'>) {
  const actionCardStyles = useActionCardStyles();
  const styles = useStyles();
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  return (
    <Card style={styles.card}>
      <Heading>{translate('ui.today.today.recoveryContext')}</Heading>
      <Text style={actionCardStyles.text}>{reason}</Text>
      <View style={[actionCardStyles.actions, styles.ways]}>
        <TextLink
          label={translate('ui.more.privacySettings.title')}
          onPress={() => dispatch(openInTab('More', 'PrivacySettings'))}
        />
      </View>
    </Card>
  );
}

type PromptProps = {
  /** False where the answer is lost: a watch may have synced all the same. */
  isKnown: boolean;
  reason?: string | null;
  onLog: () => void;
};

/** Until the watch's night is read, its member needs no other device. */
function Prompt({ isKnown, reason, onLog }: PromptProps) {
  const actionCardStyles = useActionCardStyles();
  const styles = useStyles();
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  const { data: devices, isPending } = useQuery(devicesQuery());
  if (isPending) return <SkeletonCard lines={2} />;
  const hasWatch = devices?.some(({ kind, status }) => kind !== 'scale' && status !== 'disconnected');
  const prompt = reason
    ? translate('ui.today.today.reasonWithPrompt', { reason })
    : translate('ui.today.today.recoveryEmpty');
  return (
    <Card style={styles.card}>
      <Heading>{translate('ui.today.today.recoveryContext')}</Heading>
      <Text style={actionCardStyles.text}>
        {hasWatch && isKnown ? (reason ?? translate('ui.recover.health.noActivity')) : prompt}
      </Text>
      <View style={[actionCardStyles.actions, styles.ways]}>
        <TextLink
          label={translate('ui.today.today.logRecovery')}
          spokenLabel={translate('ui.today.today.logRecoveryA11y')}
          onPress={onLog}
        />
        {!hasWatch && (
          <TextLink
            label={translate('ui.today.today.connectDevice')}
            spokenLabel={translate('ui.today.today.connectDeviceA11y')}
            onPress={() => dispatch(openInTab('Recover', 'ConnectedDevices'))}
          />
        )}
      </View>
    </Card>
  );
}

type ContextProps = { source: NonNullable<Readiness['source']>; details: string; onPress: () => void };

function Context({ source, details, onPress }: ContextProps) {
  const { colors } = useTheme();
  const actionCardStyles = useActionCardStyles();
  const styles = useStyles();
  const translate = useTranslate();
  const from =
    source.kind === 'device'
      ? (source.name ?? translate('ui.today.today.connectedDevice'))
      : translate('ui.today.today.ownLog');
  return (
    <PressSurface
      aria-label={translate('ui.today.today.recoveryContextA11y', { details })}
      onPress={onPress}
      radius={radius.card}
      pressedOpacity={0.85}
    >
      <Card style={styles.card}>
        <View style={styles.row}>
          <View style={styles.lines}>
            <Text style={styles.title}>{translate('ui.today.today.recoveryContext')}</Text>
            <Text style={styles.source}>
              {translate('ui.today.today.sourceLine', { source: from, time: formatTimeOfDay(source.at) })}
            </Text>
          </View>
          <Icon name="chevron-right" color={colors.textMuted} />
        </View>
        <Text style={styles.details}>{details}</Text>
        <Text style={actionCardStyles.text}>{translate('ui.today.today.contextForToday')}</Text>
      </Card>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    ways: { columnGap: spacing.lg },
    lines: { flex: 1, gap: 2 },
    title: { ...typography.h3, color: colors.textPrimary },
    source: { ...typography.meta, color: colors.textMuted },
    details: { fontFamily: fonts.bodySemi, fontSize: 14, lineHeight: 20, color: colors.textPrimary },
  }),
);
