import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { type Purchase, purchaseHistoryQuery } from '../../../api/coaching/purchases';
import { relationshipStatusQuery } from '../../../api/coaching/relationships';
import { creditHistoryQuery } from '../../../api/coaching/sessionCredits';
import { useTranslate } from '../../../i18n/useTranslate';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { EmptyState } from '../../../ui/screen/EmptyState';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { WaitingState } from '../../../ui/screen/WaitingState';
import { DividedCard } from '../../../ui/settings/DividedCard';
import { SettingRow } from '../../../ui/settings/plain/SettingRow';
import { Heading } from '../../../ui/text/Heading';
import { radius } from '../../../ui/theme/theme';
import { EntryRow } from './EntryRow';
import { moneyTimeline, refundsInProgress } from './moneyTimeline';
import { RefundInProgressCard } from './RefundInProgressCard';

type Props = NativeStackScreenProps<MoreRoutes, 'Purchases'>;

/** Every payment and every refund, so that nobody has to ask where their money is. */
export function PurchaseHistoryScreen({ navigation }: Props) {
  const translate = useTranslate();
  const answer = useQuery(purchaseHistoryQuery());
  const { data: credits = [] } = useQuery(creditHistoryQuery());
  const failed = shouldShowError(answer);
  const purchases = failed ? undefined : answer.data;
  const creditsRow = credits.length > 0 && (
    <DividedCard style={styles.card}>
      <SettingRow
        icon="calendar"
        title={translate('bookingChanges.history.link')}
        subtitle={translate('bookingChanges.history.linkSubtitle')}
        onPress={() => navigation.navigate('SessionCredits')}
      />
    </DividedCard>
  );
  const creditedCents = new Map(
    credits.flatMap(({ source, amountCents }) => (source.paymentId ? [[source.paymentId, amountCents]] : [])),
  );
  return (
    <ScreenContainer
      title={translate('purchases.title')}
      subtitle={purchases?.length ? translate('purchases.subtitle') : undefined}
      onBack={navigation.goBack}
    >
      {!purchases && <WaitingState failed={failed} onRetry={answer.refetch} />}
      {purchases?.length === 0 && (
        <>
          <EmptyState
            title={translate('purchases.empty.title')}
            subtitle={translate('purchases.empty.subtitle')}
          />
          {creditsRow}
        </>
      )}
      {purchases && purchases.length > 0 && (
        <>
          {refundsInProgress(purchases).map((purchase) => (
            <RefundInProgressCard key={purchase.id} purchase={purchase} />
          ))}
          {creditsRow}
          <Heading>{translate('ui.more.purchaseHistory.timelineTitle')}</Heading>
          <Timeline purchases={purchases} creditedCents={creditedCents} navigation={navigation} />
        </>
      )}
    </ScreenContainer>
  );
}

type TimelineProps = { purchases: Purchase[]; creditedCents: Map<string, number> } & Pick<
  Props,
  'navigation'
>;

function Timeline({ purchases, creditedCents, navigation }: TimelineProps) {
  const { data: status } = useQuery(relationshipStatusQuery());
  return (
    <DividedCard style={styles.card}>
      {moneyTimeline(purchases).map((entry) => {
        const { id } = entry.purchase;
        const request = status?.relationships.find(({ paymentId }) => paymentId === id);
        return (
          <EntryRow
            key={entry.key}
            entry={entry}
            creditedCents={creditedCents.get(id)}
            onViewRequest={
              request &&
              (() => navigation.navigate('RequestStatus', { relationshipId: request.relationshipId }))
            }
          />
        );
      })}
    </DividedCard>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: radius.card },
});
