import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, typography } from '../../../ui/theme/theme';
import type { Level } from './useLevels';

export function LevelPill({ level, large = false }: { level: Level; large?: boolean }) {
  const translate = useTranslate();
  return (
    <View
      style={[styles.pill, large && styles.large, { borderColor: level.color, backgroundColor: level.fill }]}
    >
      <View style={[styles.dot, { backgroundColor: level.color }]} />
      <Text style={[styles.label, large && styles.largeLabel, { color: level.text }]}>
        {translate(level.label)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  large: { paddingHorizontal: 14, paddingVertical: 8 },
  dot: { width: 6, height: 6, borderRadius: 3 },
  label: { ...typography.meta, fontFamily: fonts.bodySemi, flexShrink: 1 },
  largeLabel: { ...typography.h3, fontFamily: fonts.bodyBold, letterSpacing: 0 },
});
