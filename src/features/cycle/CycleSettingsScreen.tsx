import {
  type NavigationProp,
  type ParamListBase,
  StackActions,
  useNavigation,
} from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { BRAND_NAME } from '../../lib/brand';
import { Card } from '../../ui/cards/Card';
import { useToast } from '../../ui/dialogs/ToastProvider';
import { Icon } from '../../ui/Icon';
import { RecoverShell } from '../../ui/recover/RecoverShell';
import { ActionRow } from '../../ui/settings/bold/ActionRow';
import { GroupCard } from '../../ui/settings/bold/GroupCard';
import { ToggleRow } from '../../ui/settings/bold/ToggleRow';
import { Heading } from '../../ui/text/Heading';
import { Text } from '../../ui/text/Text';
import { spacing, themed, typography, useTheme } from '../../ui/theme/theme';
import { NotificationsOffNote } from '../reminders/permission/NotificationsOffNote';
import { requestNotificationPermissions } from '../reminders/permission/requestNotificationPermissions';
import { type BackupMode, CycleBackupSheet } from './backup/CycleBackupSheet';
import type { CycleDoc } from './diary/cycleDoc';
import { useCycle } from './diary/useCycle';
import { useDeleteDiary } from './useDeleteDiary';
import { useLeaveWhenRefused } from './useLeaveWhenRefused';

const PRIVACY_LINES = [
  'ui.cycle.settings.privacyPhone',
  'ui.cycle.settings.privacyNobody',
  'ui.cycle.settings.privacyNewPhone',
  'ui.cycle.settings.privacySignOut',
] as const;

export function CycleSettingsScreen() {
  const styles = useStyles();
  const translate = useTranslate();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const {
    refused,
    doc: { prefs },
  } = useCycle();
  useLeaveWhenRefused(refused);
  const [backupMode, setBackupMode] = useState<BackupMode | null>(null);
  const brand = { brand: BRAND_NAME };
  return (
    <RecoverShell
      title={translate('ui.cycle.settings.title')}
      onBack={() => {
        if (navigation.canGoBack()) navigation.goBack();
      }}
    >
      {prefs.reminder && <NotificationsOffNote />}
      <PreferenceSwitches />
      <View style={styles.section}>
        <Heading>{translate('ui.cycle.backup.sectionTitle')}</Heading>
        <Text style={styles.text}>{translate('ui.cycle.backup.sectionBody', brand)}</Text>
        <ActionRow
          icon="upload"
          label={translate('ui.cycle.backup.saveAction')}
          onPress={() => setBackupMode('save')}
        />
        <ActionRow
          icon="download"
          label={translate('ui.cycle.backup.restoreAction')}
          onPress={() => setBackupMode('restore')}
        />
      </View>
      <PrivacyCard />
      <DeleteRow
        onDeleted={() => {
          if (navigation.isFocused()) navigation.dispatch(StackActions.popToTop());
        }}
      />
      <CycleBackupSheet mode={backupMode} onClose={() => setBackupMode(null)} />
    </RecoverShell>
  );
}

function PreferenceSwitches() {
  const { colors } = useTheme();
  const translate = useTranslate();
  const toast = useToast();
  const {
    doc: { prefs },
    update,
  } = useCycle();

  const change = async (changes: Partial<CycleDoc['prefs']>) => {
    const saved = await update((doc) => ({ ...doc, prefs: { ...doc.prefs, ...changes } }));
    if (!saved) toast.show(translate('ui.cycle.log.saveError'), 'error');
  };
  const changeReminder = async (reminder: boolean) => {
    if (reminder && !(await requestNotificationPermissions().catch(() => false))) {
      toast.show(translate('ui.cycle.settings.reminderDenied', { brand: BRAND_NAME }), 'error');
      return;
    }
    await change({ reminder });
  };

  return (
    <GroupCard>
      <ToggleRow
        icon="bell"
        iconTint={colors.tertiary}
        title={translate('ui.cycle.settings.reminderTitle')}
        subtitle={translate('ui.cycle.settings.reminderBody', { brand: BRAND_NAME })}
        value={prefs.reminder}
        onValueChange={changeReminder}
      />
      <ToggleRow
        icon="home"
        iconTint={colors.tertiary}
        title={translate('ui.cycle.settings.todayTitle')}
        subtitle={translate('ui.cycle.settings.todayBody')}
        value={prefs.todayLine}
        onValueChange={(todayLine) => change({ todayLine })}
      />
      <ToggleRow
        icon="shield-off"
        iconTint={colors.tertiary}
        title={translate('ui.cycle.settings.hideTitle')}
        subtitle={translate('ui.cycle.settings.hideBody')}
        value={prefs.hidden}
        onValueChange={(hidden) => change({ hidden })}
      />
    </GroupCard>
  );
}

function PrivacyCard() {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <Card style={styles.section}>
      <View style={styles.heading}>
        <Icon name="lock" color={colors.tertiary} />
        <Heading>{translate('ui.cycle.settings.privacyTitle')}</Heading>
      </View>
      {PRIVACY_LINES.map((key) => (
        <Text key={key} style={styles.text}>
          {translate(key, { brand: BRAND_NAME })}
        </Text>
      ))}
    </Card>
  );
}

function DeleteRow({ onDeleted }: { onDeleted: () => void }) {
  const translate = useTranslate();
  const { askToDelete, deleting } = useDeleteDiary(onDeleted);
  return (
    <ActionRow
      tone="danger"
      icon="trash"
      label={translate('ui.cycle.settings.deleteAll')}
      loading={deleting}
      onPress={askToDelete}
    />
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    section: { gap: spacing.sm },
    heading: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    text: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
