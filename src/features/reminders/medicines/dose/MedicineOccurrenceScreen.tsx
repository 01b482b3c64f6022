import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { ScrollView, StyleSheet, View } from 'react-native';
import { shouldShowError } from '../../../../api/cache/shouldShowError';
import { medicationsQuery } from '../../../../api/reminders/medications';
import { useAuth } from '../../../../auth/AuthProvider';
import { useTranslate } from '../../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../../lib/brand';
import { lockScreenCopy } from '../../../../lib/reminders/medicationCopy';
import type { MoreRoutes } from '../../../../navigation/tabRoutes';
import { BrandMark } from '../../../../ui/marks/BrandMark';
import { askAgain } from '../../../../ui/screen/askAgain';
import { ErrorState } from '../../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { SkeletonCard } from '../../../../ui/screen/SkeletonCard';
import { useScreenFrame } from '../../../../ui/screen/screenFrame';
import { Text } from '../../../../ui/text/Text';
import { useTextScale } from '../../../../ui/theme/textScale';
import { spacing, themed, typography } from '../../../../ui/theme/theme';
import { LockScreenPreview } from '../../permission/LockScreenPreview';
import { useDueDoses } from '../useDueDoses';
import { DoseActions } from './DoseActions';
import { DoseStatusCard, MedicineFacts } from './DoseFacts';
import { dayOfDose, findDose, phaseOf, phaseWords } from './dosePhase';

type Props = NativeStackScreenProps<MoreRoutes, 'MedicineOccurrence'>;

/** One dose of one medicine: where it stands, and what the member has to say of it. */
export function MedicineOccurrenceScreen({ navigation, route }: Props) {
  const { medicationId, scheduledFor } = route.params;
  const styles = useStyles();
  const screenFrame = useScreenFrame();
  const translate = useTranslate();
  const { user } = useAuth();
  const due = useDueDoses(dayOfDose(scheduledFor));
  const medications = useQuery(medicationsQuery());
  const isTextLarge = useTextScale() >= LARGE_TEXT;
  // Beside it, larger titles would be squeezed into a narrow column.
  const frame = { onBack: navigation.goBack, right: isTextLarge ? null : <BrandMark withName /> };

  const medication = medications.data?.find(({ id }) => id === medicationId);
  const facts = medication && <MedicineFacts medication={medication} scheduledFor={scheduledFor} />;
  if (due.isPending || medications.isPending) {
    return (
      <ScreenContainer {...frame} title={translate('ui.more.medicineOccurrence.title')}>
        <SkeletonCard lines={4} />
        {facts}
      </ScreenContainer>
    );
  }
  const failed = shouldShowError(due) || shouldShowError(medications);
  const dose = !failed && due.data && findDose(due.data.items, medicationId, scheduledFor);
  if (!dose || !medication) {
    return (
      <ScreenContainer {...frame} title={translate('ui.more.medicineOccurrence.title')}>
        <ErrorState
          message={
            failed
              ? translate('ui.more.medicineOccurrence.loadError')
              : translate('ui.more.medicineOccurrence.notScheduled')
          }
          onRetry={askAgain([due, medications])}
        />
        {failed && facts}
      </ScreenContainer>
    );
  }

  const phase = phaseOf(dose.status);
  const { extra, subtitle, ...titles } = phaseWords(dose, user?.fullName);
  const actions = (
    <DoseActions dose={dose} medication={medication} phase={phase} onDone={navigation.goBack} />
  );
  // Whoever comes from an alert marks the dose without scrolling; larger buttons would hide the dose.
  const areActionsFixed = phase === 'due' && !isTextLarge;
  return (
    <ScreenContainer {...frame} {...titles} scroll={false}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={screenFrame.body}>
        {/* In the header it would be squeezed beside our mark. */}
        <Text style={styles.intro}>{subtitle}</Text>
        <DoseStatusCard dose={dose} phase={phase} />
        <MedicineFacts medication={medication} scheduledFor={dose.scheduledFor} />
        <LockScreenPreview
          caption={translate('ui.more.medicineOccurrence.lockScreenPreview')}
          copy={lockScreenCopy(medication.detailedPreview, medication.name)}
          spokenTitle={(title) => translate('ui.more.medicineOccurrence.lockTitleA11y', { title })}
        />
        <Text style={styles.note}>
          {translate('ui.more.medicineOccurrence.baseDisclaimer', { brand: BRAND_NAME })}
        </Text>
        {extra && <Text style={styles.note}>{extra}</Text>}
        {!areActionsFixed && actions}
      </ScrollView>
      {areActionsFixed && <View style={styles.footer}>{actions}</View>}
    </ScreenContainer>
  );
}

const LARGE_TEXT = 1.25;

const useStyles = themed((colors) =>
  StyleSheet.create({
    intro: { ...typography.bodySmall, color: colors.textSecondary },
    note: { ...typography.meta, color: colors.textMuted },
    footer: { paddingVertical: spacing.sm },
  }),
);
