import { View } from 'react-native';
import type { Reminder, ReminderCategory } from '../../../api/reminders/reminders';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { Icon, type IconName } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { type ColorRoles, radius, useTheme } from '../../../ui/theme/theme';
import { ReminderSwitch } from './ReminderSwitch';
import { useRowStyles } from './rowStyles';
import { reminderWords, timeText } from './rowWords';
import { turnReminder } from './turnReminder';

const LOOKS = {
  workout: { icon: 'dumbbell', tint: 'accent', label: 'ui.more.reminders.categoryWorkout' },
  meal: { icon: 'utensils', tint: 'success', label: 'ui.more.reminders.categoryMeal' },
  water: { icon: 'droplet', tint: 'cyan', label: 'ui.more.reminders.categoryWater' },
  measurement: { icon: 'trending-up', tint: 'warning', label: 'ui.more.reminders.categoryMeasurement' },
  general: { icon: 'bell', tint: 'aiAccent', label: 'ui.more.reminders.categoryGeneral' },
} as const satisfies Record<ReminderCategory, { icon: IconName; tint: keyof ColorRoles; label: string }>;

type ReminderRowProps = { reminder: Reminder; today: string; onPress: () => void };

export function ReminderRow({ reminder, today, onPress }: ReminderRowProps) {
  const { colors } = useTheme();
  const styles = useRowStyles();
  const translate = useTranslate();
  const { id, label, category, isEnabled } = reminder;
  const look = LOOKS[category];
  const { detail, dates, hasEnded } = reminderWords(reminder, translate(look.label), today);

  return (
    <View style={styles.row}>
      <PressSurface
        aria-label={translate('ui.more.reminders.reminderEditA11y', { label, time: timeText(reminder) })}
        onPress={onPress}
        radius={radius.sm}
        pressedOpacity={0.85}
        style={styles.press}
        contentStyle={styles.content}
      >
        <View style={[styles.tile, { backgroundColor: `${colors[look.tint]}24` }]}>
          <Icon name={look.icon} size={20} color={colors[look.tint]} />
        </View>
        <View style={styles.lines}>
          <Text style={styles.title}>{label}</Text>
          <Text style={styles.detail}>{detail}</Text>
          {dates && <Text style={[styles.dates, hasEnded && styles.ended]}>{dates}</Text>}
        </View>
      </PressSurface>
      <ReminderSwitch
        label={translate('ui.more.reminders.reminderOnA11y', { label })}
        isOn={isEnabled}
        turn={(on) => turnReminder(id, on)}
        onFailure={(failure) =>
          showFailure(
            failure,
            translate('ui.more.reminders.updateErrorTitle'),
            translate('ui.more.reminders.connectionError'),
          )
        }
      />
    </View>
  );
}
