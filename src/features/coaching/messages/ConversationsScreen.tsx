import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { type CoachConversation, conversationsQuery } from '../../../api/coaching/messages';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatShortDate } from '../../../lib/dates/formatShortDate';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { EmptyState } from '../../../ui/screen/EmptyState';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { useIsPageVisible } from '../../../ui/screen/useIsPageVisible';
import { WaitingState } from '../../../ui/screen/WaitingState';
import { ListName } from '../../../ui/text/ListName';
import { Text } from '../../../ui/text/Text';
import { useListLineLimit } from '../../../ui/theme/textScale';
import { fonts, radius, spacing, themed, typography } from '../../../ui/theme/theme';
import { useFindProfessional } from '../page/useFindProfessional';

type Props = NativeStackScreenProps<MoreRoutes, 'Conversations'>;

export function ConversationsScreen({ navigation }: Props) {
  const translate = useTranslate();
  const findProfessional = useFindProfessional();
  const answer = useQuery({ ...conversationsQuery(), enabled: useIsPageVisible() });
  const failed = shouldShowError(answer);
  const conversations = failed ? undefined : answer.data?.conversations;
  return (
    <ScreenContainer title={translate('coaching.messages.title')} onBack={navigation.goBack}>
      {!conversations && <WaitingState failed={failed} onRetry={answer.refetch} />}
      {conversations?.length === 0 && (
        <EmptyState
          title={translate('coaching.messages.emptyTitle')}
          subtitle={translate('coaching.messages.emptySubtitle')}
          actionLabel={translate('coaching.team.findCoach')}
          onAction={() => findProfessional()}
        />
      )}
      {conversations?.map((conversation) => (
        <ConversationRow
          key={conversation.partnerId}
          {...conversation}
          onPress={() =>
            navigation.navigate('MessageThread', {
              professionalId: conversation.partnerId,
              fullName: conversation.partnerName,
            })
          }
        />
      ))}
    </ScreenContainer>
  );
}

const whenLabel = (moment?: string | null) => (moment ? formatShortDate(moment) : '');

function ConversationRow({
  partnerName,
  lastMessage,
  lastMessageAt,
  unreadCount,
  onPress,
}: CoachConversation & { onPress: () => void }) {
  const styles = useStyles();
  const translate = useTranslate();
  const lines = useListLineLimit();
  const text = lastMessage ?? translate('ui.coaching.conversations.noMessages');
  const when = whenLabel(lastMessageAt);
  return (
    <PressSurface
      once
      aria-label={[partnerName, unreadCount || null, text, when].filter(Boolean).join(', ')}
      onPress={onPress}
      radius={radius.card}
      pressedOpacity={0.85}
      style={styles.card}
      contentStyle={styles.content}
    >
      <View style={styles.texts}>
        <ListName style={styles.name}>{partnerName}</ListName>
        <Text numberOfLines={lines} style={styles.text}>
          {text}
        </Text>
      </View>
      <View style={styles.end}>
        <Text style={styles.text}>{when}</Text>
        {unreadCount > 0 && (
          <View style={styles.badge}>
            <Text style={styles.count}>{unreadCount}</Text>
          </View>
        )}
      </View>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { backgroundColor: colors.surface },
    content: { flexDirection: 'row', gap: spacing.md, padding: spacing.md },
    texts: { flex: 1, gap: 2 },
    name: { ...typography.h3, color: colors.textPrimary },
    text: { ...typography.meta, color: colors.textSecondary },
    end: { alignItems: 'flex-end', gap: spacing.xs },
    badge: {
      minWidth: 22,
      alignItems: 'center',
      paddingHorizontal: 6,
      borderRadius: 11,
      backgroundColor: colors.accent,
    },
    count: { fontFamily: fonts.bodyBold, fontSize: 12, lineHeight: 22, color: colors.textOnAccent },
  }),
);
