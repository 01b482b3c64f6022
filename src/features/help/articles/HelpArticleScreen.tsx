import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { helpArticleQuery } from '../../../api/help/helpArticles';
import { dateLocale } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatDate } from '../../../lib/dates/formatDate';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { QueryView } from '../../../ui/screen/QueryView';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';

export function HelpArticleScreen({ navigation, route }: NativeStackScreenProps<MoreRoutes, 'HelpArticle'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const query = helpArticleQuery(route.params.slug);
  const article = useQuery(query).data;
  return (
    <ScreenContainer
      eyebrow={article?.categoryLabel}
      title={article?.title ?? translate('ui.more.helpArticle.fallbackTitle')}
      onBack={navigation.goBack}
    >
      <QueryView query={query} errorMessage={translate('ui.more.helpArticle.loadError')}>
        {({ body, updatedAt }) => (
          <>
            <Card>
              <Text style={styles.body}>{body}</Text>
            </Card>
            <Text style={styles.updated}>
              {translate('ui.more.helpArticle.updated', { date: formatDate(updatedAt, dateLocale(), {}) })}
            </Text>
            <Text style={styles.stuck}>{translate('ui.more.helpArticle.stillStuck')}</Text>
            <Button
              variant="secondary"
              label={translate('ui.more.helpArticle.openTicket')}
              onPress={() => navigation.navigate('SupportTicketForm')}
            />
          </>
        )}
      </QueryView>
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    body: { ...typography.body, fontSize: 15, lineHeight: 23, color: colors.textPrimary },
    updated: { ...typography.meta, color: colors.textMuted },
    stuck: { ...typography.h3, color: colors.textPrimary },
  }),
);
