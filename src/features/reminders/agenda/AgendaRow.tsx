import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { extractErrorMessage } from '../../../api/http/errors';
import { useTranslate } from '../../../i18n/useTranslate';
import { openInTab } from '../../../navigation/openInTab';
import { Button } from '../../../ui/buttons/Button';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Pill } from '../../../ui/cards/Pill';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { Icon, type IconName } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { useTextScale } from '../../../ui/theme/textScale';
import { radius, restOfLine, touch, useTheme } from '../../../ui/theme/theme';
import { ReminderSwitch } from '../hub/ReminderSwitch';
import { useRowStyles } from '../hub/rowStyles';
import { turnMedicine, turnReminder } from '../hub/turnReminder';
import type { AgendaItem } from './agenda';

const ICONS: Record<AgendaItem['category'], IconName> = {
  workout: 'dumbbell',
  meal: 'utensils',
  water: 'droplet',
  measurement: 'trending-up',
  general: 'bell',
  medication: 'pill',
  routine: 'dumbbell',
};

export function AgendaRow({ item }: { item: AgendaItem }) {
  const { colors } = useTheme();
  const styles = useRowStyles();
  const { dispatch } = useNavigation();
  const { title, subtitle, category, doseStatus } = item;
  const flexBasis = ICON_WIDTH + WORD_WIDTH * useTextScale();

  const open = () => {
    if (item.kind === 'reminder') dispatch(openInTab('More', 'ReminderForm', { reminder: item.reminder }));
    else if (item.kind === 'routine') dispatch(openInTab('Train', 'Routines'));
    else dispatch(openInTab('More', 'MedicineDue'));
  };

  return (
    <View style={[styles.row, ownStyles.row]}>
      <PressSurface
        aria-label={`${title}, ${subtitle}`}
        onPress={open}
        radius={radius.sm}
        pressedOpacity={0.85}
        style={[ownStyles.press, { flexBasis }]}
        contentStyle={styles.content}
      >
        <View style={[styles.tile, { backgroundColor: `${colors.accent}24` }]}>
          <Icon name={ICONS[category]} size={20} color={colors.accent} />
        </View>
        <View style={styles.lines}>
          <Text style={styles.title}>{title}</Text>
          <Text style={[styles.detail, doseStatus === 'missed' && styles.ended]}>{subtitle}</Text>
        </View>
      </PressSurface>
      <RowEnd item={item} onOpen={open} />
    </View>
  );
}

function RowEnd({ item, onOpen }: { item: AgendaItem; onOpen: () => void }) {
  const translate = useTranslate();
  if (item.kind === 'routine') {
    return (
      <Button
        size="compact"
        variant="secondary"
        label={translate('ui.train.remindersRoutines.open')}
        accessibilityLabel={translate('ui.train.remindersRoutines.openRoutineA11y', { title: item.title })}
        onPress={onOpen}
      />
    );
  }
  if (item.enabled !== undefined) return <RowSwitch item={item} enabled={item.enabled} />;
  return item.doseStatus === 'skipped' ? (
    <Pill label={translate('ui.train.remindersRoutines.skipped')} />
  ) : (
    <Pill tone="success" label={translate('ui.train.remindersRoutines.completed')} />
  );
}

type RowSwitchProps = { item: Exclude<AgendaItem, { kind: 'routine' }>; enabled: boolean };

/** That of a dose is its medicine's. */
function RowSwitch({ item, enabled }: RowSwitchProps) {
  const { colors } = useTheme();
  const translate = useTranslate();
  const toast = useToast();
  return (
    <View style={ownStyles.end}>
      <Icon name={enabled ? 'bell' : 'bell-off'} size={16} color={colors.textMuted} />
      <ReminderSwitch
        label={translate('ui.train.remindersRoutines.toggleA11y', { title: item.title })}
        isOn={enabled}
        turn={(on) =>
          item.kind === 'reminder' ? turnReminder(item.reminder.id, on) : turnMedicine(item.id, on)
        }
        onFailure={(failure) =>
          toast.show(
            extractErrorMessage(failure, translate('ui.train.remindersRoutines.updateError')),
            'error',
          )
        }
      />
    </View>
  );
}

/** With the gap beside it. */
const ICON_WIDTH = 52;
/** What a medicine's name mostly needs. */
const WORD_WIDTH = 108;

const ownStyles = StyleSheet.create({
  // Where words are long and large, the end moves below them.
  row: { flexWrap: 'wrap', justifyContent: 'flex-end', rowGap: 0 },
  press: { ...restOfLine, minHeight: touch.min },
  end: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
