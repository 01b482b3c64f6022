import { StackActions } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { saveAndRefresh } from '../../../api/cache/saveAndRefresh';
import { myTicketsQuery, type TicketInput } from '../../../api/help/supportTickets';
import { translate as translateNow } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { TICKET_CATEGORIES, type TicketCategory } from '../../../lib/help/ticketCategories';
import { MAX_TEXT_LENGTH } from '../../../lib/maxTextLength';
import { closePage, replacePage } from '../../../navigation/closePage';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { useKeepScreenOpen } from '../../../navigation/useKeepScreenOpen';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { showNotice } from '../../../ui/dialogs/showNotice';
import { Chip } from '../../../ui/fields/Chip';
import { TextField } from '../../../ui/fields/TextField';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { createTicketSender } from './createTicketSender';
import { complaintReceived } from './ticketTexts';

type Props = NativeStackScreenProps<MoreRoutes, 'SupportTicketForm'>;

export function SupportTicketFormScreen({ navigation, route }: Props) {
  const styles = useStyles();
  const translate = useTranslate();
  const cache = useQueryClient();
  const [category, setCategory] = useState<TicketCategory>(route.params?.category ?? 'other');
  const [subject, setSubject] = useState('');
  const [message, setMessage] = useState('');
  useKeepScreenOpen(Boolean(subject || message));
  const isFilled = Boolean(subject.trim() && message.trim());
  const [sendTicket] = useState(createTicketSender);

  const { mutate: send, isPending } = useMutation({
    mutationFn: (ticket: TicketInput) =>
      saveAndRefresh(cache, [myTicketsQuery().queryKey], () => sendTicket(ticket)),
    onSuccess: ({ id, complaint }) => {
      // A reference is worth knowing wherever the member is by now.
      if (complaint) {
        showNotice(
          translateNow('ui.more.supportTicketForm.complaintReceivedTitle'),
          complaintReceived(complaint),
        );
      }
      const page = { navigation, route };
      if (complaint) replacePage(page, StackActions.replace('SupportTicketDetail', { ticketId: id }));
      else closePage(page);
    },
    onError: (failure) =>
      showFailure(
        failure,
        translateNow('ui.more.supportTicketForm.submitErrorTitle'),
        translateNow('ui.more.supportTicketForm.connectionError'),
      ),
  });

  return (
    <ScreenContainer title={translate('ticket.newTitle')} onBack={navigation.goBack}>
      <Card style={styles.card}>
        <Text style={styles.label}>{translate('ui.more.supportTicketForm.category')}</Text>
        <View style={styles.chips}>
          {TICKET_CATEGORIES.map((each) => (
            <Chip
              key={each}
              label={translate(`ticket.category.${each}`)}
              selected={each === category}
              onPress={() => setCategory(each)}
            />
          ))}
        </View>
        {category === 'complaint' && (
          <Text style={styles.note}>{translate('ui.more.supportTicketForm.complaintNote')}</Text>
        )}
      </Card>
      <Card style={styles.card}>
        <TextField
          label={translate('ticket.subject')}
          placeholder={translate('ticket.subjectPlaceholder')}
          maxLength={MAX_TEXT_LENGTH.ticketSubject}
          value={subject}
          onChangeText={setSubject}
        />
        <TextField
          multiline
          numberOfLines={5}
          label={translate('ticket.message')}
          placeholder={translate('ticket.messagePlaceholder')}
          maxLength={MAX_TEXT_LENGTH.ticketMessage}
          value={message}
          onChangeText={setMessage}
        />
      </Card>
      <Button
        label={translate('ticket.submit')}
        loading={isPending}
        disabled={!isFilled}
        onPress={() => send({ category, subject: subject.trim(), message: message.trim() })}
      />
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.md },
    label: { ...typography.label, color: colors.textSecondary },
    chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    note: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
