import { type HelpCategory, helpCategoriesQuery } from '../../../api/help/helpArticles';
import { useTranslate } from '../../../i18n/useTranslate';
import { Icon } from '../../../ui/Icon';
import { QueryView } from '../../../ui/screen/QueryView';
import { GroupCard } from '../../../ui/settings/bold/GroupCard';
import { useTheme } from '../../../ui/theme/theme';
import { HelpRow } from '../HelpRow';

export function HelpCategories({ onOpen }: { onOpen: (category: HelpCategory) => void }) {
  const { colors } = useTheme();
  const translate = useTranslate();
  return (
    <QueryView query={helpCategoriesQuery()}>
      {(all) => (
        <GroupCard>
          {all.map((category) => {
            const { key, label, articleCount: count } = category;
            return (
              <HelpRow
                key={key}
                title={label}
                text={translate('ui.more.support.articleCount', { count })}
                spokenLabel={translate('ui.more.support.categoryA11y', { label, count })}
                onPress={() => onOpen(category)}
              >
                <Icon name="chevron-right" size={18} color={colors.textMuted} />
              </HelpRow>
            );
          })}
        </GroupCard>
      )}
    </QueryView>
  );
}
