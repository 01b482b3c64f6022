import { useQuery } from '@tanstack/react-query';
import { memo } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { onboardingProfileQuery } from '../../../api/account/onboarding';
import { useTranslate } from '../../../i18n/useTranslate';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';

/** For which place the workout was made, if the member has said where they train. */
export const EquipmentModeNote = memo(function EquipmentModeNote({ style }: { style: ViewStyle }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { data: profile } = useQuery(onboardingProfileQuery());
  if (!profile?.equipmentContext) return null;
  const isGym = profile.equipmentContext === 'full_gym';
  return (
    <View style={[styles.card, style]}>
      <Icon name={isGym ? 'dumbbell' : 'home'} size={18} color={colors.textSecondary} />
      <View style={styles.texts}>
        <Text style={styles.title}>
          {translate(isGym ? 'ui.train.activeWorkout.gymMode' : 'ui.train.activeWorkout.homeMode')}
        </Text>
        <Text style={styles.note}>{translate('ui.train.activeWorkout.modeNote')}</Text>
      </View>
    </View>
  );
});

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: {
      flexDirection: 'row',
      gap: spacing.sm,
      paddingHorizontal: 12,
      paddingVertical: spacing.sm,
      borderRadius: radius.md,
      borderWidth: 1,
      borderColor: colors.outlineVariant,
    },
    texts: { flex: 1 },
    title: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.textPrimary },
    note: { ...typography.meta, color: colors.textSecondary },
  }),
);
