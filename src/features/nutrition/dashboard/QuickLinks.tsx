import { StyleSheet } from 'react-native';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon, type IconName } from '../../../ui/Icon';
import { Grid } from '../../../ui/layout/Grid';
import { Text } from '../../../ui/text/Text';
import { useTextScale } from '../../../ui/theme/textScale';
import { radius, themed, typography, useTheme } from '../../../ui/theme/theme';

type QuickLink = { icon: IconName; label: string; onPress: () => void };

/** Ways on of the same weight, side by side. */
export function QuickLinks({ links }: { links: readonly QuickLink[] }) {
  const { colors } = useTheme();
  const styles = useStyles();
  // Letters that are only a little larger leave all four in one row, and the meals in sight.
  const areLettersLarge = useTextScale() > 1.2;
  return (
    <Grid inPairs={areLettersLarge} minItemWidth={54}>
      {links.map(({ icon, label, onPress }) => (
        <PressSurface
          key={icon}
          aria-label={label}
          onPress={onPress}
          radius={radius.md}
          pressedOpacity={0.85}
          style={styles.link}
          contentStyle={styles.content}
        >
          <Icon name={icon} size={18} color={colors.accentText} />
          <Text style={styles.label}>{label}</Text>
        </PressSurface>
      ))}
    </Grid>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    link: { flexGrow: 1, minHeight: 64, backgroundColor: colors.surfaceRaised },
    content: {
      alignItems: 'center',
      justifyContent: 'center',
      gap: 6,
      paddingVertical: 10,
      paddingHorizontal: 2,
    },
    label: { ...typography.caption, letterSpacing: 0, textAlign: 'center', color: colors.textPrimary },
  }),
);
