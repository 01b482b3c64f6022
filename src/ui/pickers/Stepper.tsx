import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { PressSurface } from '../buttons/PressSurface';
import { type RepeatHandlers, useRepeatWhileHeld } from '../buttons/useRepeatWhileHeld';
import { Icon } from '../Icon';
import { WrappingRow } from '../layout/WrappingRow';
import { spokenLabelProps } from '../text/spokenLabelProps';
import { Text } from '../text/Text';
import { fonts, radius, spacing, themed, touch, useTheme } from '../theme/theme';
import { steppedDown, steppedUp } from './stepperValue';

type StepperProps = {
  label: string;
  /** Null as long as nothing is set; the first press then starts from `min`. */
  value: number | null | undefined;
  unit: string;
  step?: number;
  min?: number;
  max?: number;
  onChange: (value: number) => void;
};

export function Stepper({ label, value, unit, step = 1, min = 0, max = 999, onChange }: StepperProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const valueId = useId();
  const scale = { step, min, max };
  const less = useRepeatWhileHeld(() => onChange(steppedDown(value, scale)));
  const more = useRepeatWhileHeld(() => onChange(steppedUp(value, scale)));
  const written = `${value ?? '–'} ${unit}`.trim();
  const spoken = translate('ui.components.stepper.valueA11y', {
    label,
    value: value ?? translate('ui.components.stepper.notSet'),
    unit,
  }).trim();

  const button = (icon: 'minus' | 'plus', name: string, held: RepeatHandlers) => (
    <PressSurface
      {...held}
      aria-label={name}
      accessibilityHint={translate('ui.components.stepper.currentValue', {
        value: value ?? min,
        unit,
      }).trim()}
      aria-describedby={valueId}
      radius={radius.sm}
      pressedOpacity={0.8}
      style={styles.button}
      contentStyle={styles.buttonContent}
    >
      <Icon name={icon} size={18} strokeWidth={2.5} color={colors.accentText} />
    </PressSurface>
  );

  return (
    <WrappingRow
      minTextWidth={64}
      style={styles.row}
      end={
        <View style={styles.controls}>
          {button('minus', translate('ui.components.stepper.decrease', { label }), less)}
          <Text id={valueId} aria-live="polite" {...spokenLabelProps(spoken, written)} style={styles.value}>
            {value ?? '–'}
            {unit ? <Text style={styles.unit}> {unit}</Text> : null}
          </Text>
          {button('plus', translate('ui.components.stepper.increase', { label }), more)}
        </View>
      }
    >
      <Text style={styles.label}>{label}</Text>
    </WrappingRow>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { columnGap: spacing.sm, rowGap: spacing.sm, paddingVertical: spacing.sm },
    label: { fontSize: 15, color: colors.textPrimary },
    controls: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, marginLeft: 'auto' },
    button: { width: touch.min, height: touch.min, backgroundColor: colors.surfaceRaised },
    buttonContent: { alignItems: 'center', justifyContent: 'center' },
    value: {
      minWidth: 72,
      textAlign: 'center',
      fontFamily: fonts.bodySemi,
      fontSize: 16,
      color: colors.textPrimary,
    },
    unit: { fontFamily: fonts.body, fontSize: 13, color: colors.textMuted },
  }),
);
