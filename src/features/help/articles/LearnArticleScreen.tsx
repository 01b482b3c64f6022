import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { Image, StyleSheet, View } from 'react-native';
import { type LearnArticle, learnArticleQuery } from '../../../api/help/learnArticles';
import { dateLocale } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatDate } from '../../../lib/dates/formatDate';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Icon } from '../../../ui/Icon';
import { QueryView } from '../../../ui/screen/QueryView';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { Text } from '../../../ui/text/Text';
import { radius, themed, typography, useTheme } from '../../../ui/theme/theme';
import { ArticleBody } from './ArticleBody';
import { AUDIENCE_LABEL_KEY, TOPIC_LABEL_KEY } from './learnTopics';
import { reviewerOf } from './reviewerOf';

type Props = NativeStackScreenProps<MoreRoutes, 'LearnArticle'>;

export function LearnArticleScreen({ navigation, route }: Props) {
  const styles = useStyles();
  const translate = useTranslate();
  const query = learnArticleQuery(route.params.slug);
  const article = useQuery(query).data;
  return (
    <ScreenContainer
      eyebrow={article && translate(TOPIC_LABEL_KEY[article.topic])}
      title={article?.title ?? translate('ui.more.learnArticle.fallbackTitle')}
      onBack={navigation.goBack}
    >
      <QueryView query={query} errorMessage={translate('ui.more.learnArticle.loadError')}>
        {({ readMinutes, audience, reviewedBy, coverImageUrl, body }) => (
          <>
            <Text style={styles.quiet}>
              {translate('ui.more.learnArticle.minRead', {
                minutes: readMinutes,
                audience: translate(AUDIENCE_LABEL_KEY[audience]),
              })}
            </Text>
            {reviewedBy && <Reviewer {...reviewedBy} />}
            {coverImageUrl ? (
              <Image
                source={{ uri: coverImageUrl }}
                accessible={false}
                resizeMode="cover"
                style={styles.cover}
              />
            ) : null}
            <ArticleBody body={body} />
            <Text style={styles.quiet}>{translate('ui.more.learnArticle.disclaimer')}</Text>
          </>
        )}
      </QueryView>
    </ScreenContainer>
  );
}

function Reviewer({ name, credentials, reviewedAt }: NonNullable<LearnArticle['reviewedBy']>) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const date = formatDate(reviewedAt, dateLocale(), {});
  const spoken = translate('ui.more.learnArticle.reviewedA11y', {
    name,
    credentials: credentials ? `, ${credentials}` : '',
    date,
  });
  return (
    <View accessible role="group" aria-label={spoken} style={styles.reviewer}>
      <Icon name="shield-check" size={16} color={colors.success} />
      <Text style={[styles.quiet, styles.reviewerText]}>
        {translate('ui.more.learnArticle.reviewedBy', { name: reviewerOf({ name, credentials }) })} · {date}
      </Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    quiet: { ...typography.meta, color: colors.textMuted },
    reviewer: { flexDirection: 'row', gap: 6 },
    reviewerText: { flex: 1 },
    cover: { width: '100%', aspectRatio: 16 / 9, borderRadius: radius.card },
  }),
);
