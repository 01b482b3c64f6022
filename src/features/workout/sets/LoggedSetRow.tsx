import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon } from '../../../ui/Icon';
import { radius, themed, useTheme } from '../../../ui/theme/theme';
import { SetRowFrame } from './SetRowFrame';
import type { LoggedRow } from './setTable';
import { spokenKind } from './spokenSet';

type LoggedSetRowProps = LoggedRow & {
  onOpen: (id: string) => void;
};

/** Drawn again only when one of its texts has changed: a long session has hundreds of them. */
export const LoggedSetRow = memo(function LoggedSetRow({
  id,
  label,
  previous,
  weight,
  amount,
  values,
  isPending,
  isBest,
  onOpen,
}: LoggedSetRowProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const status = translate(
    isPending ? 'ui.train.activeWorkout.rowPending' : 'ui.train.activeWorkout.rowLogged',
  );
  return (
    <PressSurface
      aria-label={translate(isBest ? 'ui.train.activeWorkout.rowA11yPb' : 'ui.train.activeWorkout.rowA11y', {
        kind: spokenKind(label, translate),
        values,
        status,
      })}
      onPress={() => onOpen(id)}
      radius={radius.md}
      ringOffset={0}
      pressedOpacity={0.7}
      style={isPending ? styles.pending : styles.logged}
    >
      <SetRowFrame
        label={label}
        labelColor={label === 'W' ? colors.warningText : label === 'D' ? colors.aiText : undefined}
        previous={previous}
        weight={weight}
        amount={amount}
        mark={
          isPending ? (
            <Icon name="cloud-off" size={22} color={colors.warningText} />
          ) : (
            <View style={styles.tick}>
              <Icon name="check" size={18} strokeWidth={3} color={colors.background} />
            </View>
          )
        }
      />
    </PressSurface>
  );
});

const useStyles = themed((colors) =>
  StyleSheet.create({
    logged: { backgroundColor: colors.successSoft },
    pending: { backgroundColor: colors.warningSoft },
    tick: {
      width: 28,
      height: 28,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.sm,
      backgroundColor: colors.success,
    },
  }),
);
