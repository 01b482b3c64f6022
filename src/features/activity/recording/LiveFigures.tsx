import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { paceSecPerKm, speedKmh } from '../../../lib/activity/pace';
import { formatKm } from '../../../lib/measures/measures';
import { FittedText } from '../../../ui/text/FittedText';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../ui/theme/theme';
import { useMeasureUnits } from '../../../ui/useMeasureUnits';
import { formatDuration, formatRate, numberAndUnit } from '../activityFormat';
import type { Recording, RecordingState } from './recording';
import { useRecording } from './useRecording';

export const timeText = ({ elapsedMs }: RecordingState) => formatDuration(elapsedMs / 1000);

export const rateText = (
  kind: Recording['kind'],
  { readout, elapsedMs }: RecordingState,
  unit: 'km' | 'mi',
): string => {
  const seconds = elapsedMs / 1000;
  const avgPaceSecPerKm = paceSecPerKm(readout.distanceM, seconds);
  const avgSpeedKmh = speedKmh(readout.distanceM, seconds);
  return formatRate({ kind, avgPaceSecPerKm, avgSpeedKmh }, unit);
};

export const climbText = ({ readout }: RecordingState) => `+${readout.elevationGainM} m`;

const NONE = '-';

/** What a member reads on the move, at arm's length. */
export function LiveFigures({ recording }: { recording: Recording }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { distanceUnit } = useMeasureUnits();
  const { kind } = recording;
  const isRun = kind === 'run';
  const time = useRecording(recording, timeText);
  const measured = (text: (state: RecordingState) => string) => (state: RecordingState) =>
    state.mode === 'gps' ? text(state) : NONE;
  const rate = useRecording(
    recording,
    measured((state) => rateText(kind, state, distanceUnit)),
  );
  const distance = useRecording(
    recording,
    measured((state) => formatKm(state.readout.distanceM, distanceUnit)),
  );
  const climb = useRecording(recording, measured(climbText));

  const distanceTile = (
    <Tile isRun={isRun} label={translate('ui.train.activityTracker.distance')} value={distance} />
  );
  const timeTile = <Tile isRun={isRun} label={translate('ui.train.activityTracker.duration')} value={time} />;
  const spoken = translate('ui.train.activityTracker.elapsedA11y', { time });
  if (isRun) {
    return (
      <View role="group" aria-label={spoken} style={styles.row}>
        {distanceTile}
        <Tile isRun label={translate('ui.train.activityTracker.avgPaceTile')} value={rate} />
        {timeTile}
      </View>
    );
  }
  return (
    <>
      <View role="group" aria-label={spoken} style={styles.row}>
        <Tile isRun={false} label={translate('ui.train.activityTracker.speed')} value={rate} />
        {distanceTile}
        <Tile isRun={false} label={translate('ui.train.activityTracker.elevation')} value={climb} />
      </View>
      <View style={styles.row}>
        {timeTile}
        <Tile
          isRun={false}
          isQuiet
          label={translate('ui.train.activityTracker.cadencePower')}
          value={translate('ui.train.activityTracker.noSensor')}
        />
      </View>
    </>
  );
}

type TileProps = { isRun: boolean; isQuiet?: boolean; label: string; value: string };

function Tile({ isRun, isQuiet = false, label, value }: TileProps) {
  const styles = useStyles();
  // Smaller than the number: both share the width of three fingers.
  const [number, unit] = isQuiet ? ['', value] : numberAndUnit(value);
  return (
    <View style={[styles.tile, isRun && styles.runTile]}>
      <FittedText maxFontSizeMultiplier={1} style={styles.label}>
        {label}
      </FittedText>
      {/* As large as the tile allows: more would only cut off the last figures. */}
      <FittedText maxFontSizeMultiplier={1} style={styles.value}>
        {number}
        {unit ? (
          <Text maxFontSizeMultiplier={1} style={styles.unit}>
            {number ? ` ${unit}` : unit}
          </Text>
        ) : null}
      </FittedText>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', gap: spacing.sm },
    tile: {
      flex: 1,
      gap: 2,
      paddingVertical: spacing.sm,
      paddingHorizontal: 8,
      borderWidth: 1,
      borderRadius: radius.md,
      borderColor: colors.border,
      backgroundColor: colors.surface,
    },
    runTile: { borderColor: colors.infoBorder, backgroundColor: colors.infoSurface },
    label: {
      ...typography.caption,
      letterSpacing: 0.2,
      color: colors.textSecondary,
      textTransform: 'uppercase',
    },
    value: {
      fontFamily: fonts.mono,
      fontSize: 28,
      lineHeight: 38,
      letterSpacing: -1,
      fontVariant: ['tabular-nums'],
      color: colors.textPrimary,
    },
    unit: { fontFamily: fonts.bodySemi, fontSize: 13, letterSpacing: 0 },
  }),
);
