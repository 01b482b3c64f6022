import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { consentsQuery } from '../../../api/account/consents';
import { useAuth } from '../../../auth/AuthProvider';
import { dateLocale, type TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatClockTz } from '../../../lib/dates/englishDates';
import { formatDate } from '../../../lib/dates/formatDate';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { clock } from '../../../platform/clock';
import { InfoCard } from '../../../ui/cards/InfoCard';
import { StateLayout } from '../../../ui/screen/StateLayout';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, typography } from '../../../ui/theme/theme';
import type { WeightyConsent } from './consentTexts';

/** Mon 3 Mar 2025 · 4:05 PM IST */
const formatEffective = (time: Date) => {
  const date = formatDate(time, dateLocale('en-GB'), {
    weekday: 'short',
    day: 'numeric',
    month: 'short',
    year: 'numeric',
  });
  return `${date.replace(',', '')} · ${formatClockTz(time)}`;
};

const TEXTS: Record<WeightyConsent, { title: TextKey; description: TextKey; changes: TextKey[] }> = {
  health_data_processing: {
    title: 'ui.more.consentWithdrawn.healthTitle',
    description: 'ui.more.consentWithdrawn.healthDescription',
    changes: ['ui.more.consentWithdrawn.healthChange1', 'ui.more.consentWithdrawn.healthChange2'],
  },
  data_analytics: {
    title: 'ui.more.consentWithdrawn.analyticsTitle',
    description: 'ui.more.consentWithdrawn.analyticsDescription',
    changes: ['ui.more.consentWithdrawn.analyticsChange1', 'ui.more.consentWithdrawn.analyticsChange2'],
  },
};

type Props = NativeStackScreenProps<MoreRoutes, 'ConsentWithdrawn'>;

/** What a withdrawal changes, and what it leaves. */
export function ConsentWithdrawnScreen({ navigation, route }: Props) {
  const styles = useStyles();
  const translate = useTranslate();
  const { user } = useAuth();
  const [openedAt] = useState(clock.now);
  const { data: consents } = useQuery(consentsQuery());
  const isGiven = consents?.some(({ type, granted }) => type === route.params.type && granted);
  // A browser's Forward leads here again, also after a new yes.
  useEffect(() => {
    if (isGiven) navigation.goBack();
  }, [isGiven, navigation]);
  const { title, description, changes } = TEXTS[route.params.type];
  const facts = [
    [translate('ui.more.consentWithdrawn.accountLabel'), user?.fullName ?? ''],
    [translate('ui.more.consentWithdrawn.effectiveLabel'), formatEffective(openedAt)],
  ] as const;
  return (
    <StateLayout
      showBrand
      flowIcon="shield-off"
      flowLabel={translate('ui.more.consentWithdrawn.flowLabel')}
      title={translate(title)}
      description={translate(description)}
      onBack={navigation.goBack}
      actions={[
        { label: translate('ui.more.consentWithdrawn.backToPrivacy'), onPress: navigation.goBack },
        {
          label: translate('ui.more.consentWithdrawn.manageDeletion'),
          variant: 'secondary',
          onPress: () => navigation.navigate('Security', { focus: 'delete' }),
        },
      ]}
    >
      <View style={styles.box}>
        <Text style={styles.confirmed}>{translate('ui.more.consentWithdrawn.withdrawalConfirmed')}</Text>
        {facts.map(([label, value]) => (
          <View key={label} style={styles.fact}>
            <Text style={styles.label}>{label}</Text>
            <Text style={styles.value}>{value}</Text>
          </View>
        ))}
      </View>
      <InfoCard
        title={translate('ui.more.consentWithdrawn.changesTitle')}
        body={changes.map((change) => translate(change))}
      />
      <InfoCard
        title={translate('ui.more.consentWithdrawn.notDeletionTitle')}
        body={[
          translate('ui.more.consentWithdrawn.notDeletionBody1'),
          translate('ui.more.consentWithdrawn.notDeletionBody2'),
        ]}
      />
      <Text style={styles.note}>{translate('ui.more.consentWithdrawn.reviewLater')}</Text>
    </StateLayout>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    box: {
      gap: spacing.sm,
      padding: spacing.md,
      borderWidth: 1,
      borderColor: colors.infoBorder,
      borderRadius: radius.md,
      backgroundColor: colors.infoSurface,
    },
    confirmed: { ...typography.h3, fontSize: 14, color: colors.accentText },
    fact: { flexDirection: 'row', gap: spacing.sm },
    label: { ...typography.meta, width: 84, color: colors.textSecondary },
    value: { ...typography.label, flex: 1, color: colors.textPrimary },
    note: { ...typography.meta, color: colors.textSecondary },
  }),
);
