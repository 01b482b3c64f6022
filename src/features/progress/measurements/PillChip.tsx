import { StyleSheet, View } from 'react-native';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, themed } from '../../../ui/theme/theme';

type PillChipProps = {
  label: string;
  /** Without it the chip is a text like any other. */
  onPress?: () => void;
  accessibilityLabel?: string;
  raised?: boolean;
};

export function PillChip({ label, onPress, accessibilityLabel = label, raised = false }: PillChipProps) {
  const styles = useStyles();
  const look = raised ? styles.raised : styles.flat;
  const room = raised ? styles.raisedRoom : styles.room;
  const text = <Text style={styles.label}>{label}</Text>;
  if (!onPress) {
    return (
      <View accessible aria-label={accessibilityLabel} style={[styles.chip, look, room]}>
        {text}
      </View>
    );
  }
  return (
    <PressSurface
      aria-label={accessibilityLabel}
      onPress={onPress}
      hitSlop={REACH}
      radius={radius.pill}
      pressedOpacity={0.8}
      style={[styles.chip, look]}
      contentStyle={room}
    >
      {text}
    </PressSurface>
  );
}

const REACH = { top: 9, bottom: 9 };

const useStyles = themed((colors) =>
  StyleSheet.create({
    chip: { flexShrink: 1, borderRadius: radius.pill },
    flat: { backgroundColor: colors.surface },
    raised: { backgroundColor: colors.surfaceRaised },
    room: { justifyContent: 'center', paddingVertical: 7, paddingHorizontal: 14 },
    raisedRoom: { justifyContent: 'center', paddingVertical: 6, paddingHorizontal: 12 },
    label: { fontFamily: fonts.bodySemi, fontSize: 13, lineHeight: 18, color: colors.textPrimary },
  }),
);
