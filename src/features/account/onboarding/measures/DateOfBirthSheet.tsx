import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Button } from '../../../../ui/buttons/Button';
import { BottomSheet } from '../../../../ui/dialogs/BottomSheet';
import { TextField } from '../../../../ui/fields/TextField';
import { useEnterToNextField } from '../../../../ui/fields/useEnterToNextField';
import { ErrorText } from '../../../../ui/text/ErrorText';
import { spacing } from '../../../../ui/theme/theme';
import { toDobString, validateDobParts } from './birthDate';
import { cleanWhole } from './bodyMeasures';

export type TypedDate = { day: string; month: string; year: string };

type DateOfBirthSheetProps = {
  visible: boolean;
  typed: TypedDate;
  onType: (typed: TypedDate) => void;
  onClose: () => void;
  onSave: (dob: string) => void;
};

export const DateOfBirthSheet = ({ visible, typed, onType, onClose, onSave }: DateOfBirthSheetProps) => {
  const translate = useTranslate();
  const [error, setError] = useState<string | null>(null);

  const close = () => {
    setError(null);
    onClose();
  };

  const save = () => {
    const { day, month, year } = typed;
    const fault = validateDobParts(day, month, year);
    setError(fault);
    if (!fault) onSave(toDobString(day, month, year));
  };

  const enterKey = useEnterToNextField(['day', 'month', 'year'], save);
  const field = (part: keyof TypedDate) => {
    const label = translate(`ui.components.aboutYouParts.${part}`);
    return {
      ...enterKey(part),
      label: label.toUpperCase(),
      accessibilityLabel: label,
      placeholder: translate(`ui.components.aboutYouParts.${part}Placeholder`),
      value: typed[part],
      onChangeText: (text: string) => onType({ ...typed, [part]: cleanWhole(text) }),
      inputMode: 'numeric' as const,
      maxLength: part === 'year' ? 4 : 2,
      selectTextOnFocus: true,
      containerStyle: part === 'year' ? styles.year : styles.part,
    };
  };

  return (
    <BottomSheet
      visible={visible}
      onClose={close}
      title={translate('ui.components.aboutYouParts.dateOfBirth')}
      gap={spacing.md}
    >
      <View style={styles.fields}>
        <TextField {...field('day')} />
        <TextField {...field('month')} />
        <TextField {...field('year')} />
      </View>
      <ErrorText text={error} />
      <Button label={translate('ui.components.aboutYouParts.save')} onPress={save} />
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  fields: { flexDirection: 'row', gap: spacing.sm },
  part: { flex: 1 },
  year: { flex: 1.6 },
});
