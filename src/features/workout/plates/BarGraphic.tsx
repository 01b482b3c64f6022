import { StyleSheet, View } from 'react-native';
import { KG_PER_POUND, type WeightUnit } from '../../../lib/measures/weight';
import { Text } from '../../../ui/text/Text';
import { fonts, useTheme } from '../../../ui/theme/theme';
import { formatWeight } from '../workoutMaths';

const STEEL = '#a1a1aa';
/** From this many on, the plates of one side are drawn thinner and say nothing. */
const CROWDED = 6;

/** The colours by which lifters know their plates, so they are the same in every theme. */
const PLATE_COLORS: Record<number, { fill: string; text: string }> = {
  45: { fill: '#dc2626', text: '#ffffff' },
  35: { fill: '#2563eb', text: '#ffffff' },
  25: { fill: '#dc2626', text: '#ffffff' },
  20: { fill: '#2563eb', text: '#ffffff' },
  15: { fill: '#eab308', text: '#000000' },
  10: { fill: '#16a34a', text: '#ffffff' },
  5: { fill: '#e4e4e7', text: '#000000' },
  2.5: { fill: '#52525b', text: '#ffffff' },
  1.25: { fill: STEEL, text: '#000000' },
};

export const usePlateColors = () => {
  const { colors } = useTheme();
  return (plate: number) =>
    PLATE_COLORS[plate] ?? { fill: colors.surfaceContainerHighest, text: colors.textPrimary };
};

const HEIGHTS = [
  { from: 20, height: 104 },
  { from: 15, height: 100 },
  { from: 10, height: 84 },
  { from: 5, height: 64 },
  { from: 2, height: 48 },
];

const heightOf = (plate: number, unit: WeightUnit) => {
  // A 45 lb plate stands as high as one of 20 kg.
  const kg = unit === 'kg' ? plate : Math.round(plate * KG_PER_POUND * 10) / 10;
  return HEIGHTS.find(({ from }) => kg >= from)?.height ?? 40;
};

type BarGraphicProps = { perSide: readonly number[]; unit: WeightUnit };

export function BarGraphic({ perSide, unit }: BarGraphicProps) {
  const plateColors = usePlateColors();
  const isCrowded = perSide.length >= CROWDED;
  const plate = (weight: number, index: number) => {
    const { fill, text } = plateColors(weight);
    const label = formatWeight(weight);
    const width = (weight >= (unit === 'kg' ? 10 : 25) ? 22 : 18) * (isCrowded ? 0.65 : 1);
    return (
      <View
        // Plates may be alike: their place is all that tells them apart.
        key={index}
        style={[styles.plate, { width, height: heightOf(weight, unit), backgroundColor: fill }]}
      >
        {!isCrowded && label.length <= 3 && (
          <Text maxFontSizeMultiplier={1} style={[styles.label, { color: text }]}>
            {label}
          </Text>
        )}
      </View>
    );
  };
  return (
    <View aria-hidden style={styles.bar}>
      <View style={styles.sleeve} />
      {[...perSide].reverse().map(plate)}
      <View style={styles.collar} />
      <View style={styles.shaft} />
      <View style={styles.collar} />
      {perSide.map(plate)}
      <View style={styles.sleeve} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 1, height: 108 },
  sleeve: { width: 20, height: 10, backgroundColor: STEEL },
  collar: { width: 6, height: 22, borderRadius: 2, backgroundColor: STEEL },
  shaft: { flexGrow: 1, flexShrink: 1, minWidth: 24, maxWidth: 110, height: 8, backgroundColor: STEEL },
  plate: { flexShrink: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 3 },
  label: { fontFamily: fonts.bodyBold, fontSize: 11 },
});
