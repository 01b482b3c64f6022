import { Image, StyleSheet, View } from 'react-native';
import type { LearnArticleSummary } from '../../../api/help/learnArticles';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { useListLineLimit } from '../../../ui/theme/textScale';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { TOPIC_ICON, TOPIC_LABEL_KEY } from './learnTopics';
import { reviewerOf } from './reviewerOf';

type ArticleCardProps = { article: LearnArticleSummary; onPress: () => void };

export function ArticleCard({ article, onPress }: ArticleCardProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const lines = useListLineLimit();
  const { title, summary, readMinutes: minutes, coverImageUrl, reviewedBy } = article;
  const topic = translate(TOPIC_LABEL_KEY[article.topic]);
  return (
    <PressSurface
      aria-label={translate('ui.more.learn.cardA11y', { title, topic, minutes })}
      onPress={onPress}
      radius={radius.card}
      pressedOpacity={0.85}
      style={styles.card}
    >
      {coverImageUrl ? (
        <Image source={{ uri: coverImageUrl }} accessible={false} resizeMode="cover" style={styles.cover} />
      ) : null}
      <View style={styles.words}>
        <View style={styles.topic}>
          <Icon name={TOPIC_ICON[article.topic]} size={14} color={colors.accentText} />
          <Text style={styles.topicText}>{translate('ui.more.learn.topicMinRead', { topic, minutes })}</Text>
        </View>
        <Text style={styles.title}>{title}</Text>
        <Text numberOfLines={lines + 2} style={styles.summary}>
          {summary}
        </Text>
        {reviewedBy && (
          <Text style={styles.reviewer}>
            {translate('ui.more.learn.reviewedBy', { name: reviewerOf(reviewedBy) })}
          </Text>
        )}
      </View>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { overflow: 'hidden', backgroundColor: colors.surface },
    cover: { width: '100%', aspectRatio: 16 / 9 },
    words: { gap: spacing.xs, padding: spacing.md },
    topic: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    topicText: { ...typography.meta, flex: 1, color: colors.accentText },
    title: { fontFamily: fonts.bodyBold, fontSize: 16, lineHeight: 22, color: colors.textPrimary },
    summary: { ...typography.bodySmall, color: colors.textSecondary },
    reviewer: { ...typography.meta, color: colors.textMuted },
  }),
);
