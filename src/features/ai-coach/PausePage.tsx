import { StyleSheet, View } from 'react-native';
import { useAuth } from '../../auth/AuthProvider';
import { dateLocale } from '../../i18n/translate';
import { useTranslate } from '../../i18n/useTranslate';
import { BRAND_NAME } from '../../lib/brand';
import { formatDate } from '../../lib/dates/formatDate';
import { clock } from '../../platform/clock';
import { HeaderIconButton } from '../../ui/buttons/HeaderIconButton';
import { Card } from '../../ui/cards/Card';
import { InfoCard } from '../../ui/cards/InfoCard';
import { StateLayout } from '../../ui/screen/StateLayout';
import { Text } from '../../ui/text/Text';
import { spacing, themed, typography } from '../../ui/theme/theme';
import { useTypedText } from './sending/typedText';
import type { Sending } from './sending/useSending';

type PausePageProps = { sending: Sending; onTrackManually: () => void };

/** After a message that got no answer, with what the member can do meanwhile. */
export function PausePage({ sending, onTrackManually }: PausePageProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { typed, draft, goOn, sendTyped } = sending;
  const text = useTypedText(typed);
  const brand = { brand: BRAND_NAME };
  return (
    <StateLayout
      showBrand
      flowLabel={translate('ui.recover.aiCoach.pauseFlowLabel')}
      flowIcon="cloud-off"
      flowTone="ai"
      title={translate('ui.recover.aiCoach.pauseTitle', brand)}
      description={translate('ui.recover.aiCoach.pauseDescription')}
      onBack={goOn}
      footnote={translate('ui.recover.aiCoach.pauseFootnote')}
      actions={[
        {
          label: translate('ui.recover.aiCoach.retryWithDraft'),
          disabled: !text.trim(),
          onPress: sendTyped,
        },
        {
          label: translate('ui.recover.aiCoach.continueManual'),
          variant: 'secondary',
          onPress: () => {
            goOn();
            onTrackManually();
          },
        },
      ]}
    >
      <InfoCard
        tone="ai"
        title={translate('ui.recover.aiCoach.tempUnavailableTitle')}
        body={translate('ui.recover.aiCoach.tempUnavailableBody')}
      />
      {/* Of a prompt that failed there is no draft: it can be tapped again. */}
      {text.trim() !== '' && <DraftCard text={text} savedAt={draft?.savedAt} onEdit={goOn} />}
      <InfoCard
        title={translate('ui.recover.aiCoach.toolsStillWorkTitle')}
        body={translate('ui.recover.aiCoach.toolsStillWorkBody')}
      />
      <Text style={styles.note}>{translate('ui.recover.aiCoach.pauseDisclaimer')}</Text>
    </StateLayout>
  );
}

type DraftCardProps = { text: string; savedAt?: string; onEdit: () => void };

function DraftCard({ text, savedAt, onEdit }: DraftCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const [name] = (useAuth().user?.fullName ?? '').trim().split(' ');
  return (
    <Card style={styles.draft}>
      <View style={styles.draftHeader}>
        <Text style={styles.draftTitle}>
          {name
            ? translate('ui.recover.aiCoach.unsentDraftNamed', { name })
            : translate('ui.recover.aiCoach.unsentDraft')}
        </Text>
        <HeaderIconButton
          icon="pencil"
          label={translate('ui.recover.aiCoach.editDraft')}
          onPress={onEdit}
          style={styles.edit}
        />
      </View>
      <Text style={styles.draftText}>{text}</Text>
      <View style={styles.divider} />
      <Text style={styles.note}>
        {formatDate(savedAt ?? clock.now(), dateLocale(), {
          weekday: 'short',
          day: 'numeric',
          month: 'short',
          year: 'numeric',
          hour: 'numeric',
          minute: '2-digit',
          timeZoneName: 'short',
        })}
      </Text>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    draft: { gap: spacing.sm },
    draftHeader: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    draftTitle: { ...typography.label, flex: 1, color: colors.textSecondary },
    edit: { marginVertical: -spacing.sm, marginRight: -spacing.sm },
    draftText: { ...typography.body, color: colors.textPrimary },
    divider: { height: 1, backgroundColor: colors.border },
    note: { ...typography.meta, color: colors.textSecondary },
  }),
);
