import { Platform, StyleSheet, View, type ViewProps } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { FocusRing } from '../buttons/FocusRing';
import { keyControl } from '../buttons/keyControl';
import { PressSurface } from '../buttons/PressSurface';
import { useFocusState } from '../buttons/useFocusState';
import { FittedText } from '../text/FittedText';
import { fonts, radius, themed } from '../theme/theme';
import { dragArea } from './dragArea';
import { useWheelDrag } from './useWheelDrag';

type WheelColumnProps = {
  previous: string;
  current: string;
  next: string;
  /** Asked for one step, several times in a row when the wheel is turned fast. */
  onStep: (direction: 1 | -1) => void;
  label: string;
  width?: number;
};

/**
 * A phone's list scrolls after 8 points, before it can hear that the wheel turns: each row holds it from the first touch on.
 * React Native's types don't know that a pressable can.
 */
const HELD_LIST: { byRow?: object; byCurrent?: ViewProps } =
  Platform.OS === 'web'
    ? {}
    : {
        byRow: { blockNativeResponder: true },
        byCurrent: { onStartShouldSetResponder: () => true, onResponderGrant: () => true },
      };

const STEPS_BY_KEY: Record<string, number> = { ArrowUp: 1, ArrowDown: -1, PageUp: 5, PageDown: -5 };

export function WheelColumn({ previous, current, next, onStep, label, width = 64 }: WheelColumnProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { focused, focusProps } = useFocusState();
  const { responders, isTurning } = useWheelDrag(onStep);

  const neighbour = (text: string, direction: 1 | -1) => (
    <PressSurface
      aria-label={translate(
        direction < 0 ? 'ui.components.wheelPicker.previous' : 'ui.components.wheelPicker.next',
        { label },
      )}
      // The arrow keys do the same without a stop at every row.
      tabIndex={Platform.OS === 'web' ? -1 : undefined}
      onPress={() => {
        if (!isTurning()) onStep(direction);
      }}
      {...HELD_LIST.byRow}
      radius={radius.sm}
      ringOffset={0}
      pressedOpacity={0.6}
      style={styles.neighbour}
      contentStyle={styles.centered}
    >
      <FittedText maxFontSizeMultiplier={LARGEST_TEXT} style={styles.neighbourText}>
        {text}
      </FittedText>
    </PressSurface>
  );

  return (
    <View
      {...responders}
      {...focusProps}
      {...keyControl((key) => {
        const steps = STEPS_BY_KEY[key] ?? 0;
        for (let step = 0; step < Math.abs(steps); step += 1) onStep(steps > 0 ? 1 : -1);
        return steps !== 0;
      })}
      accessible
      // A phone's screen reader only adjusts what it takes for a slider.
      role={Platform.OS === 'web' ? 'spinbutton' : 'slider'}
      aria-label={translate('ui.components.wheelPicker.columnA11y', { label, value: current })}
      aria-valuetext={Platform.OS === 'web' ? current : undefined}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => onStep(nativeEvent.actionName === 'increment' ? 1 : -1)}
      style={[dragArea.upAndDown, { width }]}
    >
      {neighbour(previous, -1)}
      <View {...HELD_LIST.byCurrent} style={[styles.current, styles.centered]}>
        <FittedText aria-live="polite" maxFontSizeMultiplier={LARGEST_TEXT} style={styles.currentText}>
          {current}
        </FittedText>
      </View>
      {neighbour(next, 1)}
      <FocusRing visible={focused} radius={radius.sm} offset={0} />
    </View>
  );
}

/** The rows keep their height, since a finger's travel is measured against them. */
const LARGEST_TEXT = 1.2;

const useStyles = themed((colors) =>
  StyleSheet.create({
    neighbour: { height: 40 },
    // A year is a little wider than its column.
    current: { height: 40, marginHorizontal: -6 },
    centered: { alignItems: 'center', justifyContent: 'center' },
    neighbourText: { fontFamily: fonts.mono, fontSize: 16, color: colors.textMuted },
    currentText: { fontFamily: fonts.mono, fontSize: 28, color: colors.textPrimary },
  }),
);
