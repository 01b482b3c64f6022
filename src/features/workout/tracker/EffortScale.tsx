import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Text } from '../../../ui/text/Text';
import { type ColorRoles, fonts, radius, spacing, touch, useTheme } from '../../../ui/theme/theme';

const EFFORTS = Array.from({ length: 10 }, (_, index) => index + 1);

/** Easy, moderate or hard. */
export const rpeColor = (rpe: number, colors: ColorRoles) => {
  if (rpe <= 4) return { full: colors.success, soft: colors.successSoft, text: colors.successText };
  if (rpe <= 7) return { full: colors.accent, soft: colors.accentSoft, text: colors.accentText };
  return { full: colors.danger, soft: colors.dangerSoft, text: colors.dangerText };
};

type EffortScaleProps = { value: number | null; onChange: (rpe: number | null) => void };

export function EffortScale({ value, onChange }: EffortScaleProps) {
  const { colors } = useTheme();
  const translate = useTranslate();
  return (
    <View style={styles.grid}>
      {EFFORTS.map((effort) => {
        const isChosen = effort === value;
        const { full, soft, text } = rpeColor(effort, colors);
        return (
          <PressSurface
            key={effort}
            aria-label={translate('ui.train.setRestTracker.effortA11y', { n: effort })}
            selected={isChosen}
            onPress={() => onChange(isChosen ? null : effort)}
            radius={radius.md}
            ringOffset={1}
            pressedOpacity={0.7}
            style={[styles.button, { backgroundColor: isChosen ? full : soft }]}
            contentStyle={styles.content}
          >
            <Text style={[styles.label, { color: isChosen ? colors.background : text }]}>{effort}</Text>
          </PressSurface>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  // Two rows of five: ten in one would each be half as wide as a finger.
  button: { flexGrow: 1, flexBasis: '17%', minHeight: touch.min },
  content: { alignItems: 'center', justifyContent: 'center' },
  label: { fontFamily: fonts.bodySemi, fontSize: 17 },
});
