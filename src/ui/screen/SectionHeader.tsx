import { StyleSheet, type TextStyle, View } from 'react-native';
import { PressSurface } from '../buttons/PressSurface';
import { Text } from '../text/Text';
import { useWordScale } from '../theme/textScale';
import { fonts, radius, restOfLine, spacing, touch, useTheme } from '../theme/theme';

export type SectionHeaderProps = {
  title: string;
  action?: { label: string; spokenLabel?: string; onPress: () => void };
};

export const sectionTitleStyle: TextStyle = {
  fontFamily: fonts.displayBold,
  fontSize: 18,
  lineHeight: 24,
  letterSpacing: -0.2,
};

export function SectionHeader({ title, action }: SectionHeaderProps) {
  const { colors } = useTheme();
  const flexBasis = WORD_WIDTH * useWordScale();
  return (
    <View style={styles.row}>
      <Text role="heading" aria-level={2} style={[styles.title, { flexBasis, color: colors.textPrimary }]}>
        {title}
      </Text>
      {action && (
        <PressSurface
          role="button"
          aria-label={action.spokenLabel ?? action.label}
          onPress={action.onPress}
          radius={radius.sm}
          pressedOpacity={0.6}
          style={styles.action}
          contentStyle={styles.actionContent}
        >
          <Text style={[styles.actionLabel, { color: colors.accentText }]}>{action.label}</Text>
        </PressSurface>
      )}
    </View>
  );
}

/** What a title's longest word mostly needs; where the action leaves less, it moves below. */
const WORD_WIDTH = 90;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: spacing.md,
    rowGap: spacing.xs,
  },
  title: { ...sectionTitleStyle, ...restOfLine },
  // A full-sized target that makes the row no taller. It reaches further down: above the first row of a page, the list ends.
  action: { flexShrink: 0, minHeight: touch.min, marginTop: -8, marginBottom: -16, marginHorizontal: -8 },
  actionContent: { justifyContent: 'center', paddingTop: 8, paddingBottom: 16, paddingHorizontal: 8 },
  actionLabel: { fontFamily: fonts.bodySemi, fontSize: 14 },
});
