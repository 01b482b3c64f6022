import { StyleSheet } from 'react-native';
import { myTicketsQuery } from '../../../api/help/supportTickets';
import { useTranslate } from '../../../i18n/useTranslate';
import { wholeTimeAgo } from '../../../lib/dates/wholeTimeAgo';
import { Card } from '../../../ui/cards/Card';
import { Pill } from '../../../ui/cards/Pill';
import { QueryView } from '../../../ui/screen/QueryView';
import { GroupCard } from '../../../ui/settings/bold/GroupCard';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';
import { HelpRow } from '../HelpRow';
import { STATUS_LABEL, STATUS_TONE } from '../tickets/ticketTexts';

const SHOWN = 4;

/** Those in which something was said last; the server sends them in that order. */
export function RecentTickets({ onOpen }: { onOpen: (ticketId: string) => void }) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <QueryView query={myTicketsQuery()}>
      {(all) =>
        all.length ? (
          <GroupCard>
            {all.slice(0, SHOWN).map(({ id, subject, status, createdAt }) => {
              const created = translate('ui.more.support.created', { ago: wholeTimeAgo(createdAt) });
              const state = translate(STATUS_LABEL[status]);
              return (
                <HelpRow
                  key={id}
                  onOneLine
                  title={`#${id.slice(0, 4).toUpperCase()} ${subject}`}
                  text={created}
                  spokenLabel={[subject, state, created].join(', ')}
                  onPress={() => onOpen(id)}
                >
                  <Pill label={state} tone={STATUS_TONE[status]} />
                </HelpRow>
              );
            })}
          </GroupCard>
        ) : (
          <Card>
            <Text style={styles.none}>{translate('ui.more.support.noTickets')}</Text>
          </Card>
        )
      }
    </QueryView>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({ none: { ...typography.bodySmall, color: colors.textSecondary } }),
);
