import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { SUPPORT_EMAIL } from '../../../lib/supportEmail';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { appConfig } from '../../../platform/appConfig';
import { links } from '../../../platform/links';
import { SearchBar } from '../../../ui/fields/SearchBar';
import { Grid } from '../../../ui/layout/Grid';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { SectionLabel } from '../../../ui/settings/bold/SectionLabel';
import { Text } from '../../../ui/text/Text';
import { themed, typography, useTheme } from '../../../ui/theme/theme';
import { ContactCard } from './ContactCard';
import { GrievanceOfficerCard } from './GrievanceOfficerCard';
import { HelpCategories } from './HelpCategories';
import { HelpSearch } from './HelpSearch';
import { RecentTickets } from './RecentTickets';
import { useSearchTerm } from './useSearchTerm';

const writeMail = () =>
  links
    .open(`mailto:${SUPPORT_EMAIL}?subject=${encodeURIComponent(`${BRAND_NAME} Support`)}`)
    .catch(() => {});

export function SupportScreen({ navigation }: NativeStackScreenProps<MoreRoutes, 'Support'>) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const [text, setText] = useState('');
  const typed = text.trim();
  const term = useSearchTerm(typed);
  return (
    <ScreenContainer title={translate('ui.more.support.title')} onBack={navigation.goBack}>
      <SearchBar
        placeholder={translate('ui.more.support.searchPlaceholder')}
        value={text}
        onChangeText={setText}
      />
      {typed ? (
        <HelpSearch
          typed={typed}
          term={term}
          onOpen={(slug) => navigation.navigate('HelpArticle', { slug })}
        />
      ) : (
        <>
          <Grid minItemWidth={130}>
            <ContactCard
              icon="message"
              tint={colors.success}
              title={translate('ui.more.support.openTicket')}
              subtitle={translate('ui.more.support.openTicketSubtitle')}
              onPress={() => navigation.navigate('SupportTicketForm')}
            />
            {SUPPORT_EMAIL && (
              <ContactCard
                icon="mail"
                tint={colors.accent}
                title={translate('ui.more.support.emailUs')}
                subtitle={SUPPORT_EMAIL}
                onPress={writeMail}
              />
            )}
          </Grid>
          <SectionLabel text={translate('ui.more.support.faqCategories')} />
          <HelpCategories
            onOpen={({ key, label }) =>
              navigation.navigate('HelpArticleList', { category: key, title: label })
            }
          />
          <SectionLabel text={translate('ui.more.support.recentTickets')} />
          <RecentTickets onOpen={(ticketId) => navigation.navigate('SupportTicketDetail', { ticketId })} />
          <Grid minItemWidth={130}>
            <ContactCard
              icon="bug"
              tint={colors.danger}
              title={translate('ui.more.support.reportBug')}
              subtitle={translate('ui.more.support.reportBugSubtitle')}
              onPress={() => navigation.navigate('SupportTicketForm', { category: 'bug' })}
            />
            <ContactCard
              icon="star"
              tint={colors.accent}
              title={translate('ui.more.support.featureRequest')}
              subtitle={translate('ui.more.support.featureRequestSubtitle')}
              onPress={() => navigation.navigate('SupportTicketForm', { category: 'feature_request' })}
            />
          </Grid>
          <SectionLabel text={translate('ui.more.support.complaints')} />
          <GrievanceOfficerCard
            onComplain={() => navigation.navigate('SupportTicketForm', { category: 'complaint' })}
          />
        </>
      )}
      <Text style={styles.version}>
        {translate('ui.more.support.appVersion', { version: appConfig.version || '-' })}
      </Text>
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({ version: { ...typography.meta, color: colors.textMuted, textAlign: 'center' } }),
);
