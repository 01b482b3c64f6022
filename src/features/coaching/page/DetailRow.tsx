import { StyleSheet, View } from 'react-native';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { useTextScale } from '../../../ui/theme/textScale';
import {
  type ColorRoles,
  fonts,
  radius,
  restOfLine,
  spacing,
  themed,
  touch,
  typography,
  useTheme,
} from '../../../ui/theme/theme';

type DetailRowProps = {
  label: string;
  value: string;
  valueColor?: keyof ColorRoles;
  /** To what the fact is about. */
  onPress?: () => void;
};

const LABEL_WIDTH = 104;
/** What a longer word needs. With larger text on a narrow phone, the value stands below its name. */
const VALUE_WIDTH = 110;

/** A fact with its name. The value can be copied, unless it leads on. */
export function DetailRow({ label, value, valueColor = 'textPrimary', onPress }: DetailRowProps) {
  const styles = useStyles();
  const { colors } = useTheme();
  const scale = useTextScale();
  const texts = (
    <>
      <Text style={[styles.label, { width: LABEL_WIDTH * scale }]}>{label}</Text>
      <View style={[styles.end, { flexBasis: VALUE_WIDTH * scale }]}>
        <Text selectable={!onPress} style={[styles.value, { color: colors[valueColor] }]}>
          {value}
        </Text>
        {onPress && <Icon name="chevron-right" color={colors.textMuted} />}
      </View>
    </>
  );
  if (!onPress) return <View style={styles.row}>{texts}</View>;
  return (
    <PressSurface
      once
      aria-label={`${label}, ${value}`}
      onPress={onPress}
      radius={radius.md}
      pressedOpacity={0.8}
      contentStyle={[styles.row, styles.link]}
    >
      {texts}
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.sm },
    link: { alignItems: 'center', alignContent: 'center', minHeight: touch.min },
    label: { ...typography.bodySmall, color: colors.textSecondary },
    // The arrow stays beside the value where that has a line of its own.
    end: { ...restOfLine, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    value: { ...typography.bodySmall, flex: 1, minWidth: 0, fontFamily: fonts.bodyMedium },
  }),
);
