import { StyleSheet, View } from 'react-native';
import { PressSurface } from '../buttons/PressSurface';
import { Icon } from '../Icon';
import { FittedText } from '../text/FittedText';
import { fonts, radius, spacing, themed, touch, useTheme } from '../theme/theme';
import { tabKeys } from './tabKeys';

type SegmentOption<Value extends string = string> = {
  value: Value;
  label: string;
  disabled?: boolean;
};

type SegmentedControlProps<Value extends string = string> = {
  options: readonly SegmentOption<Value>[];
  value: Value;
  onChange: (value: Value) => void;
  disabled?: boolean;
  /** Longer words get more of the row, where equal parts would cut them. */
  byWords?: boolean;
};

export function SegmentedControl<Value extends string>({
  options,
  value,
  onChange,
  disabled = false,
  byWords = false,
}: SegmentedControlProps<Value>) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <View role="tablist" {...tabKeys} style={[styles.row, disabled && styles.disabled]}>
      {options.map((option, index) => {
        const selected = option.value === value;
        const isFirst = index === 0;
        const isLast = index === options.length - 1;
        // The row can't cut them round: it would cut off the larger touch area and the focus ring as well.
        const ends = [isFirst && styles.firstEnd, isLast && styles.lastEnd];
        return (
          <PressSurface
            key={option.value}
            role="tab"
            aria-label={option.label}
            selected={selected}
            disabled={disabled || option.disabled}
            onPress={() => onChange(option.value)}
            hitSlop={REACH}
            radius={isFirst || isLast ? radius.pill : radius.sm}
            ringOffset={0}
            pressedOpacity={0.85}
            style={[
              styles.segment,
              byWords && styles.asWideAsWords,
              ends,
              !isFirst && styles.divided,
              selected && styles.selectedSegment,
              option.disabled && !selected && styles.disabled,
            ]}
            contentStyle={[styles.content, ends]}
          >
            {selected && (
              <Icon name="check" size={16} strokeWidth={2.5} color={colors.onSecondaryContainer} />
            )}
            {/* A smaller word says more than its beginning. */}
            <FittedText style={[styles.label, selected && styles.selectedLabel]}>{option.label}</FittedText>
          </PressSurface>
        );
      })}
    </View>
  );
}

const REACH = { top: 4, bottom: 4 };

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', borderWidth: 1, borderColor: colors.outline, borderRadius: radius.pill },
    disabled: { opacity: 0.45 },
    segment: { flexGrow: 1, flexShrink: 1, flexBasis: 0, borderRadius: 0, minHeight: touch.min - 8 },
    asWideAsWords: { flexBasis: 'auto' },
    firstEnd: { borderTopLeftRadius: radius.pill, borderBottomLeftRadius: radius.pill },
    lastEnd: { borderTopRightRadius: radius.pill, borderBottomRightRadius: radius.pill },
    divided: { borderLeftWidth: 1, borderLeftColor: colors.outline },
    selectedSegment: { backgroundColor: colors.secondaryContainer },
    // Beside a long word there's no room for the tick: it then stands above.
    content: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      alignContent: 'center',
      justifyContent: 'center',
      columnGap: 6,
      paddingVertical: 2,
      paddingHorizontal: spacing.sm,
      borderRadius: 0,
    },
    label: {
      flexShrink: 1,
      fontFamily: fonts.bodyMedium,
      fontSize: 14,
      letterSpacing: 0.1,
      color: colors.onSurface,
    },
    selectedLabel: { color: colors.onSecondaryContainer },
  }),
);
