import { StyleSheet, View } from 'react-native';
import { PressSurface } from '../../buttons/PressSurface';
import { Text } from '../../text/Text';
import { fonts, radius, touch, useTheme } from '../../theme/theme';

type UnitToggleProps<Value extends string> = {
  options: readonly { value: Value; label: string; spoken?: string }[];
  value: Value;
  onChange: (value: Value) => void;
  /** What is chosen here. */
  label: string;
};

const HEIGHT = 36;

export function UnitToggle<Value extends string>({
  options,
  value,
  onChange,
  label,
}: UnitToggleProps<Value>) {
  const { colors } = useTheme();
  return (
    <View
      role="radiogroup"
      aria-label={label}
      style={[styles.box, { backgroundColor: colors.surfaceRaised }]}
    >
      {options.map((option) => {
        const selected = option.value === value;
        return (
          <PressSurface
            key={option.value}
            role="radio"
            aria-label={option.spoken ?? `${label} ${option.label}`}
            selected={selected}
            onPress={() => onChange(option.value)}
            hitSlop={{ top: (touch.min - HEIGHT) / 2, bottom: (touch.min - HEIGHT) / 2 }}
            radius={radius.xs + 2}
            ringOffset={4}
            pressedOpacity={0.85}
            style={[styles.option, selected && { backgroundColor: colors.accent }]}
            contentStyle={styles.content}
          >
            <Text style={[styles.label, { color: selected ? colors.textOnAccent : colors.textSecondary }]}>
              {option.label}
            </Text>
          </PressSurface>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', padding: 2, borderRadius: radius.sm },
  option: { minWidth: 58, minHeight: HEIGHT },
  content: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8 },
  label: { fontFamily: fonts.bodySemi, fontSize: 13 },
});
