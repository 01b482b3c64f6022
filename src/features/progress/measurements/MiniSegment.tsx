import { StyleSheet, View } from 'react-native';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { tabKeys } from '../../../ui/fields/tabKeys';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, themed } from '../../../ui/theme/theme';

type MiniSegmentProps<Value extends string> = {
  options: readonly { value: Value; label: string }[];
  value: Value;
  onChange: (value: Value) => void;
  /** Above and below each label. */
  paddingVertical?: number;
};

/** A switch between a few options that takes no more room than their words. */
export function MiniSegment<Value extends string>({
  options,
  value,
  onChange,
  paddingVertical = 6,
}: MiniSegmentProps<Value>) {
  const styles = useStyles();
  return (
    <View role="tablist" {...tabKeys} style={styles.row}>
      {options.map((option) => {
        const selected = option.value === value;
        return (
          <PressSurface
            key={option.value}
            role="tab"
            aria-label={option.label}
            selected={selected}
            onPress={() => onChange(option.value)}
            hitSlop={REACH}
            radius={radius.sm}
            ringOffset={0}
            pressedOpacity={0.85}
            style={[styles.segment, selected && styles.selected]}
            contentStyle={[styles.option, { paddingVertical }]}
          >
            <Text style={[styles.label, selected && styles.selectedLabel]}>{option.label}</Text>
          </PressSurface>
        );
      })}
    </View>
  );
}

const REACH = { top: 8, bottom: 8 };

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      maxWidth: '100%',
      padding: 2,
      borderRadius: 10,
      backgroundColor: colors.surface,
    },
    segment: { flexShrink: 1 },
    selected: { backgroundColor: colors.accentSoft },
    option: { minWidth: 48, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12 },
    label: { fontFamily: fonts.bodySemi, fontSize: 13, lineHeight: 18, color: colors.textSecondary },
    selectedLabel: { color: colors.accentText },
  }),
);
