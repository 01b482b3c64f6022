import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { StyleSheet } from 'react-native';
import { helpArticlesQuery } from '../../../api/help/helpArticles';
import { useTranslate } from '../../../i18n/useTranslate';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Icon } from '../../../ui/Icon';
import { EmptyState } from '../../../ui/screen/EmptyState';
import { QueryView } from '../../../ui/screen/QueryView';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { GroupCard } from '../../../ui/settings/bold/GroupCard';
import { Text } from '../../../ui/text/Text';
import { themed, typography, useTheme } from '../../../ui/theme/theme';
import { HelpRow } from '../HelpRow';

type Props = NativeStackScreenProps<MoreRoutes, 'HelpArticleList'>;

export function HelpArticleListScreen({ navigation, route }: Props) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { category, title } = route.params;
  return (
    <ScreenContainer title={title} onBack={navigation.goBack}>
      <QueryView query={helpArticlesQuery(category)}>
        {(all) =>
          all.length ? (
            <GroupCard>
              {all.map((article) => (
                <HelpRow
                  key={article.slug}
                  title={article.title}
                  onPress={() => navigation.navigate('HelpArticle', { slug: article.slug })}
                >
                  <Icon name="chevron-right" size={18} color={colors.textMuted} />
                </HelpRow>
              ))}
            </GroupCard>
          ) : (
            <EmptyState
              title={translate('ui.more.helpArticleList.emptyTitle')}
              subtitle={translate('ui.more.helpArticleList.emptySubtitle')}
            />
          )
        }
      </QueryView>
      <Text style={styles.footer}>{translate('ui.more.helpArticleList.footer')}</Text>
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({ footer: { ...typography.meta, color: colors.textMuted } }),
);
