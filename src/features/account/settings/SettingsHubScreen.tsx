import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useAuth } from '../../../auth/AuthProvider';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { languageLabel } from '../../../lib/languageNames';
import { largerText } from '../../../lib/largerText';
import { imperialSwitch } from '../../../lib/measures/imperialSwitch';
import { resolveUnits } from '../../../lib/measures/measures';
import type { DailyReviewMode } from '../../../lib/suggestions/dailySuggestions';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { appConfig } from '../../../platform/appConfig';
import { Card } from '../../../ui/cards/Card';
import { RecoverShell } from '../../../ui/recover/RecoverShell';
import { GroupHeader } from '../../../ui/settings/plain/GroupHeader';
import { RowGroup } from '../../../ui/settings/plain/RowGroup';
import { SettingRow } from '../../../ui/settings/plain/SettingRow';
import { ToggleRow } from '../../../ui/settings/plain/ToggleRow';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { type ThemeMode, themed, typography, useTheme } from '../../../ui/theme/theme';
import { useLocalFlag } from '../../../ui/useLocalFlag';
import { useCycle } from '../../cycle/diary/useCycle';
import { useDailyReviewStore } from '../../suggestions/dailyReviewStore';
import { AppLockRow } from './AppLockRow';
import { unitsSummary } from './units';
import { WorkoutSwitch } from './WorkoutSwitch';

const THEME: Record<ThemeMode, TextKey> = {
  system: 'ui.more.settingsHub.appearanceSystem',
  light: 'ui.more.settingsHub.appearanceLight',
  dark: 'ui.more.settingsHub.appearanceDark',
};

const SUGGESTIONS: Record<DailyReviewMode, TextKey> = {
  ask: 'ui.more.settingsHub.modeAsk',
  weekly: 'ui.more.settingsHub.modeWeekly',
  off: 'ui.more.settingsHub.off',
};

/** Every preference with what is set at present. */
export function SettingsHubScreen({ navigation }: NativeStackScreenProps<MoreRoutes, 'SettingsHub'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const { user } = useAuth();
  const { mode } = useTheme();
  const suggestions = useDailyReviewStore();
  const cycle = useCycle();
  const isTextLarger = useLocalFlag(largerText) ?? true;
  const units = resolveUnits(user?.unitPreferences, user?.unitSystem, useLocalFlag(imperialSwitch));
  const hasNotices = user?.notificationsEnabled !== false;
  return (
    <RecoverShell title={translate('ui.more.settingsHub.title')} centered onBack={navigation.goBack}>
      <Card>
        <Heading>{translate('ui.more.settingsHub.preferences')}</Heading>
      </Card>

      <Group title="ui.more.settingsHub.displayTheme">
        <ToggleRow
          icon="sliders"
          title={translate('ui.more.settingsHub.largerText')}
          subtitle={translate('ui.more.settingsHub.largerTextSubtitle')}
          value={isTextLarger}
          onValueChange={largerText.set}
        />
        <SettingRow
          icon="moon"
          title={translate('ui.more.settingsHub.appearance')}
          value={translate(THEME[mode])}
          onPress={() => navigation.navigate('Appearance')}
        />
      </Group>

      <Group title="ui.more.settingsHub.generalPreferences">
        <SettingRow
          icon="ruler"
          title={translate('ui.more.settingsHub.unitMeasure')}
          value={translate(unitsSummary(units))}
          onPress={() => navigation.navigate('MeasurementUnits')}
        />
        <SettingRow
          icon="globe"
          title={translate('ui.more.settingsHub.language')}
          value={languageLabel(user?.languagePreference)}
          onPress={() => navigation.navigate('LanguageSelection')}
        />
        <SettingRow
          icon="bell"
          title={translate('ui.more.settingsHub.notificationPreferences')}
          value={translate(hasNotices ? 'ui.more.settingsHub.on' : 'ui.more.settingsHub.off')}
          onPress={() => navigation.navigate('NotificationSettings')}
        />
        <SettingRow
          icon="sparkles"
          title={translate('ui.more.settingsHub.suggestions')}
          value={suggestions.ready ? translate(SUGGESTIONS[suggestions.mode]) : undefined}
          onPress={() => navigation.navigate('SuggestionsSettings')}
        />
        {cycle.eligible && (
          <SettingRow
            icon="droplet"
            title={translate('ui.cycle.title')}
            onPress={() => navigation.navigate('CycleSettings')}
          />
        )}
        <WorkoutSwitch
          field="countdownSound"
          icon="volume-2"
          title="ui.more.settingsHub.soundEffects"
          subtitle="ui.more.settingsHub.soundEffectsSubtitle"
        />
        <WorkoutSwitch
          field="keepScreenAwake"
          icon="smartphone"
          title="ui.more.settingsHub.keepScreenOn"
          subtitle="ui.more.settingsHub.keepScreenOnSubtitle"
        />
      </Group>

      <Group title="ui.more.settingsHub.workoutTracking">
        <WorkoutSwitch
          field="audioCoaching"
          icon="mic"
          title="ui.more.settingsHub.audioCues"
          subtitle="ui.more.settingsHub.audioCuesSubtitle"
        />
      </Group>

      <Group title="ui.more.settingsHub.security">
        <AppLockRow />
      </Group>

      <Text style={styles.footer}>
        {`${BRAND_NAME} ${appConfig.version}\n${translate('ui.more.settingsHub.copyright', { brand: BRAND_NAME })}`}
      </Text>
    </RecoverShell>
  );
}

function Group({ title, children }: { title: TextKey; children: ReactNode }) {
  const translate = useTranslate();
  return (
    <>
      <GroupHeader>{translate(title)}</GroupHeader>
      <RowGroup>{children}</RowGroup>
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    footer: { ...typography.meta, color: colors.textMuted, textAlign: 'center' },
  }),
);
