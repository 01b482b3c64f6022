import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../../i18n/useTranslate';
import { ActionButton } from '../../../../../ui/recover/ActionButton';
import { RecoverShell } from '../../../../../ui/recover/RecoverShell';
import type { GuidedRoutine } from '../../content/guidedRoutine';
import { FinishedCard } from '../FinishedCard';
import { RetryLogging } from '../LogOutcome';
import { minutesAndSeconds } from '../minutesAndSeconds';
import type { GuidedSession } from './useGuidedSession';

type SessionCompleteProps = {
  routine: GuidedRoutine;
  session: GuidedSession;
  onDone: () => void;
  onLibrary: () => void;
};

export function SessionComplete({ routine, session, onDone, onLibrary }: SessionCompleteProps) {
  const translate = useTranslate();
  const { log, progress } = session;
  const time = minutesAndSeconds(progress.now().elapsed);
  return (
    <RecoverShell title={translate('ui.recover.guidedSession.completeTitle')} onBack={onLibrary}>
      <FinishedCard
        player="guidedSession"
        name={routine.title}
        time={translate('ui.recover.guidedSession.guidedTime', { time })}
        log={log}
      />
      <View style={styles.actions}>
        <RetryLogging player="guidedSession" log={log} />
        <ActionButton label={translate('ui.recover.guidedSession.done')} onPress={onDone} />
      </View>
    </RecoverShell>
  );
}

const styles = StyleSheet.create({ actions: { gap: 8 } });
