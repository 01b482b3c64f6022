import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';

type CaptureButtonsProps = {
  consent: boolean;
  exerciseId: string | undefined;
  onRecord: () => void;
  onChoose: () => void;
};

/** Ways to a clip, and to go on without one. */
export function CaptureButtons({ consent, exerciseId, onRecord, onChoose }: CaptureButtonsProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { navigate } = useNavigation<NavigationProp<TrainRoutes>>();
  const openGuide = () =>
    exerciseId === undefined ? navigate('ExerciseLibrary') : navigate('ExerciseDetail', { exerciseId });
  return (
    <View style={styles.column}>
      <Button
        variant="secondary"
        label={translate('ui.train.formAnalysis.logManually')}
        onPress={() => navigate('Routines')}
      />
      {consent ? (
        <View style={styles.row}>
          <Button label={translate('ui.train.formAnalysis.record')} onPress={onRecord} style={styles.half} />
          <Button
            variant="secondary"
            label={translate('ui.train.formAnalysis.chooseVideo')}
            onPress={onChoose}
            style={styles.half}
          />
        </View>
      ) : (
        <>
          <Text style={styles.hint}>{translate('ui.train.formAnalysis.consentHint')}</Text>
          <Button
            variant="secondary"
            disabled
            label={translate('ui.train.formAnalysis.consentRequired')}
            onPress={() => {}}
          />
        </>
      )}
      <Button
        variant="secondary"
        label={translate('ui.train.formAnalysis.useVideoGuide')}
        onPress={openGuide}
      />
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    column: { gap: spacing.sm },
    row: { flexDirection: 'row', gap: spacing.sm },
    half: { flex: 1 },
    hint: { ...typography.meta, textAlign: 'center', color: colors.textSecondary },
  }),
);
