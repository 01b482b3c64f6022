import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { PressSurface } from '../buttons/PressSurface';
import { Text } from '../text/Text';
import { fonts, radius, spacing, themed, touch } from '../theme/theme';

type HalfDaySwitchProps = { afternoon: boolean; onChange: (afternoon: boolean) => void };

export function HalfDaySwitch({ afternoon, onChange }: HalfDaySwitchProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const half = (label: string, value: boolean) => {
    const selected = value === afternoon;
    return (
      <PressSurface
        aria-label={label}
        selected={selected}
        onPress={() => onChange(value)}
        hitSlop={{ top: 8, bottom: 8 }}
        radius={radius.pill}
        ringOffset={0}
        pressedOpacity={0.85}
        style={selected && styles.selectedHalf}
        contentStyle={styles.half}
      >
        <Text style={[styles.label, selected && styles.selectedLabel]}>{label}</Text>
      </PressSurface>
    );
  };
  return (
    <View style={styles.pill}>
      {half(translate('ui.components.wheelPicker.am'), false)}
      {half(translate('ui.components.wheelPicker.pm'), true)}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    pill: {
      flexDirection: 'row',
      padding: 3,
      borderRadius: radius.pill,
      backgroundColor: colors.surfaceRaised,
    },
    half: { alignItems: 'center', minWidth: touch.min, paddingHorizontal: 12, paddingVertical: spacing.sm },
    selectedHalf: { backgroundColor: colors.accent },
    label: { fontFamily: fonts.bodySemi, fontSize: 13, color: colors.textSecondary },
    selectedLabel: { color: colors.textOnAccent },
  }),
);
