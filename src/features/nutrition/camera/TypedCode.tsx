import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { TextField } from '../../../ui/fields/TextField';
import { useScreenFrame } from '../../../ui/screen/screenFrame';
import { spacing } from '../../../ui/theme/theme';

type TypedCodeProps = { isLookingUp: boolean; onCode: (code: string) => void };

/** For where no camera reads the code. */
export function TypedCode({ isLookingUp, onCode }: TypedCodeProps) {
  const screenFrame = useScreenFrame();
  const translate = useTranslate();
  const [text, setText] = useState('');
  const code = text.replace(/\s/g, '');
  const lookUp = () => {
    if (code) onCode(code);
  };
  return (
    <View style={[screenFrame.column, styles.row]}>
      <TextField
        label={translate('ui.fuel.barcodeScanner.typedCode')}
        keyboardType="number-pad"
        maxLength={20}
        value={text}
        onChangeText={setText}
        enterKeyHint="search"
        onSubmitEditing={lookUp}
        containerStyle={styles.field}
      />
      <Button
        label={translate('ui.fuel.barcodeScanner.lookUp')}
        loading={isLookingUp}
        disabled={!code}
        onPress={lookUp}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.sm, paddingVertical: spacing.md },
  field: { flex: 1, minWidth: 0 },
});
