import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { learnArticlesQuery } from '../../../api/help/learnArticles';
import { useTranslate } from '../../../i18n/useTranslate';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Card } from '../../../ui/cards/Card';
import { Chip } from '../../../ui/fields/Chip';
import { QueryView } from '../../../ui/screen/QueryView';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { ArticleCard } from './ArticleCard';
import { TOPIC_LABEL_KEY } from './learnTopics';

export function LearnScreen({ navigation, route }: NativeStackScreenProps<MoreRoutes, 'Learn'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const [chosen, setChosen] = useState(route.params?.topic);
  const all = useQuery(learnArticlesQuery());
  const topics = shouldShowError(all) ? [] : (all.data?.topics ?? []);
  return (
    <ScreenContainer
      title={translate('ui.more.learn.title')}
      subtitle={translate('ui.more.learn.subtitle')}
      onBack={navigation.goBack}
    >
      {topics.length > 1 && (
        <View style={styles.chips}>
          <Chip
            label={translate('ui.more.learn.all')}
            selected={!chosen}
            onPress={() => setChosen(undefined)}
          />
          {topics.map(({ topic }) => (
            <Chip
              key={topic}
              label={translate(TOPIC_LABEL_KEY[topic])}
              selected={topic === chosen}
              onPress={() => setChosen(topic)}
            />
          ))}
        </View>
      )}
      <QueryView query={learnArticlesQuery(chosen)} errorMessage={translate('ui.more.learn.loadError')}>
        {({ articles }) =>
          articles.length ? (
            articles.map((article) => (
              <ArticleCard
                key={article.slug}
                article={article}
                onPress={() => navigation.navigate('LearnArticle', { slug: article.slug })}
              />
            ))
          ) : (
            <Card>
              <Text style={styles.empty}>{translate('ui.more.learn.empty')}</Text>
            </Card>
          )
        }
      </QueryView>
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    empty: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
