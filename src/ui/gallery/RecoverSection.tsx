import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionButton } from '../recover/ActionButton';
import { CircleButton } from '../recover/CircleButton';
import { ProgressBar } from '../recover/ProgressBar';
import { RecoverShell } from '../recover/RecoverShell';
import { SectionLabel } from '../recover/SectionLabel';
import { Toggle } from '../recover/Toggle';
import { Text } from '../text/Text';
import { spacing, typography, useTheme } from '../theme/theme';
import { Sample, SampleRow, SampleScreen, useSampleText } from './Sample';

const nothing = () => {};

export function RecoverSection() {
  const { colors } = useTheme();
  const say = useSampleText();
  const [on, setOn] = useState(true);
  const [off, setOff] = useState(false);
  return (
    <>
      <Sample name="RecoverShell">
        <SampleScreen>
          <RecoverShell
            title={say('Wind down')}
            subtitle={say('Twelve minutes before you sleep')}
            onBack={nothing}
            right={<CircleButton icon="heart" label="Save" tint={colors.pink} onPress={nothing} />}
            footer={
              <>
                <ActionButton icon="play" label={say('Start session')} onPress={nothing} />
                <ActionButton variant="outline" label={say('Remind me tonight')} onPress={nothing} />
              </>
            }
          >
            <SectionLabel>{say('What you will do')}</SectionLabel>
            <Text style={typography.bodySmall}>
              {say('Lie on your back, close your eyes, and follow the voice.')}
            </Text>
            <SectionLabel small>{say('Part 2 of 5')}</SectionLabel>
            <ProgressBar progress={0.4} />
          </RecoverShell>
        </SampleScreen>
      </Sample>
      <Sample name="RecoverShell, centred">
        <View style={styles.head}>
          <RecoverShell centered title={say('Box breathing')} onBack={nothing}>
            {null}
          </RecoverShell>
        </View>
        <View style={styles.head}>
          <RecoverShell centered title={say('Box breathing')} subtitle={say('Four minutes')}>
            {null}
          </RecoverShell>
        </View>
        <View style={styles.head}>
          <RecoverShell title={say('Sleep')}>{null}</RecoverShell>
        </View>
      </Sample>
      <Sample name="ActionButton">
        <ActionButton icon="play" label={say('Start')} onPress={nothing} />
        <ActionButton variant="outline" icon="calendar" label={say('Plan for later')} onPress={nothing} />
        <ActionButton variant="dark" icon="refresh-cw" label={say('Sync now')} onPress={nothing} />
        <View style={styles.pair}>
          <ActionButton variant="dark" label={say('Skip')} onPress={nothing} style={styles.half} />
          <ActionButton label={say('Continue')} onPress={nothing} style={styles.half} />
        </View>
        <SampleRow>
          <ActionButton variant="outline" label={say('Edit')} onPress={nothing} style={{ height: 34 }} />
        </SampleRow>
      </Sample>
      <Sample name="ProgressBar">
        <ProgressBar progress={-1} />
        <ProgressBar progress={0.02} height={8} />
        <ProgressBar progress={0.6} height={8} />
        <ProgressBar progress={3} />
      </Sample>
      <Sample name="Toggle">
        <SampleRow>
          <Toggle label="Sounds of nature" value={on} onChange={setOn} />
          <Toggle label="Vibration" value={off} onChange={setOff} />
        </SampleRow>
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  head: { height: 144, overflow: 'hidden' },
  pair: { flexDirection: 'row', gap: spacing.sm },
  half: { flex: 1 },
});
