import { useRef, useState } from 'react';
import { type ScrollView, StyleSheet } from 'react-native';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import type { ChosenFile } from '../../../platform/files';
import { Button } from '../../../ui/buttons/Button';
import { BottomSheet } from '../../../ui/dialogs/BottomSheet';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { useLastNonNull } from '../../../ui/dialogs/useLastNonNull';
import { TextField, type TextFieldProps } from '../../../ui/fields/TextField';
import { useEnterToNextField } from '../../../ui/fields/useEnterToNextField';
import { ErrorText } from '../../../ui/text/ErrorText';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { getCycleState, hasCycleData } from '../diary/cycleSession';
import { useCycle } from '../diary/useCycle';
import { PASSWORD_MIN_CHARS, readBackup } from './backupFile';
import { pickBackupFile, shareBackup } from './backupTransfer';
import { mergeBackup } from './mergeBackup';

export type BackupMode = 'save' | 'restore';

type CycleBackupSheetProps = {
  /** The sheet is open as long as there is one. */
  mode: BackupMode | null;
  onClose: () => void;
};

const TITLE = { save: 'ui.cycle.backup.saveTitle', restore: 'ui.cycle.backup.restoreTitle' } as const;

export function CycleBackupSheet({ mode, onClose }: CycleBackupSheetProps) {
  const translate = useTranslate();
  const [busy, setBusy] = useState(false);
  const scroll = useRef<ScrollView>(null);
  const shown = useLastNonNull(mode) ?? 'save';
  const form = {
    busy,
    onBusy: setBusy,
    onDone: onClose,
    // It comes last, where a keyboard or larger text leaves no room.
    onError: () => scroll.current?.scrollToEnd(),
  };
  return (
    <BottomSheet
      visible={mode !== null}
      title={translate(TITLE[shown])}
      closeIcon
      onClose={() => {
        if (!busy) onClose();
      }}
      gap={spacing.md}
      scrollRef={scroll}
    >
      {shown === 'save' ? <SaveForm {...form} /> : <RestoreForm {...form} />}
    </BottomSheet>
  );
}

type FormProps = {
  busy: boolean;
  onBusy: (busy: boolean) => void;
  onDone: () => void;
  /** An error has taken its place below the form. */
  onError: () => void;
};

function SaveForm({ busy, onBusy, onDone, onError }: FormProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const toast = useToast();
  const { doc, status } = useCycle();
  const [password, setPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');
  const [error, setError] = useState<TextKey | null>(null);

  const save = async () => {
    if (password.length < PASSWORD_MIN_CHARS) return setError('ui.cycle.backup.tooShort');
    if (confirmation !== password) return setError('ui.cycle.backup.mismatch');
    // A diary that isn't open looks like an empty one, whose file would take the place of a good copy.
    if (status !== 'ready') return setError('ui.cycle.backup.saveError');
    setError(null);
    onBusy(true);
    // A diary that nobody has begun can't be deleted while its file is made.
    const isBegun = getCycleState().doc !== null;
    const result = await shareBackup(doc, password, translate('ui.cycle.backup.saveTitle'), () =>
      isBegun ? hasCycleData(doc.memberId) : getCycleState().memberId === doc.memberId,
    );
    onBusy(false);
    if (result !== 'shared') return setError('ui.cycle.backup.saveError');
    toast.show(translate('ui.cycle.backup.saved'), 'success');
    onDone();
  };

  const enterKey = useEnterToNextField(['password', 'confirmation'], save);
  return (
    <>
      <Text style={styles.body}>{translate('ui.cycle.backup.saveBody', { brand: BRAND_NAME })}</Text>
      <PasswordField
        {...enterKey('password')}
        label={translate('ui.cycle.backup.password')}
        helper={translate('ui.cycle.backup.passwordHelp', { min: PASSWORD_MIN_CHARS, brand: BRAND_NAME })}
        value={password}
        onChangeText={setPassword}
        editable={!busy}
      />
      <PasswordField
        {...enterKey('confirmation')}
        label={translate('ui.cycle.backup.confirm')}
        value={confirmation}
        onChangeText={setConfirmation}
        editable={!busy}
      />
      <Button label={translate('ui.cycle.backup.create')} loading={busy} onPress={save} />
      <FormError error={error} onShown={onError} />
    </>
  );
}

const READ_ERRORS = {
  wrongPassword: 'ui.cycle.backup.wrongPassword',
  newer: 'ui.cycle.backup.newer',
  notBackup: 'ui.cycle.backup.notBackup',
} as const;

function RestoreForm({ busy, onBusy, onDone, onError }: FormProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const toast = useToast();
  const { update, today } = useCycle();
  const [file, setFile] = useState<ChosenFile | null>(null);
  const [password, setPassword] = useState('');
  const [error, setError] = useState<TextKey | null>(null);

  const choose = async () => {
    setError(null);
    const picked = await pickBackupFile();
    if (picked.status === 'picked') setFile(picked);
    // Also takes back what a second tap said, which the phone refuses while it shows the files.
    setError(picked.status === 'unreadable' ? 'ui.cycle.backup.notBackup' : null);
  };

  const restore = async ({ text }: ChosenFile) => {
    setError(null);
    onBusy(true);
    const result = await readBackup(text, password);
    if (result.status !== 'ok') {
      onBusy(false);
      return setError(READ_ERRORS[result.status]);
    }
    let added = 0;
    const saved = await update((doc) => {
      const merged = mergeBackup(doc, result.content, today);
      added = merged.added;
      return merged.doc;
    });
    onBusy(false);
    if (!saved) return setError('ui.cycle.backup.restoreError');
    toast.show(
      added > 0
        ? translate('ui.cycle.backup.restored', { count: added })
        : translate('ui.cycle.backup.nothingNew'),
      'success',
    );
    onDone();
  };

  return (
    <>
      <Text style={styles.body}>{translate('ui.cycle.backup.restoreBody', { brand: BRAND_NAME })}</Text>
      {file ? (
        <>
          <Text style={styles.file}>{translate('ui.cycle.backup.chosen', { name: file.name })}</Text>
          <PasswordField
            label={translate('ui.cycle.backup.password')}
            value={password}
            onChangeText={setPassword}
            onSubmitEditing={() => {
              if (password && !busy) restore(file);
            }}
            editable={!busy}
          />
          <Button
            label={translate('ui.cycle.backup.restore')}
            loading={busy}
            disabled={!password}
            onPress={() => restore(file)}
          />
          <Button
            variant="text"
            label={translate('ui.cycle.backup.chooseAnother')}
            disabled={busy}
            onPress={choose}
          />
        </>
      ) : (
        <Button label={translate('ui.cycle.backup.choose')} onPress={choose} />
      )}
      <FormError error={error} onShown={onError} />
    </>
  );
}

/** Kept out of the keyboard's memory and of the phone's store of passwords. */
const PasswordField = (field: TextFieldProps) => (
  <TextField
    {...field}
    secure
    autoCapitalize="none"
    autoCorrect={false}
    autoComplete="off"
    importantForAutofill="no"
  />
);

function FormError({ error, onShown }: { error: TextKey | null; onShown: () => void }) {
  const translate = useTranslate();
  const text = error && translate(error, { min: PASSWORD_MIN_CHARS, brand: BRAND_NAME });
  return <ErrorText aria-live="polite" onLayout={onShown} text={text} />;
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    body: { ...typography.bodySmall, color: colors.textSecondary },
    file: { ...typography.label, color: colors.textPrimary },
  }),
);
