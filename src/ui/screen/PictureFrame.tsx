import type { ReactNode } from 'react';
import { ActivityIndicator, Platform, StyleSheet, View } from 'react-native';
import { Text } from '../text/Text';
import { radius, spacing, themed, typography, useTheme } from '../theme/theme';
import { PageSpinner } from './PageSpinner';
import { SafeArea } from './SafeArea';
import { useScreenFrame } from './screenFrame';

type PictureFrameProps = {
  picture: ReactNode;
  /** What is under way. */
  busy?: string;
  error: string | null;
  note: string;
  /** The ways on. */
  children: ReactNode;
};

/** A picture as large as the phone, with what can be done about it below. */
export function PictureFrame({ picture, busy, error, note, children }: PictureFrameProps) {
  const { colors } = useTheme();
  const screenFrame = useScreenFrame();
  const styles = useStyles();
  return (
    <SafeArea edges={['top', 'bottom']} style={[screenFrame.screen, Platform.OS === 'web' && styles.inSight]}>
      <View style={styles.picture}>{picture}</View>
      <View style={[screenFrame.column, styles.panel]}>
        {busy && (
          <View aria-live="polite" style={styles.banner}>
            <ActivityIndicator aria-hidden color={colors.accent} />
            <Text style={styles.text}>{busy}</Text>
          </View>
        )}
        {error && (
          <View role="alert" aria-live="assertive" style={styles.banner}>
            <Text style={styles.error}>{error}</Text>
          </View>
        )}
        <Text style={styles.note}>{note}</Text>
        {children}
      </View>
    </SafeArea>
  );
}

/** While the phone hasn't said yet whether the camera may be used. */
export function CameraWait() {
  const screenFrame = useScreenFrame();
  return (
    <View style={[screenFrame.screen, { justifyContent: 'center' }]}>
      <PageSpinner />
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    // In a window so low that the whole page scrolls, the picture must not push the button that takes it out of sight.
    inSight: { maxHeight: '100vh' as '100%' },
    picture: { flex: 1, minHeight: 120, overflow: 'hidden', backgroundColor: colors.surfaceHigh },
    panel: { gap: 12, paddingVertical: spacing.md },
    banner: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      padding: 12,
      borderRadius: radius.md,
      backgroundColor: colors.surface,
    },
    text: { ...typography.bodySmall, flexShrink: 1, color: colors.textPrimary },
    error: { ...typography.bodySmall, flexShrink: 1, color: colors.dangerText },
    note: { ...typography.meta, textAlign: 'center', color: colors.textSecondary },
  }),
);
