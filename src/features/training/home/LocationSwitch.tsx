import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { type EquipmentContext, onboardingProfileQuery } from '../../../api/account/onboarding';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { LabelSurface } from '../../../ui/buttons/LabelSurface';
import { TextLink } from '../../../ui/buttons/TextLink';
import { Skeleton } from '../../../ui/screen/Skeleton';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../ui/theme/theme';
import { useChangePlace } from '../useChangePlace';

const EQUIPMENT: Record<EquipmentContext, TextKey> = {
  full_gym: 'ui.train.train.equipmentFullGym',
  home_dumbbells_bands: 'ui.train.train.equipmentHomeDumbbellsBands',
  home_bodyweight_only: 'ui.train.train.equipmentHomeBodyweight',
  none_travel: 'ui.train.train.equipmentNoneTravel',
};

/** Where the member trains. It shows what the server has, so that the line below is always true. */
export function LocationSwitch() {
  const styles = useStyles();
  const translate = useTranslate();
  const { data: profile, isPending, refetch } = useQuery(onboardingProfileQuery());
  const place = profile?.equipmentContext;
  const change = useChangePlace({
    title: translate('ui.train.train.locationErrorTitle'),
    message: translate('ui.train.train.locationErrorBody'),
  });
  const atGym = place === 'full_gym';
  const atHome = Boolean(place) && !atGym;
  return (
    <View style={styles.column}>
      <View style={styles.row}>
        <PlaceButton
          label={translate('ui.train.train.gym')}
          spokenLabel={translate('ui.train.train.gymA11y')}
          selected={atGym}
          disabled={profile === undefined}
          onPress={() => change.mutate('full_gym')}
        />
        <PlaceButton
          label={translate('ui.train.train.home')}
          spokenLabel={translate('ui.train.train.homeA11y')}
          selected={atHome}
          disabled={profile === undefined}
          onPress={() => change.mutate('home_dumbbells_bands')}
        />
      </View>
      {isPending && <Skeleton width="70%" height={18} />}
      {!isPending && profile === undefined && (
        <TextLink label={translate('common.retry')} onPress={() => refetch()} />
      )}
      {profile !== undefined && (
        <Text style={styles.line}>
          {place
            ? translate('ui.train.train.plansUse', { equipment: translate(EQUIPMENT[place]) })
            : translate('ui.train.train.chooseLocation')}
        </Text>
      )}
    </View>
  );
}

type PlaceButtonProps = {
  label: string;
  spokenLabel: string;
  selected: boolean;
  /** While nobody knows what a choice would replace. */
  disabled: boolean;
  onPress: () => void;
};

function PlaceButton({ label, spokenLabel, selected, disabled, onPress }: PlaceButtonProps) {
  const styles = useStyles();
  return (
    <LabelSurface
      label={label}
      aria-label={spokenLabel}
      selected={selected}
      disabled={disabled}
      onPress={() => {
        if (!selected) onPress();
      }}
      hitSlop={2}
      radius={radius.md}
      pressedOpacity={0.85}
      style={[styles.place, selected && styles.selected]}
      labelStyle={[styles.label, selected && styles.selectedLabel]}
    />
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    column: { gap: spacing.sm },
    row: { flexDirection: 'row', gap: spacing.sm },
    place: { flex: 1, minHeight: 44, backgroundColor: colors.surface },
    selected: { backgroundColor: colors.accent },
    label: { fontFamily: fonts.bodySemi, fontSize: 15, color: colors.textSecondary },
    selectedLabel: { color: colors.textOnAccent },
    line: { ...typography.meta, color: colors.textSecondary },
  }),
);
