import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { Icon } from '../../../../ui/Icon';
import { Text } from '../../../../ui/text/Text';
import { radius, spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';

/** For members who don't know whom to choose. */
export function MatchCard({ onPress }: { onPress: () => void }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { colors } = useTheme();
  return (
    <PressSurface
      once
      aria-label={translate('ui.coaching.coachDiscovery.matchA11y')}
      onPress={onPress}
      radius={radius.card}
      pressedOpacity={0.85}
      style={styles.card}
      contentStyle={styles.content}
    >
      <View style={styles.texts}>
        <Text style={styles.title}>{translate('ui.coaching.coachDiscovery.notSure')}</Text>
        <Text style={styles.text}>{translate('ui.coaching.coachDiscovery.askToMatch')}</Text>
      </View>
      <Icon name="chevron-right" color={colors.textMuted} />
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { backgroundColor: colors.infoSurface, borderWidth: 1, borderColor: colors.infoBorder },
    content: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
    texts: { flex: 1, gap: 2 },
    title: { ...typography.h3, color: colors.textPrimary },
    text: { ...typography.meta, color: colors.textSecondary },
  }),
);
