import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { decodePolyline } from '../../../lib/activity/polyline';
import { radius, themed, useTheme } from '../../../ui/theme/theme';
import { RouteDrawing } from '../RouteDrawing';
import { routeToSvgPath } from '../track/routeToSvgPath';

type RouteMapProps = { polyline: string; height?: number };

/** The line of a stored route; no map is loaded for it. */
export function RouteMap({ polyline, height = 200 }: RouteMapProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const [width, setWidth] = useState(0);
  const path = useMemo(
    () => (width ? routeToSvgPath(decodePolyline(polyline), width, height) : null),
    [polyline, width, height],
  );
  return (
    <View
      accessible
      role="img"
      aria-label={translate('ui.components.routeMap.a11yLabel')}
      onLayout={({ nativeEvent }) => setWidth(Math.round(nativeEvent.layout.width))}
      style={[styles.box, { height }]}
    >
      {path && (
        <RouteDrawing
          path={path}
          width={width}
          height={height}
          color={colors.accent}
          strokeWidth={3}
          endRadius={5}
        />
      )}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    box: { overflow: 'hidden', borderRadius: radius.md, backgroundColor: colors.surface },
  }),
);
