import { StyleSheet } from 'react-native';
import { PressSurface } from '../buttons/PressSurface';
import { WrappingRow } from '../layout/WrappingRow';
import { Heading } from '../text/Heading';
import { Text } from '../text/Text';
import { fonts, radius, spacing, touch, useTheme } from '../theme/theme';

type SectionHeaderProps = {
  title: string;
  action?: { label: string; spokenLabel?: string; onPress: () => void };
};

export function SectionHeader({ title, action }: SectionHeaderProps) {
  const { colors } = useTheme();
  return (
    <WrappingRow
      minTextWidth={90}
      style={styles.row}
      end={
        action && (
          <PressSurface
            aria-label={action.spokenLabel ?? action.label}
            onPress={action.onPress}
            radius={radius.sm}
            pressedOpacity={0.6}
            style={styles.action}
            contentStyle={styles.actionContent}
          >
            <Text style={[styles.actionLabel, { color: colors.accentText }]}>{action.label}</Text>
          </PressSurface>
        )
      }
    >
      <Heading size="section">{title}</Heading>
    </WrappingRow>
  );
}

const styles = StyleSheet.create({
  row: { justifyContent: 'flex-end', columnGap: spacing.md },
  // A full-sized target that makes the row no taller. It reaches further down: above the first row of a page, the list ends.
  action: { flexShrink: 0, minHeight: touch.min, marginTop: -8, marginBottom: -16, marginHorizontal: -8 },
  actionContent: { justifyContent: 'center', paddingTop: 8, paddingBottom: 16, paddingHorizontal: 8 },
  actionLabel: { fontFamily: fonts.bodySemi, fontSize: 14 },
});
