import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { DueDose } from '../../../api/reminders/medications';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import { DoseRows } from './DoseRows';
import { todaysLists } from './dueLists';

/** What is still open, and folded away what is done with. */
export function TodaysDoses({ doses }: { doses: readonly DueDose[] }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const [isUnfolded, setIsUnfolded] = useState(false);
  const { open, done } = todaysLists(doses);
  const label = translate('ui.more.medicineDue.doneToday', { count: done.length });
  return (
    <>
      {open.length ? (
        <DoseRows doses={open} />
      ) : (
        <Text style={styles.allDone}>{translate('ui.more.medicineDue.allDone')}</Text>
      )}
      {done.length > 0 && (
        <PressSurface
          aria-label={label}
          aria-expanded={isUnfolded}
          onPress={() => setIsUnfolded(!isUnfolded)}
          radius={radius.sm}
          pressedOpacity={0.85}
          style={styles.fold}
          contentStyle={styles.foldContent}
        >
          <Icon name="check" size={18} color={colors.successText} />
          <Text style={styles.foldLabel}>{label}</Text>
          <Icon name={isUnfolded ? 'chevron-down' : 'chevron-right'} size={20} color={colors.textMuted} />
        </PressSurface>
      )}
      {done.length > 0 && isUnfolded && <DoseRows doses={done} />}
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    allDone: { ...typography.body, paddingVertical: spacing.sm, color: colors.textSecondary },
    fold: { minHeight: touch.min },
    foldContent: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    foldLabel: { ...typography.label, flex: 1, color: colors.textSecondary },
  }),
);
