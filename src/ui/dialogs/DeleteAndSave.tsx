import { StyleSheet, View } from 'react-native';
import { Button } from '../buttons/Button';
import { spacing } from '../theme/theme';

type Action = { label: string; isPending: boolean; onPress: () => void };

type DeleteAndSaveProps = { remove: Action; save: Action };

/** The end of a sheet in which a record is changed. While one is under way, the other can't begin. */
export const DeleteAndSave = ({ remove, save }: DeleteAndSaveProps) => (
  <View style={styles.buttons}>
    <Button
      variant="secondary"
      label={remove.label}
      loading={remove.isPending}
      disabled={save.isPending}
      onPress={remove.onPress}
      style={styles.button}
    />
    <Button
      label={save.label}
      loading={save.isPending}
      disabled={remove.isPending}
      onPress={save.onPress}
      style={styles.button}
    />
  </View>
);

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: spacing.sm },
  button: { flex: 1 },
});
