import { StyleSheet, View } from 'react-native';
import type { ProfessionalProfile } from '../../../../api/coaching/professionals';
import { useTranslate } from '../../../../i18n/useTranslate';
import { copyText } from '../../../../platform/clipboard';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { Pill } from '../../../../ui/cards/Pill';
import { useToast } from '../../../../ui/dialogs/ToastProvider';
import { Icon } from '../../../../ui/Icon';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography, useTheme } from '../../../../ui/theme/theme';
import { ProfessionalAvatar } from '../../page/ProfessionalAvatar';
import { roleLine } from '../../page/roleLine';

export function ProfileHeader({ profile }: { profile: ProfessionalProfile }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { colors } = useTheme();
  const { id, fullName, photoVersion, certifications, verifiedServices, acceptingNewClients } = profile;
  return (
    <View style={styles.card}>
      <View style={styles.band} />
      <View>
        <ProfessionalAvatar professionalId={id} name={fullName} photoVersion={photoVersion} size={104} />
        <View aria-hidden style={styles.dot} />
      </View>
      <View style={styles.heading}>
        <Heading size="h1" style={styles.name}>
          {fullName}
        </Heading>
        {certifications.length > 0 && (
          <View
            accessible
            role="img"
            aria-label={translate('ui.coaching.coachProfileDetail.certificationsCheckedA11y')}
          >
            <Icon name="shield-check" color={colors.accentText} />
          </View>
        )}
      </View>
      <Text style={styles.role}>{translate(roleLine(verifiedServices))}</Text>
      <View style={styles.pills}>
        <Pill dot tone="success" label={translate('ui.coaching.coachProfileDetail.active')} />
        {acceptingNewClients ? (
          <Pill tone="accent" label={translate('ui.coaching.coachProfileDetail.takingNewClients')} />
        ) : (
          <Pill tone="warning" label={translate('ui.coaching.coachProfileDetail.clientListFull')} />
        )}
      </View>
      <IdChip id={profile.publicId} />
    </View>
  );
}

function IdChip({ id }: { id: string }) {
  const styles = useStyles();
  const translate = useTranslate();
  const toast = useToast();
  const copy = async () => {
    await copyText(id);
    toast.show(translate('ui.coaching.coachProfileDetail.idCopied'), 'success');
  };
  return (
    <PressSurface
      aria-label={translate('ui.coaching.coachProfileDetail.copyIdA11y', { id })}
      // Where the system refuses, the number can still be read and typed.
      onPress={() => void copy().catch(() => {})}
      radius={radius.pill}
      pressedOpacity={0.8}
      style={styles.chip}
      contentStyle={styles.chipContent}
    >
      <Text style={styles.chipLabel}>{translate('ui.coaching.coachProfileDetail.idLabel')}</Text>
      <Text selectable style={styles.chipId}>
        {id}
      </Text>
      <Text style={styles.copy}>{translate('ui.coaching.coachProfileDetail.copy')}</Text>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: {
      alignItems: 'center',
      gap: spacing.sm,
      padding: spacing.md,
      paddingTop: spacing.lg,
      borderRadius: radius.large,
      backgroundColor: colors.surface,
      overflow: 'hidden',
    },
    band: {
      position: 'absolute',
      top: 0,
      left: 0,
      right: 0,
      height: 76,
      backgroundColor: colors.accentSoft,
    },
    dot: {
      position: 'absolute',
      right: 6,
      bottom: 6,
      width: 18,
      height: 18,
      borderWidth: 3,
      borderRadius: 9,
      borderColor: colors.surface,
      backgroundColor: colors.success,
    },
    heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
    name: { flexShrink: 1, textAlign: 'center' },
    role: { ...typography.bodySmall, color: colors.textSecondary, textAlign: 'center' },
    pills: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: spacing.sm },
    chip: { minHeight: touch.min, borderWidth: 1, borderColor: colors.border },
    chipContent: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.md,
    },
    chipLabel: { ...typography.meta, color: colors.textSecondary },
    chipId: { ...typography.meta, flexShrink: 1, fontFamily: fonts.bodySemi, color: colors.textPrimary },
    copy: { ...typography.meta, fontFamily: fonts.bodySemi, color: colors.accentText },
  }),
);
