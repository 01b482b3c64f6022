import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Text } from '../../../ui/text/Text';
import { radius, themed, typography, useTheme } from '../../../ui/theme/theme';

const CORNERS = [
  { top: 0, left: 0, borderTopWidth: 4, borderLeftWidth: 4 },
  { top: 0, right: 0, borderTopWidth: 4, borderRightWidth: 4 },
  { bottom: 0, left: 0, borderBottomWidth: 4, borderLeftWidth: 4 },
  { bottom: 0, right: 0, borderBottomWidth: 4, borderRightWidth: 4 },
];

/** Shows where the code should be, and what is going on. */
export function AimingGuide({ isLookingUp, isDone }: { isLookingUp: boolean; isDone: boolean }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={styles.guide}>
      <View aria-hidden style={styles.frame}>
        {CORNERS.map((corner) => (
          <View key={Object.keys(corner).join()} style={[styles.corner, corner]} />
        ))}
        <View style={styles.line} />
      </View>
      {!isDone && (
        <View aria-live="polite" style={styles.label}>
          {isLookingUp && <ActivityIndicator aria-hidden color={colors.accent} />}
          <Text style={styles.text}>
            {translate(
              isLookingUp ? 'ui.fuel.barcodeScanner.lookingUp' : 'ui.fuel.barcodeScanner.pointCamera',
            )}
          </Text>
        </View>
      )}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    guide: { width: '100%', alignItems: 'center', gap: 16, pointerEvents: 'none' },
    frame: { width: '78%', maxWidth: 420, aspectRatio: 1.7, justifyContent: 'center' },
    corner: { position: 'absolute', width: 32, height: 32, borderColor: colors.textPrimary },
    line: { height: 2, marginHorizontal: 12, backgroundColor: colors.accent },
    label: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      paddingHorizontal: 14,
      paddingVertical: 8,
      borderRadius: radius.pill,
      // Whatever the camera sees behind it.
      backgroundColor: colors.background,
    },
    text: { ...typography.bodySmall, color: colors.textPrimary },
  }),
);
