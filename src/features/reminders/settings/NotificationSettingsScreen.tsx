import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import {
  type NotificationPreferences,
  notificationPreferencesQuery,
} from '../../../api/reminders/notificationPreferences';
import { useAuth } from '../../../auth/AuthProvider';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { openInTab } from '../../../navigation/openInTab';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { Chip } from '../../../ui/fields/Chip';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { GroupCard } from '../../../ui/settings/bold/GroupCard';
import { RowLines } from '../../../ui/settings/bold/RowLines';
import { SectionLabel } from '../../../ui/settings/bold/SectionLabel';
import { ToggleRow } from '../../../ui/settings/bold/ToggleRow';
import { ValueRow } from '../../../ui/settings/bold/ValueRow';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { NotificationsOffNote } from '../permission/NotificationsOffNote';
import { QuietHoursEditor } from './QuietHoursEditor';
import { quietHoursText } from './quietHours';
import { usePreferenceChange } from './usePreferenceChange';

type Props = NativeStackScreenProps<MoreRoutes, 'NotificationSettings'>;

type Category = keyof Pick<
  NotificationPreferences,
  'workoutReminders' | 'mealReminders' | 'hydrationReminders' | 'coachMessages' | 'billing' | 'marketing'
>;

const CATEGORIES: { field: Category; title: TextKey; hint?: TextKey }[] = [
  {
    field: 'workoutReminders',
    title: 'ui.more.notificationSettings.catWorkout',
    hint: 'ui.more.notificationSettings.catWorkoutHint',
  },
  {
    field: 'mealReminders',
    title: 'ui.more.notificationSettings.catMeal',
    hint: 'ui.more.notificationSettings.catMealHint',
  },
  {
    field: 'hydrationReminders',
    title: 'ui.more.notificationSettings.catHydration',
    hint: 'ui.more.notificationSettings.catHydrationHint',
  },
  {
    field: 'coachMessages',
    title: 'ui.more.notificationSettings.catCoach',
    hint: 'ui.more.notificationSettings.catCoachHint',
  },
  { field: 'billing', title: 'ui.more.notificationSettings.catBilling' },
  {
    field: 'marketing',
    title: 'ui.more.notificationSettings.catMarketing',
    hint: 'ui.more.notificationSettings.catMarketingHint',
  },
];

const CAPS: NotificationPreferences['frequencyCap'][] = [null, 3, 5, 10, 20];

/** What may disturb the member, and when. The main tabs tell the phone of every change. */
export function NotificationSettingsScreen({ navigation }: Props) {
  const translate = useTranslate();
  const answer = useQuery(notificationPreferencesQuery());
  const failed = shouldShowError(answer);
  return (
    <ScreenContainer title={translate('ui.more.notificationSettings.title')} onBack={navigation.goBack}>
      {failed && (
        <ErrorState message={translate('ui.more.notificationSettings.loadError')} onRetry={answer.refetch} />
      )}
      {!failed && !answer.data && <SkeletonCard lines={4} />}
      {!failed && answer.data && <Preferences navigation={navigation} preferences={answer.data} />}
    </ScreenContainer>
  );
}

type PreferencesProps = Pick<Props, 'navigation'> & { preferences: NotificationPreferences };

function Preferences({ navigation, preferences }: PreferencesProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { updateProfile } = useAuth();
  const { change, isPending } = usePreferenceChange();
  const [open, setOpen] = useState<'quiet hours' | 'cap' | null>(null);
  const { masterEnabled, quietHoursStart, frequencyCap } = preferences;
  const toggle = (editor: typeof open) => setOpen((current) => (current === editor ? null : editor));
  const save = (next: Partial<NotificationPreferences>) => {
    change(next);
    setOpen(null);
  };

  return (
    <>
      <NotificationsOffNote />
      <GroupCard>
        <ToggleRow
          title={translate('ui.more.notificationSettings.pushTitle')}
          subtitle={translate('ui.more.notificationSettings.pushSubtitle')}
          value={masterEnabled}
          onValueChange={(next) => {
            change({ masterEnabled: next });
            // The profile shows the same switch; the server keeps both in step by itself.
            updateProfile({ notificationsEnabled: next }).catch(() => {});
          }}
        />
      </GroupCard>

      <SectionLabel text={translate('ui.more.notificationSettings.activeCategories')} />
      <GroupCard>
        {CATEGORIES.map(({ field, title, hint }) => (
          <ToggleRow
            key={field}
            title={translate(title)}
            subtitle={hint && translate(hint)}
            value={preferences[field]}
            disabled={!masterEnabled}
            onValueChange={(next) => change({ [field]: next })}
          />
        ))}
      </GroupCard>

      <SectionLabel text={translate('ui.more.notificationSettings.remindersSection')} />
      <GroupCard>
        <View style={styles.manage}>
          <RowLines
            title={translate('ui.more.notificationSettings.remindersRoutines')}
            subtitle={translate('ui.more.notificationSettings.manageSaved')}
            end={
              <Button
                size="compact"
                label={translate('ui.more.notificationSettings.manage')}
                accessibilityLabel={translate('ui.more.notificationSettings.manageA11y')}
                onPress={() => navigation.dispatch(openInTab('Train', 'RemindersRoutines'))}
              />
            }
          />
        </View>
      </GroupCard>

      <SectionLabel text={translate('ui.more.notificationSettings.quietLimits')} />
      <GroupCard>
        <ValueRow
          title={translate('ui.more.notificationSettings.quietHours')}
          subtitle={translate(
            quietHoursStart
              ? 'ui.more.notificationSettings.quietOn'
              : 'ui.more.notificationSettings.quietNone',
          )}
          value={quietHoursText(preferences)}
          onPress={() => toggle('quiet hours')}
        />
        {open === 'quiet hours' && (
          <QuietHoursEditor preferences={preferences} saving={isPending} onSave={save} />
        )}
        <ValueRow
          title={translate('ui.more.notificationSettings.capTitle')}
          subtitle={translate('ui.more.notificationSettings.capSubtitle')}
          value={
            frequencyCap === null
              ? translate('ui.more.notificationSettings.noLimit')
              : translate('ui.more.notificationSettings.capMax', { n: frequencyCap })
          }
          onPress={() => toggle('cap')}
        />
        {open === 'cap' && (
          <View style={styles.caps}>
            <Text style={styles.note}>{translate('ui.more.notificationSettings.capNote')}</Text>
            <View style={styles.chips}>
              {CAPS.map((cap) => (
                <Chip
                  key={cap}
                  label={
                    cap === null
                      ? translate('ui.more.notificationSettings.noLimit')
                      : translate('ui.more.notificationSettings.perDay', { n: cap })
                  }
                  selected={cap === frequencyCap}
                  onPress={() => save({ frequencyCap: cap })}
                />
              ))}
            </View>
          </View>
        )}
      </GroupCard>
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    manage: { paddingHorizontal: spacing.md, paddingVertical: 12 },
    caps: { gap: 12, padding: spacing.md },
    note: { ...typography.meta, color: colors.textMuted },
    chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  }),
);
