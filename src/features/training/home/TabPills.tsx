import { StyleSheet } from 'react-native';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { tabKeys } from '../../../ui/fields/tabKeys';
import { HorizontalScroll } from '../../../ui/screen/HorizontalScroll';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed } from '../../../ui/theme/theme';

type TabPillProps = { label: string; selected?: boolean; onPress: () => void };

/** Some lead to screens of their own. */
export function TabPills({ pills }: { pills: readonly TabPillProps[] }) {
  return (
    <HorizontalScroll role="tablist" {...tabKeys} apart={0}>
      {pills.map((pill) => (
        <TabPill key={pill.label} {...pill} />
      ))}
    </HorizontalScroll>
  );
}

function TabPill({ label, selected = false, onPress }: TabPillProps) {
  const styles = useStyles();
  return (
    <PressSurface
      role="tab"
      aria-label={label}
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
    pill: { minHeight: 40, borderWidth: 1, borderColor: colors.border },
    selectedPill: { borderColor: colors.accent },
    content: { justifyContent: 'center', paddingHorizontal: spacing.md },
    label: { fontFamily: fonts.bodyMedium, fontSize: 14, color: colors.textSecondary },
    selectedLabel: { fontFamily: fonts.bodySemi, color: colors.accentText },
  }),
);
