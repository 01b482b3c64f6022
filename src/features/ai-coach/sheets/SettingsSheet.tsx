import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import {
  aiCoachMessagesQuery,
  aiCoachUsageQuery,
  clearAiCoachConversation,
} from '../../../api/ai-coach/aiCoach';
import { saveAndRefresh } from '../../../api/cache/saveAndRefresh';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { BottomSheet } from '../../../ui/dialogs/BottomSheet';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { ActionRow } from '../../../ui/settings/bold/ActionRow';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';
import { UsageCard } from './UsageCard';

type SettingsSheetProps = { visible: boolean; isEmpty: boolean; onClose: () => void };

export function SettingsSheet({ visible, isEmpty, onClose }: SettingsSheetProps) {
  const translate = useTranslate();
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={translate('ui.recover.aiCoach.settingsTitle')}
      closeIcon
    >
      <UsageCard />
      <Clearing isEmpty={isEmpty} onCleared={onClose} />
    </BottomSheet>
  );
}

function Clearing({ isEmpty, onCleared }: { isEmpty: boolean; onCleared: () => void }) {
  const styles = useStyles();
  const translate = useTranslate();
  const cache = useQueryClient();
  const [isSure, setIsSure] = useState(false);
  const { mutate, isPending } = useMutation({
    mutationFn: () =>
      saveAndRefresh(
        cache,
        [aiCoachMessagesQuery().queryKey, aiCoachUsageQuery().queryKey],
        clearAiCoachConversation,
      ),
    onSuccess: onCleared,
    onError: (failure) =>
      showFailure(
        failure,
        translate('ui.recover.aiCoach.clearErrorTitle'),
        translate('ui.recover.aiCoach.clearErrorBody'),
      ),
  });
  if (!isSure) {
    return (
      <Button
        variant="secondary"
        label={translate('ui.recover.aiCoach.clearConversation')}
        accessibilityHint={translate('ui.recover.aiCoach.clearConversationHint')}
        disabled={isEmpty}
        onPress={() => setIsSure(true)}
      />
    );
  }
  return (
    <>
      <Text style={styles.warning}>{translate('ui.recover.aiCoach.clearConfirmBody')}</Text>
      <ActionRow
        tone="danger"
        label={translate('ui.recover.aiCoach.deleteConversation')}
        loading={isPending}
        onPress={() => mutate()}
      />
      <Button
        variant="secondary"
        label={translate('ui.recover.aiCoach.cancel')}
        disabled={isPending}
        onPress={() => setIsSure(false)}
      />
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({ warning: { ...typography.bodySmall, color: colors.textSecondary } }),
);
