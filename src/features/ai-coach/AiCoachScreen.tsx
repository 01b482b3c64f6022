import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { aiCoachMessagesQuery, aiCoachUsageQuery, aiProviderStatusQuery } from '../../api/ai-coach/aiCoach';
import { useTranslate } from '../../i18n/useTranslate';
import { exitTaskToHome } from '../../navigation/focusedTasks';
import { openTab } from '../../navigation/openInTab';
import type { RecoverRoutes } from '../../navigation/tabRoutes';
import { ErrorState } from '../../ui/screen/ErrorState';
import { ScreenContainer } from '../../ui/screen/ScreenContainer';
import { useTheme } from '../../ui/theme/theme';
import { useLocalDate } from '../../ui/time/useLocalDate';
import { ChatPage } from './chat/ChatPage';
import { NotAvailablePage } from './NotAvailablePage';
import { PausePage } from './PausePage';
import { useSending } from './sending/useSending';

type AiCoachScreenProps = NativeStackScreenProps<RecoverRoutes, 'AiCoach'>;

export function AiCoachScreen({ navigation }: AiCoachScreenProps) {
  const { colors } = useTheme();
  const translate = useTranslate();
  const { data: status, isPending, refetch } = useQuery(aiProviderStatusQuery());
  const leave = () => {
    if (navigation.canGoBack()) navigation.goBack();
    else exitTaskToHome(navigation, 'RecoverHub');
  };
  if (isPending) {
    return (
      <ScreenContainer scroll={false}>
        <ActivityIndicator
          size="large"
          color={colors.aiAccent}
          aria-label={translate('ui.components.skeleton.loading')}
          style={styles.spinner}
        />
      </ScreenContainer>
    );
  }
  if (!status) {
    return (
      <ScreenContainer onBack={leave}>
        <ErrorState onRetry={refetch} />
      </ScreenContainer>
    );
  }
  if (status.configured !== true) return <NotAvailablePage onBack={leave} />;
  return <Conversation onBack={leave} onTrackManually={() => navigation.dispatch(openTab('Today'))} />;
}

/** What the page reads again at midnight, when the count begins anew. */
const READ_AGAIN = [aiCoachUsageQuery().queryKey, aiCoachMessagesQuery().queryKey];

type ConversationProps = { onBack: () => void; onTrackManually: () => void };

function Conversation({ onBack, onTrackManually }: ConversationProps) {
  const cache = useQueryClient();
  const sending = useSending();
  const today = useLocalDate();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new date is the reason to ask again
  useEffect(() => {
    for (const queryKey of READ_AGAIN) void cache.invalidateQueries({ queryKey }, { cancelRefetch: false });
  }, [cache, today]);
  return sending.isPaused ? (
    <PausePage sending={sending} onTrackManually={onTrackManually} />
  ) : (
    <ChatPage sending={sending} onBack={onBack} />
  );
}

const styles = StyleSheet.create({ spinner: { flex: 1 } });
