import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { FittedText } from '../../../../ui/text/FittedText';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, themed } from '../../../../ui/theme/theme';
import { useMeasureUnits } from '../../../../ui/useMeasureUnits';
import { FigmaArt } from '../figure/FigmaArt';
import { MAP_CANVAS, MAP_DRAWINGS } from '../figure/mapDrawings';
import { MAP_CHIP_EDGES, MAP_SPOTS, type MapSpot, type MapView } from '../figure/mapSpots';
import { MEASUREMENT_PARTS, type PartKey } from '../measurementParts';
import { changeArrow, trimLen } from '../measurementTexts';
import type { PartChange, PartChanges } from './partChanges';

const NARROWEST = 260;
const LARGEST_SCALE = 1.25;

type BodyMapProps = {
  /** The room there is. */
  width: number;
  view: MapView;
  changes: PartChanges;
  onSelect: (part: PartKey) => void;
};

/** The body with a chip for each part: what it measures, and how that has changed. */
export function BodyMap({ width, view, changes, onSelect }: BodyMapProps) {
  const styles = useStyles();
  const scale = Math.min(LARGEST_SCALE, Math.max(NARROWEST, width) / MAP_CANVAS.width);
  return (
    <View style={[styles.map, { width: MAP_CANVAS.width * scale, height: MAP_CANVAS.height * scale }]}>
      <View style={[styles.canvas, { transform: [{ scale }] }]}>
        <FigmaArt drawing={MAP_DRAWINGS[view]} />
        {MAP_SPOTS[view].map((spot) => (
          <PartChip key={spot.key} spot={spot} change={changes[spot.key]} onSelect={onSelect} />
        ))}
      </View>
    </View>
  );
}

type PartChipProps = { spot: MapSpot; change: PartChange | undefined; onSelect: (part: PartKey) => void };

function PartChip({ spot: { key, side, chipTop }, change, onSelect }: PartChipProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { len, lenUnit } = useMeasureUnits();
  const part = translate(MEASUREMENT_PARTS[key].label);
  const value = change && `${trimLen(len(change.latest.value))} ${lenUnit}`;
  const changeText = change?.isNew
    ? translate('ui.components.bodyMap.new')
    : changeArrow(change?.change ?? null);
  const spoken = changeText
    ? translate('ui.components.bodyMap.chipA11yChange', {
        part,
        value,
        change: changeText === '—' ? translate('ui.components.bodyMap.noChange') : changeText,
      })
    : translate('ui.components.bodyMap.chipA11y', {
        part,
        value: value ?? translate('ui.components.bodyMap.notMeasuredYet'),
      });
  return (
    <PressSurface
      aria-label={spoken}
      onPress={() => onSelect(key)}
      hitSlop={4}
      radius={radius.sm}
      ringOffset={0}
      pressedOpacity={0.8}
      style={[styles.chip, side === 'left' ? styles.leftChip : styles.rightChip, { top: chipTop }]}
      contentStyle={styles.chipContent}
    >
      <FittedText maxFontSizeMultiplier={LARGEST_LETTERS} style={styles.part}>
        {part}
      </FittedText>
      <FittedText maxFontSizeMultiplier={LARGEST_LETTERS} style={styles.value}>
        {value ?? '—'}
        {changeText && <Text style={styles.change}> · {changeText}</Text>}
      </FittedText>
    </PressSurface>
  );
}

/** Chips stand 46 apart. */
const LARGEST_LETTERS = 1.2;
/** Between a chip and the edge of the canvas. */
const MARGIN = 3;

const useStyles = themed((colors) =>
  StyleSheet.create({
    map: {
      alignSelf: 'center',
      borderRadius: radius.large,
      overflow: 'hidden',
      backgroundColor: colors.surface,
    },
    canvas: { ...MAP_CANVAS, transformOrigin: 'top left' },
    chip: { position: 'absolute', backgroundColor: colors.surfaceRaised },
    leftChip: {
      right: MAP_CANVAS.width - MAP_CHIP_EDGES.left,
      maxWidth: MAP_CHIP_EDGES.left - MARGIN,
    },
    rightChip: {
      left: MAP_CHIP_EDGES.right,
      maxWidth: MAP_CANVAS.width - MAP_CHIP_EDGES.right - MARGIN,
    },
    chipContent: { paddingVertical: 3, paddingHorizontal: 7 },
    part: { fontFamily: fonts.body, fontSize: 11, lineHeight: 14, color: colors.textMuted },
    value: { fontFamily: fonts.bodySemi, fontSize: 12, lineHeight: 16, color: colors.textPrimary },
    change: { fontFamily: fonts.body, color: colors.textSecondary },
  }),
);
