import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { MAX_TEXT_LENGTH } from '../../../../lib/maxTextLength';
import { closePage } from '../../../../navigation/closePage';
import type { MoreRoutes } from '../../../../navigation/tabRoutes';
import { useKeepScreenOpen } from '../../../../navigation/useKeepScreenOpen';
import { Button } from '../../../../ui/buttons/Button';
import { Card } from '../../../../ui/cards/Card';
import { confirmAction } from '../../../../ui/dialogs/confirmAction';
import { TextField } from '../../../../ui/fields/TextField';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { spokenLabelProps } from '../../../../ui/text/spokenLabelProps';
import { Text } from '../../../../ui/text/Text';
import { radius, spacing, themed, typography } from '../../../../ui/theme/theme';
import { useLocalDate } from '../../../../ui/time/useLocalDate';
import { AlertSwitches } from './AlertSwitches';
import { DetailsCard } from './DetailsCard';
import { canBeSaved, type MedicineDraft, medicineDraft } from './medicineDraft';
import { ScheduleCards } from './ScheduleCards';
import { TimesCard } from './TimesCard';
import { useMedicineForm } from './useMedicineForm';

type Props = NativeStackScreenProps<MoreRoutes, 'MedicationForm'>;

/** Adds a medicine, or changes or deletes one. The phone hears of it by the list. */
export function MedicationFormScreen({ navigation, route }: Props) {
  const styles = useStyles();
  const translate = useTranslate();
  const { medication: medicine, begun } = route.params ?? {};
  const today = useLocalDate();
  const [first] = useState(() => medicineDraft(medicine ?? begun, today));
  const [draft, setDraft] = useState(first);
  useKeepScreenOpen(draft !== first || Boolean(begun?.name));
  const change = (changes: Partial<MedicineDraft>) => setDraft((current) => ({ ...current, ...changes }));
  const { save, remove, isSaving, isRemoving } = useMedicineForm(medicine, draft, {
    close: () => closePage({ navigation, route }),
  });
  const before = medicine && medicineDraft(medicine, today);
  const isReady = () => canBeSaved(draft, before);
  const askToDelete = () =>
    confirmAction(
      translate('ui.more.medicationForm.deleteConfirmTitle'),
      translate('ui.more.medicationForm.deleteConfirmBody'),
      translate('ui.more.medicationForm.delete'),
      remove,
      true,
      translate('ui.more.medicationForm.cancel'),
    );

  return (
    <ScreenContainer
      title={
        medicine
          ? translate('ui.more.medicationForm.titleEdit')
          : translate('ui.more.medicationForm.titleAdd')
      }
      onBack={navigation.goBack}
    >
      {/* Not beneath the title, which stays: beside a keyboard, large letters would leave no room for the field. */}
      <Text style={styles.disclaimer}>{translate('ui.more.medicationForm.disclaimer')}</Text>
      <Card style={cardStyles.card}>
        <ReminderType />
        <TextField
          label={translate('ui.more.medicationForm.reminderTitle')}
          placeholder={translate('ui.more.medicationForm.reminderTitlePlaceholder')}
          maxLength={MAX_TEXT_LENGTH.medicineName}
          value={draft.name}
          onChangeText={(name) => change({ name })}
        />
      </Card>
      <TimesCard draft={draft} change={change} />
      <ScheduleCards draft={draft} change={change} before={before} />
      <DetailsCard draft={draft} change={change} />
      <Card>
        <TextField
          label={translate('ui.more.medicationForm.note')}
          placeholder={translate('ui.more.medicationForm.notePlaceholder')}
          maxLength={400}
          multiline
          value={draft.note}
          onChangeText={(note) => change({ note })}
        />
      </Card>
      <AlertSwitches draft={draft} change={change} isNew={!medicine} />
      <Button
        label={translate('ui.more.medicationForm.saveReminder')}
        disabled={!isReady() || isRemoving}
        loading={isSaving}
        onPress={() => {
          // Its time may have passed since the form was drawn.
          if (isReady()) save();
          else change({});
        }}
      />
      {medicine && (
        <Button
          variant="secondary"
          label={translate('ui.more.medicationForm.deleteReminder')}
          disabled={isSaving}
          loading={isRemoving}
          onPress={askToDelete}
        />
      )}
    </ScreenContainer>
  );
}

/** Says which of the forms this is. */
function ReminderType() {
  const styles = useStyles();
  const translate = useTranslate();
  const type = translate('ui.more.medicationForm.medicine');
  return (
    <View>
      <Text aria-hidden style={styles.label}>
        {translate('ui.more.medicationForm.reminderType')}
      </Text>
      <View style={styles.box}>
        <Text
          {...spokenLabelProps(translate('ui.more.medicationForm.reminderTypeA11y'), type)}
          style={styles.type}
        >
          {type}
        </Text>
      </View>
    </View>
  );
}

const cardStyles = StyleSheet.create({ card: { gap: spacing.md } });

const useStyles = themed((colors) =>
  StyleSheet.create({
    disclaimer: { ...typography.bodySmall, color: colors.textSecondary },
    label: { ...typography.label, marginBottom: spacing.xs, color: colors.textSecondary },
    box: { padding: spacing.md, borderRadius: radius.xs, backgroundColor: colors.surfaceContainerHigh },
    type: { ...typography.body, color: colors.textSecondary },
  }),
);
