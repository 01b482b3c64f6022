import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { GIRTH_RANGE_CM, GUESSED_BODY_FAT_RANGE } from '../../../../lib/measures/measures';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { Icon } from '../../../../ui/Icon';
import { Stepper } from '../../../../ui/pickers/Stepper';
import { Text } from '../../../../ui/text/Text';
import { radius, spacing, themed, touch, typography, useTheme } from '../../../../ui/theme/theme';
import { useOnboardingWizard } from '../wizard/OnboardingWizardProvider';

/** Optional measurements, out of the way until somebody asks for them. */
export const BaselineMeasures = () => {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { state, update } = useOnboardingWizard();
  const [open, setOpen] = useState(false);
  return (
    <View>
      <PressSurface
        aria-expanded={open}
        onPress={() => setOpen(!open)}
        radius={radius.sm}
        pressedOpacity={0.7}
        contentStyle={styles.toggle}
      >
        <Text style={styles.toggleLabel}>
          {translate(open ? 'ui.onboarding.aboutYou.hideBaseline' : 'ui.onboarding.aboutYou.addBaseline')}
        </Text>
        <View style={open && styles.turned}>
          <Icon name="chevron-down" size={18} color={colors.accentText} />
        </View>
      </PressSurface>
      {open && (
        <>
          <Text style={styles.hint}>{translate('ui.onboarding.aboutYou.baselineHint')}</Text>
          <Stepper
            label={translate('ui.onboarding.aboutYou.bodyFat')}
            unit="%"
            step={0.5}
            {...GUESSED_BODY_FAT_RANGE}
            value={state.bodyFatPercent}
            onChange={(bodyFatPercent) => update({ bodyFatPercent })}
          />
          <Stepper
            label={translate('ui.onboarding.aboutYou.waist')}
            unit="cm"
            {...GIRTH_RANGE_CM}
            value={state.waistCm}
            onChange={(waistCm) => update({ waistCm })}
          />
          <Stepper
            label={translate('ui.onboarding.aboutYou.hips')}
            unit="cm"
            {...GIRTH_RANGE_CM}
            value={state.hipsCm}
            onChange={(hipsCm) => update({ hipsCm })}
          />
        </>
      )}
    </View>
  );
};

const useStyles = themed((colors) =>
  StyleSheet.create({
    toggle: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      minHeight: touch.min,
      paddingVertical: spacing.sm,
    },
    toggleLabel: { ...typography.label, flexShrink: 1, color: colors.accentText },
    turned: { transform: [{ rotate: '180deg' }] },
    hint: { ...typography.meta, color: colors.textSecondary },
  }),
);
