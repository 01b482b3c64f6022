import { ScrollView, StyleSheet, View } from 'react-native';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { tabKeys } from '../../../ui/fields/tabKeys';
import { Text } from '../../../ui/text/Text';
import { fonts, layout, radius, spacing, themed } from '../../../ui/theme/theme';

export type TabPillProps = { label: string; selected?: boolean; onPress: () => void };

/** A row that is longer than the phone is wide; some pills lead to screens of their own. */
export function TabPills({ pills }: { pills: readonly TabPillProps[] }) {
  const styles = useStyles();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.scroll}
    >
      <View role="tablist" {...tabKeys} style={styles.row}>
        {pills.map((pill) => (
          <TabPill key={pill.label} {...pill} />
        ))}
      </View>
    </ScrollView>
  );
}

function TabPill({ label, selected = false, onPress }: TabPillProps) {
  const styles = useStyles();
  return (
    <PressSurface
      role="tab"
      aria-label={label}
      aria-selected={selected}
      selected={selected}
      onPress={onPress}
      hitSlop={REACH}
      radius={radius.pill}
      ringOffset={0}
      pressedOpacity={0.8}
      style={[styles.pill, selected && styles.selectedPill]}
      contentStyle={styles.content}
    >
      <Text style={[styles.label, selected && styles.selectedLabel]}>{label}</Text>
    </PressSurface>
  );
}

const REACH = { top: 4, bottom: 4 };

const useStyles = themed((colors) =>
  StyleSheet.create({
    // Runs to the edges of the phone, so that the last visible pill is seen to go on.
    scroll: { flexGrow: 0, marginHorizontal: -layout.screenPadding, marginVertical: -REACH.top },
    row: {
      flexDirection: 'row',
      gap: spacing.sm,
      paddingHorizontal: layout.screenPadding,
      paddingVertical: REACH.top,
    },
    pill: { minHeight: 40, borderWidth: 1, borderColor: colors.border },
    selectedPill: { borderColor: colors.accent },
    content: { justifyContent: 'center', paddingHorizontal: spacing.md },
    label: { fontFamily: fonts.bodyMedium, fontSize: 14, color: colors.textSecondary },
    selectedLabel: { fontFamily: fonts.bodySemi, color: colors.accentText },
  }),
);
