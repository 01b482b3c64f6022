import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TimelineEvent } from '../../../../api/progress/timeline';
import { useTranslate } from '../../../../i18n/useTranslate';
import { IconButton } from '../../../../ui/buttons/IconButton';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { Text } from '../../../../ui/text/Text';
import { useListLineLimit } from '../../../../ui/theme/textScale';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';
import { CATEGORY_COLOR, CATEGORY_LABEL, fmtDate } from '../timelineFormat';

type EventCardProps = {
  event: TimelineEvent;
  onOpen: (event: TimelineEvent) => void;
  onShare: (event: TimelineEvent) => void;
};

export const EventCard = memo(function EventCard({ event, onOpen, onShare }: EventCardProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const lines = useListLineLimit() + 1;
  const { title, detail, occurredAt, category } = event;
  const color = colors[CATEGORY_COLOR[category]];
  return (
    <View style={styles.card}>
      <PressSurface
        aria-label={`${title}, ${fmtDate(occurredAt)}`}
        onPress={() => onOpen(event)}
        radius={radius.card}
        ringOffset={-3}
        pressedOpacity={0.85}
        style={styles.event}
        contentStyle={styles.content}
      >
        <View style={[styles.dot, { backgroundColor: color }]} />
        <View style={styles.words}>
          <Text style={styles.quiet}>
            {fmtDate(occurredAt, { month: 'short', year: 'numeric' })}
            {'  '}
            <Text style={{ color }}>{translate(CATEGORY_LABEL[category])}</Text>
          </Text>
          <Text numberOfLines={lines} style={styles.title}>
            {title}
          </Text>
          <Text numberOfLines={lines} style={styles.quiet}>
            {detail}
          </Text>
        </View>
      </PressSurface>
      <IconButton
        once
        variant="plain"
        icon="share"
        accessibilityLabel={translate('ui.timeline.timelineOverview.shareA11y', { title })}
        onPress={() => onShare(event)}
      />
    </View>
  );
});

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingRight: spacing.sm,
      borderRadius: radius.card,
      backgroundColor: colors.surface,
    },
    event: { flex: 1 },
    content: { flexDirection: 'row', gap: 12, padding: spacing.md, paddingRight: spacing.xs },
    dot: { width: 8, height: 8, marginTop: 5, borderRadius: 4 },
    words: { flex: 1, gap: 2 },
    quiet: { ...typography.meta, color: colors.textSecondary },
    title: { fontFamily: fonts.bodyBold, fontSize: 15, lineHeight: 21, color: colors.textPrimary },
  }),
);
