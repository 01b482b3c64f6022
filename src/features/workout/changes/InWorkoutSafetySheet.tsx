import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import type { PainArea } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { TextLink } from '../../../ui/buttons/TextLink';
import { BottomSheet } from '../../../ui/dialogs/BottomSheet';
import { Chip } from '../../../ui/fields/Chip';
import { Icon, type IconName } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { PAIN_AREAS, painAreaLabel } from '../painAreas';

type StepProps = {
  /** No set of the exercise is logged yet. */
  canSwap: boolean;
  isLastExercise: boolean;
  onPainSwap: (area: PainArea) => void;
  onEquipmentSwap: () => void;
  onSkip: () => void;
  onResume: () => void;
};

/** What to do when something hurts, or somebody else is at the machine. The workout is paused meanwhile. */
export function InWorkoutSafetySheet({ visible, ...steps }: StepProps & { visible: boolean }) {
  const translate = useTranslate();
  return (
    <BottomSheet
      visible={visible}
      title={translate('ui.components.inWorkoutSafetySheet.title')}
      gap={spacing.md}
      onClose={steps.onResume}
    >
      <SafetySteps {...steps} />
    </BottomSheet>
  );
}

function SafetySteps({ canSwap, isLastExercise, onPainSwap, onEquipmentSwap, onSkip, onResume }: StepProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const [isAsking, setIsAsking] = useState(false);
  const [area, setArea] = useState<PainArea | null>(null);
  return (
    <>
      <Text style={styles.text}>
        {translate(
          isAsking
            ? 'ui.components.inWorkoutSafetySheet.whereDoesItHurt'
            : 'ui.components.inWorkoutSafetySheet.paused',
        )}
      </Text>
      {isAsking ? (
        <>
          <View style={styles.areas}>
            {PAIN_AREAS.map((each) => (
              <Chip
                key={each}
                variant="danger"
                label={painAreaLabel(each)}
                selected={each === area}
                onPress={() => setArea(each)}
              />
            ))}
          </View>
          <Button
            label={translate('ui.components.inWorkoutSafetySheet.showSaferSwaps')}
            disabled={area === null}
            onPress={() => area && onPainSwap(area)}
          />
          <TextLink
            label={translate('ui.components.inWorkoutSafetySheet.back')}
            onPress={() => setIsAsking(false)}
          />
        </>
      ) : canSwap ? (
        <>
          <Choice
            icon="alert-triangle"
            iconColor={colors.warningText}
            title={translate('ui.components.inWorkoutSafetySheet.somethingHurts')}
            detail={translate('ui.components.inWorkoutSafetySheet.somethingHurtsDetail')}
            onPress={() => setIsAsking(true)}
          />
          <Choice
            icon="swap"
            title={translate('ui.components.inWorkoutSafetySheet.equipmentBusy')}
            detail={translate('ui.components.inWorkoutSafetySheet.equipmentBusyDetail')}
            onPress={onEquipmentSwap}
          />
        </>
      ) : (
        <Choice
          icon="skip-forward"
          title={translate(
            isLastExercise
              ? 'ui.components.inWorkoutSafetySheet.finishHere'
              : 'ui.components.inWorkoutSafetySheet.skipToNext',
          )}
          detail={translate('ui.components.inWorkoutSafetySheet.skipDetail')}
          onPress={onSkip}
        />
      )}
      <Text style={styles.note}>{translate('ui.components.inWorkoutSafetySheet.painContinues')}</Text>
      <Button
        variant="secondary"
        label={translate('ui.components.inWorkoutSafetySheet.resume')}
        onPress={onResume}
      />
    </>
  );
}

type ChoiceProps = {
  icon: IconName;
  iconColor?: string;
  title: string;
  detail: string;
  onPress: () => void;
};

function Choice({ icon, iconColor, title, detail, onPress }: ChoiceProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <PressSurface
      aria-label={`${title}. ${detail}`}
      onPress={onPress}
      radius={radius.md}
      pressedOpacity={0.8}
      style={styles.choice}
      contentStyle={styles.choiceContent}
    >
      <Icon name={icon} size={22} color={iconColor ?? colors.accentText} />
      <View style={styles.lines}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.detail}>{detail}</Text>
      </View>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    text: { ...typography.bodySmall, color: colors.textSecondary },
    areas: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    choice: { backgroundColor: colors.surfaceRaised },
    choiceContent: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: spacing.md },
    lines: { flex: 1, gap: 2 },
    title: { ...typography.label, fontSize: 16, color: colors.textPrimary },
    detail: { ...typography.meta, color: colors.textSecondary },
    note: { ...typography.meta, color: colors.textSecondary },
  }),
);
