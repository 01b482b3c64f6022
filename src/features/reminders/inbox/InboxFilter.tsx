import { StyleSheet, View } from 'react-native';
import type { NotificationCategory } from '../../../api/reminders/notifications';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed } from '../../../ui/theme/theme';

export type InboxPart = 'all' | NotificationCategory;

const PARTS: { part: InboxPart; label: TextKey }[] = [
  { part: 'all', label: 'ui.today.notifications.filterAll' },
  { part: 'workouts', label: 'ui.today.notifications.filterWorkouts' },
  { part: 'nutrition', label: 'ui.today.notifications.filterNutrition' },
];

type InboxFilterProps = { shown: InboxPart; onShow: (part: InboxPart) => void };

export function InboxFilter({ shown, onShow }: InboxFilterProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={styles.pills}>
      {PARTS.map(({ part, label }) => {
        const selected = part === shown;
        return (
          <PressSurface
            key={part}
            aria-label={translate(label)}
            selected={selected}
            onPress={() => onShow(part)}
            hitSlop={REACH}
            radius={radius.pill}
            pressedOpacity={0.8}
            style={[styles.pill, selected && styles.selectedPill]}
            contentStyle={styles.content}
          >
            <Text style={[styles.label, selected && styles.selectedLabel]}>{translate(label)}</Text>
          </PressSurface>
        );
      })}
    </View>
  );
}

const REACH = { top: 6, bottom: 6 };

const useStyles = themed((colors) =>
  StyleSheet.create({
    pills: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    pill: { minHeight: 36, backgroundColor: colors.surface },
    selectedPill: { backgroundColor: colors.textPrimary },
    content: { justifyContent: 'center', paddingHorizontal: 14 },
    label: { fontFamily: fonts.bodySemi, fontSize: 13, color: colors.textSecondary },
    selectedLabel: { color: colors.background },
  }),
);
