import { StyleSheet } from 'react-native';
import { helpSearchQuery } from '../../../api/help/helpArticles';
import { useTranslate } from '../../../i18n/useTranslate';
import { PageSpinner } from '../../../ui/screen/PageSpinner';
import { QueryView } from '../../../ui/screen/QueryView';
import { GroupCard } from '../../../ui/settings/bold/GroupCard';
import { SectionLabel } from '../../../ui/settings/bold/SectionLabel';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';
import { HelpRow } from '../HelpRow';

type HelpSearchProps = { typed: string; term: string; onOpen: (slug: string) => void };

/** `typed` and `term` differ while the member goes on typing: hits of an older term never show under newer words. */
export function HelpSearch({ typed, term, onOpen }: HelpSearchProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <>
      <SectionLabel text={translate('ui.more.support.searchResults')} />
      {typed !== term ? (
        <PageSpinner />
      ) : (
        <QueryView query={helpSearchQuery(term)}>
          {(articles) =>
            articles.length ? (
              <GroupCard>
                {articles.map(({ slug, title, snippet }) => (
                  <HelpRow key={slug} title={title} text={snippet} onPress={() => onOpen(slug)} />
                ))}
              </GroupCard>
            ) : (
              <Text role="status" aria-live="polite" style={styles.none}>
                {translate('ui.more.support.noResults', { query: typed })}
              </Text>
            )
          }
        </QueryView>
      )}
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({ none: { ...typography.bodySmall, color: colors.textSecondary } }),
);
