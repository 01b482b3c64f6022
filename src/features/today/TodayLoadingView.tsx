import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { Card } from '../../ui/cards/Card';
import { Skeleton } from '../../ui/screen/Skeleton';
import { Text } from '../../ui/text/Text';
import { radius, spacing, themed, typography } from '../../ui/theme/theme';
import { PlainHeader, TodayShell } from './TodayShell';

type Width = `${number}%`;

const Bars = ({ widths }: { widths: Width[] }) =>
  widths.map((width) => <Skeleton key={width} width={width} height={12} />);

const PlaceholderCard = ({ title, children }: { title: string; children: ReactNode }) => {
  const styles = useStyles();
  return (
    <Card style={styles.card}>
      <Text style={styles.title}>{title}</Text>
      {children}
    </Card>
  );
};

const TILES = ['one', 'two', 'three'];

/** Promises the shape of the day while its first answers are on their way. */
export function TodayLoadingView() {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <TodayShell>
      <PlainHeader />
      <View
        accessible
        role="progressbar"
        aria-label={translate('ui.today.todayStates.fetchingA11y')}
        style={styles.banner}
      >
        <Text style={styles.bannerTitle}>{translate('ui.today.todayStates.fetching')}</Text>
        <Text style={styles.bannerText}>{translate('ui.today.todayStates.loadingBody')}</Text>
      </View>
      <PlaceholderCard title={translate('ui.today.todayStates.dailyBrief')}>
        <Bars widths={['92%', '78%', '52%']} />
      </PlaceholderCard>
      <PlaceholderCard title={translate('ui.today.todayStates.readiness')}>
        <View style={styles.row}>
          <Skeleton width={64} height={64} borderRadius={32} />
          <View style={styles.bars}>
            <Bars widths={['55%', '95%', '75%']} />
          </View>
        </View>
        <View style={styles.row}>
          {TILES.map((tile) => (
            <View key={tile} style={styles.tile}>
              <Bars widths={['60%', '85%']} />
            </View>
          ))}
        </View>
      </PlaceholderCard>
      <PlaceholderCard title={translate('ui.today.todayStates.todaysWorkout')}>
        <Bars widths={['65%', '40%']} />
        <Skeleton height={44} borderRadius={radius.pill} />
      </PlaceholderCard>
      <PlaceholderCard title={translate('ui.today.todayStates.nutritionSnapshot')}>
        <Bars widths={['82%', '52%']} />
      </PlaceholderCard>
      <Text style={styles.footer}>{translate('ui.today.todayStates.loadingFooter')}</Text>
    </TodayShell>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    banner: {
      gap: spacing.xs,
      padding: spacing.md,
      borderRadius: radius.card,
      backgroundColor: colors.accent,
    },
    bannerTitle: { ...typography.h3, color: colors.textOnAccent },
    bannerText: { ...typography.bodySmall, color: colors.textOnAccent, opacity: 0.8 },
    card: { gap: 10 },
    title: { ...typography.label, color: colors.textSecondary },
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    bars: { flex: 1, gap: 10 },
    tile: {
      flex: 1,
      gap: spacing.sm,
      padding: spacing.sm + spacing.xs,
      borderRadius: radius.sm,
      backgroundColor: colors.surfaceRaised,
    },
    footer: { ...typography.meta, color: colors.textMuted, textAlign: 'center' },
  }),
);
