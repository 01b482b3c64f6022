import { StyleSheet, View } from 'react-native';
import { useProfileChange } from '../../../auth/useProfileChange';
import { translate as translateNow } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { Icon } from '../../../ui/Icon';
import { accentPalettes, normalizeAccent, radius, spacing, touch, useTheme } from '../../../ui/theme/theme';

const ACCENTS = [
  { name: 'mint', label: 'ui.more.appearance.accentMint' },
  { name: 'blue', label: 'ui.more.appearance.accentBlue' },
  { name: 'neon', label: 'ui.more.appearance.accentNeon' },
  { name: 'terracotta', label: 'ui.more.appearance.accentTerracotta' },
] as const;

const reportFailure = (failure: unknown) =>
  showFailure(
    failure,
    translateNow('ui.more.appearance.accentSaveErrorTitle'),
    translateNow('ui.more.appearance.accentSaveErrorBody'),
  );

/** The accent belongs to the account: the app is drawn in it once the server has it. */
export function AccentSwatches() {
  const { colors, scheme } = useTheme();
  const translate = useTranslate();
  const { shown, change } = useProfileChange(reportFailure);
  const chosen = normalizeAccent(shown.accentColor);
  return (
    <View role="radiogroup" aria-label={translate('ui.more.appearance.accentHeader')} style={styles.row}>
      {ACCENTS.map(({ name, label }) => {
        const { accent, textOnAccent } = accentPalettes[scheme][name];
        const isChosen = name === chosen;
        return (
          <PressSurface
            key={name}
            role="radio"
            aria-label={translate('ui.more.appearance.accentA11y', { color: translate(label) })}
            selected={isChosen}
            onPress={() => change({ accentColor: name })}
            radius={radius.pill}
            ringOffset={3}
            pressedOpacity={0.8}
            style={[styles.ring, isChosen && { borderColor: colors.textPrimary }]}
            contentStyle={[styles.swatch, { backgroundColor: accent }]}
          >
            {isChosen && <Icon name="check" size={20} strokeWidth={3} color={textOnAccent} />}
          </PressSurface>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md },
  ring: {
    width: touch.min + 4,
    height: touch.min + 4,
    padding: 3,
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: radius.pill,
  },
  swatch: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: radius.pill },
});
