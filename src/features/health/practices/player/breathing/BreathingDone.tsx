import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../../i18n/useTranslate';
import { ActionButton } from '../../../../../ui/recover/ActionButton';
import { RecoverShell } from '../../../../../ui/recover/RecoverShell';
import { FinishedCard } from '../FinishedCard';
import { RetryLogging } from '../LogOutcome';
import { minutesAndSeconds } from '../minutesAndSeconds';
import type { Breathing } from './useBreathing';

export function BreathingDone({ breathing, onDone }: { breathing: Breathing; onDone: () => void }) {
  const translate = useTranslate();
  const { pattern, log, progress, again } = breathing;
  const time = minutesAndSeconds(progress.now().elapsed);
  return (
    <RecoverShell
      edges={['top', 'bottom']}
      title={translate('ui.recover.guidedBreathing.doneTitle')}
      onBack={onDone}
    >
      <FinishedCard
        player="guidedBreathing"
        name={pattern.name}
        time={translate('ui.recover.guidedBreathing.timeOfBreathing', { time })}
        log={log}
      />
      <View style={styles.actions}>
        <RetryLogging player="guidedBreathing" log={log} />
        <ActionButton variant="dark" label={translate('ui.recover.guidedBreathing.again')} onPress={again} />
        <ActionButton label={translate('ui.recover.guidedBreathing.done')} onPress={onDone} />
      </View>
    </RecoverShell>
  );
}

const styles = StyleSheet.create({ actions: { gap: 8 } });
