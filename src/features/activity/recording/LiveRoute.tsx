import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Text } from '../../../ui/text/Text';
import { useTextScale } from '../../../ui/theme/textScale';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { RouteDrawing } from '../RouteDrawing';
import { routeToSvgPath } from '../track/routeToSvgPath';
import { gpsStatus } from './gpsStatus';
import type { Recording } from './recording';
import { useRecording } from './useRecording';

const HEIGHT = { gps: 190, manual: 96 };
/** For the badge, which grows with the text below it. */
const BADGE_ROOM = 30;

/** The way so far. It is worked out again for a new point, and not for every moment that passes. */
export function LiveRoute({ recording }: { recording: Recording }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const mode = useRecording(recording, (state) => state.mode);
  const points = useRecording(recording, (state) => state.readout.points);
  const [width, setWidth] = useState(0);
  const height = HEIGHT[mode];
  const paddingTop = BADGE_ROOM * useTextScale();

  const path = useMemo(
    () =>
      mode === 'gps' && width && points > 1 ? routeToSvgPath(recording.route(), width, HEIGHT.gps) : null,
    [recording, mode, width, points],
  );
  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(Math.round(nativeEvent.layout.width))}
      style={[styles.box, { minHeight: height }]}
    >
      <View
        accessible
        role="img"
        aria-label={translate(
          path ? 'ui.train.activityTracker.liveRouteA11y' : 'ui.train.activityTracker.routePendingA11y',
        )}
      >
        {path ? (
          <RouteDrawing
            path={path}
            width={width}
            height={height}
            color={recording.kind === 'run' ? colors.cyan : colors.accent}
            strokeWidth={4}
            endRadius={6}
          />
        ) : (
          <Text style={[styles.hint, { paddingTop }]}>
            {translate(
              mode === 'gps'
                ? 'ui.train.activityTracker.routeHintGps'
                : 'ui.train.activityTracker.routeHintManual',
            )}
          </Text>
        )}
      </View>
      <StatusBadge recording={recording} />
    </View>
  );
}

function StatusBadge({ recording }: { recording: Recording }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const key = useRecording(recording, (state) => gpsStatus(state).key);
  const isGood = useRecording(recording, (state) => gpsStatus(state).isGood);
  return (
    <View style={styles.badge}>
      <View style={[styles.dot, { backgroundColor: isGood ? colors.success : colors.warning }]} />
      <Text style={styles.status}>{translate(key)}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    box: {
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
      borderRadius: radius.md,
      backgroundColor: colors.surface,
    },
    hint: {
      ...typography.bodySmall,
      paddingHorizontal: spacing.lg,
      paddingBottom: spacing.sm,
      color: colors.textMuted,
      textAlign: 'center',
    },
    badge: {
      position: 'absolute',
      top: spacing.sm,
      left: spacing.sm,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      paddingHorizontal: 10,
      paddingVertical: 4,
      borderRadius: radius.pill,
      backgroundColor: colors.surfaceHigh,
    },
    dot: { width: 8, height: 8, borderRadius: 4 },
    status: { fontFamily: fonts.bodySemi, fontSize: 13, lineHeight: 18, color: colors.textPrimary },
  }),
);
