import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { extractErrorMessage } from '../../../../api/http/errors';
import { useTranslate } from '../../../../i18n/useTranslate';
import { ActionButton } from '../../../../ui/recover/ActionButton';
import { Text } from '../../../../ui/text/Text';
import { themed, typography } from '../../../../ui/theme/theme';
import type { MindfulnessLogHandle } from './useLogMindfulness';

type LogProps = { player: 'guidedSession' | 'guidedBreathing'; log: MindfulnessLogHandle };

/** What has become of the log of a finished practice. */
export function LogOutcome({ player, log }: LogProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { isShown } = log;
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, [isShown]);
  if (log.status === 'idle') return null;
  return (
    <Text aria-live="polite" style={[styles.line, log.isError && styles.failed]}>
      {log.isPending && translate(`ui.recover.${player}.logging`)}
      {log.isSuccess && translate(`ui.recover.${player}.logged`)}
      {log.isError && extractErrorMessage(log.error, translate(`ui.recover.${player}.logError`))}
    </Text>
  );
}

export function RetryLogging({ player, log }: LogProps) {
  const translate = useTranslate();
  if (!log.isError) return null;
  return (
    <ActionButton
      variant="dark"
      label={translate(`ui.recover.${player}.retryLogging`)}
      onPress={log.sendAgain}
    />
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    line: { ...typography.bodySmall, color: colors.textSecondary, textAlign: 'center' },
    failed: { color: colors.dangerText },
  }),
);
