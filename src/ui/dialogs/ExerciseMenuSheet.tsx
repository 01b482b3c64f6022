import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressSurface } from '../buttons/PressSurface';
import { Icon, type IconName } from '../Icon';
import { Text } from '../text/Text';
import { radius, spacing, themed, touch, typography, useTheme } from '../theme/theme';
import { BottomSheet } from './BottomSheet';

export type ExerciseMenuItem = {
  key: string;
  label: string;
  icon: IconName;
  /** The present setting, shown at the row's end. */
  value?: string;
  onPress: () => void;
};

type ExerciseMenuSheetProps = {
  visible: boolean;
  title: string;
  items: readonly ExerciseMenuItem[];
  footnote?: string;
  onClose: () => void;
};

/** A sheet with a list of actions. */
export function ExerciseMenuSheet({ visible, title, onClose, ...menu }: ExerciseMenuSheetProps) {
  return (
    <BottomSheet visible={visible} title={title} onClose={onClose}>
      <Menu visible={visible} onClose={onClose} {...menu} />
    </BottomSheet>
  );
}

/** While it slides away it stays as it was: the action that was chosen may already have changed the list. */
const Menu = memo(
  function Menu({ items, footnote, onClose }: Omit<ExerciseMenuSheetProps, 'title'>) {
    const styles = useStyles();
    return (
      <>
        <View style={styles.block}>
          {items.map((item, index) => (
            <MenuRow key={item.key} item={item} first={index === 0} onClose={onClose} />
          ))}
        </View>
        {footnote ? <Text style={styles.footnote}>{footnote}</Text> : null}
      </>
    );
  },
  (_, next) => !next.visible,
);

type MenuRowProps = { item: ExerciseMenuItem; first: boolean; onClose: () => void };

function MenuRow({ item: { label, icon, value, onPress }, first, onClose }: MenuRowProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <PressSurface
      aria-label={value ? `${label}, ${value}` : label}
      onPress={() => {
        onClose();
        onPress();
      }}
      radius={0}
      ringOffset={-4}
      pressedOpacity={0.85}
      style={[styles.row, !first && styles.divided]}
      contentStyle={styles.rowContent}
    >
      <Icon name={icon} size={18} color={colors.textSecondary} />
      <Text style={styles.label}>{label}</Text>
      {value ? <Text style={styles.value}>{value}</Text> : null}
      <Icon name="chevron-right" size={16} color={colors.textMuted} />
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    block: { borderRadius: radius.md, overflow: 'hidden' },
    row: { backgroundColor: colors.surfaceRaised },
    divided: { borderTopWidth: 1, borderTopColor: colors.border },
    rowContent: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: touch.min,
      paddingHorizontal: spacing.md,
      paddingVertical: 12,
    },
    label: { ...typography.body, flex: 1, fontSize: 15, color: colors.textPrimary },
    value: { ...typography.label, fontSize: 13, color: colors.textSecondary },
    footnote: { ...typography.meta, color: colors.textMuted },
  }),
);
