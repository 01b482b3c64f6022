import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { NotificationPreferences } from '../../../api/reminders/notificationPreferences';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { TextField } from '../../../ui/fields/TextField';
import { ErrorText } from '../../../ui/text/ErrorText';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { readQuietHours } from './quietHours';

type QuietHoursEditorProps = {
  preferences: NotificationPreferences;
  saving: boolean;
  onSave: (change: Partial<NotificationPreferences>) => void;
};

/** Begins with what is set, and keeps what is typed while it is open. */
export function QuietHoursEditor({ preferences, saving, onSave }: QuietHoursEditorProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const [from, setFrom] = useState(preferences.quietHoursStart ?? '');
  const [until, setUntil] = useState(preferences.quietHoursEnd ?? '');
  const [error, setError] = useState<TextKey | null>(null);

  const save = () => {
    const read = readQuietHours(from, until);
    if ('error' in read) setError(read.error);
    else onSave(read);
  };

  return (
    <View style={styles.editor}>
      <View style={styles.times}>
        <TextField
          label={translate('ui.more.notificationSettings.from')}
          placeholder="22:00"
          maxLength={5}
          value={from}
          onChangeText={setFrom}
          containerStyle={styles.time}
        />
        <TextField
          label={translate('ui.more.notificationSettings.until')}
          placeholder="07:00"
          maxLength={5}
          value={until}
          onChangeText={setUntil}
          onSubmitEditing={save}
          containerStyle={styles.time}
        />
      </View>
      <ErrorText text={error && translate(error)} />
      <Text style={styles.note}>{translate('ui.more.notificationSettings.quietNote')}</Text>
      <Button label={translate('ui.more.notificationSettings.saveQuiet')} loading={saving} onPress={save} />
      {preferences.quietHoursStart && (
        <Button
          variant="secondary"
          label={translate('ui.more.notificationSettings.turnOffQuiet')}
          onPress={() => onSave({ quietHoursStart: null, quietHoursEnd: null })}
        />
      )}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    editor: { gap: 12, padding: spacing.md },
    times: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
    time: { flexGrow: 1, flexBasis: 120 },
    note: { ...typography.meta, color: colors.textMuted },
  }),
);
