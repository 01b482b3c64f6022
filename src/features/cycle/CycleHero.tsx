import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { Button } from '../../ui/buttons/Button';
import { Card } from '../../ui/cards/Card';
import { ProgressRing } from '../../ui/charts/ProgressRing';
import { Icon } from '../../ui/Icon';
import { Heading } from '../../ui/text/Heading';
import { Text } from '../../ui/text/Text';
import { radius, spacing, themed, typography, useTheme } from '../../ui/theme/theme';
import type { CycleSummary } from './diary/cycleSummary';
import { basisNote, headline } from './diary/cycleTexts';

/** What a full ring stands for as long as no length is expected. */
const DEFAULT_CYCLE_DAYS = 28;
const RING_TEXT_LIMIT = 1.3;

type CycleHeroProps = { summary: CycleSummary; loggedToday: boolean; onLog: () => void };

export function CycleHero({ summary, loggedToday, onLog }: CycleHeroProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { dayOfCycle, periodDay, expectedLength, irregular } = summary;
  const { title, body } = headline(summary, translate, true);
  const note = basisNote(summary, translate);
  const noData = translate('ui.cycle.ring.empty');
  const spokenDay = dayOfCycle === null ? noData : translate('ui.cycle.ring.a11y', { day: dayOfCycle });
  return (
    <Card style={styles.card}>
      <View accessible role="img" aria-label={[spokenDay, title, body].filter(Boolean).join('. ')}>
        <ProgressRing
          progress={(dayOfCycle ?? 0) / (expectedLength ?? DEFAULT_CYCLE_DAYS)}
          size={176}
          strokeWidth={14}
          color={colors.tertiary}
          trackColor={colors.tertiaryContainer}
        >
          {dayOfCycle === null ? (
            <Text maxFontSizeMultiplier={RING_TEXT_LIMIT} style={styles.caption}>
              {noData}
            </Text>
          ) : (
            <>
              <Text maxFontSizeMultiplier={RING_TEXT_LIMIT} style={styles.day}>
                {periodDay ?? dayOfCycle}
              </Text>
              <Text maxFontSizeMultiplier={RING_TEXT_LIMIT} style={styles.caption}>
                {translate(periodDay === null ? 'ui.cycle.ring.ofCycle' : 'ui.cycle.ring.ofPeriod')}
              </Text>
            </>
          )}
        </ProgressRing>
      </View>
      <View style={styles.lines}>
        <Heading size="h2" style={styles.title}>
          {title}
        </Heading>
        {body && <Text style={styles.body}>{body}</Text>}
        {note && <Text style={styles.note}>{note}</Text>}
      </View>
      {irregular && (
        <View style={styles.banner}>
          <Icon name="info" size={18} color={colors.onTertiaryContainer} />
          <Text style={styles.bannerText}>{translate('ui.cycle.status.irregular')}</Text>
        </View>
      )}
      <Button
        label={translate(loggedToday ? 'ui.cycle.log.editToday' : 'ui.cycle.log.logToday')}
        onPress={onLog}
        style={styles.button}
      />
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { alignItems: 'center', gap: spacing.md },
    day: { ...typography.metricLarge, color: colors.textPrimary },
    // The ring's inside is a circle: a long caption takes a second line before it touches the stroke.
    caption: { ...typography.meta, maxWidth: 112, color: colors.textSecondary, textAlign: 'center' },
    lines: { alignItems: 'center', gap: spacing.xs },
    title: { textAlign: 'center' },
    body: { ...typography.bodySmall, color: colors.textSecondary, textAlign: 'center' },
    note: { ...typography.meta, color: colors.textMuted, textAlign: 'center' },
    banner: {
      alignSelf: 'stretch',
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      padding: spacing.sm + spacing.xs,
      borderRadius: radius.md,
      backgroundColor: colors.tertiaryContainer,
    },
    bannerText: { ...typography.bodySmall, flex: 1, color: colors.onTertiaryContainer },
    button: { alignSelf: 'stretch' },
  }),
);
