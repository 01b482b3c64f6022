import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Avatar } from '../../../ui/marks/Avatar';
import { ListName } from '../../../ui/text/ListName';
import { Text } from '../../../ui/text/Text';
import { useListLineLimit } from '../../../ui/theme/textScale';
import { fonts, radius, spacing, themed, touch, typography } from '../../../ui/theme/theme';

type ThreadPersonProps = { fullName: string; role: string; onOpenMenu: () => void };

/** With whom the member talks, and what they can do about them. */
export function ThreadPerson({ fullName, role, onOpenMenu }: ThreadPersonProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const lines = useListLineLimit();
  return (
    <View style={styles.row}>
      <Avatar name={fullName} size={40} />
      <View style={styles.texts}>
        <ListName style={styles.name}>{fullName}</ListName>
        <Text numberOfLines={lines} style={styles.text}>
          {role}
        </Text>
        <Text style={styles.text}>{translate('ui.coaching.messageThread.responseTime')}</Text>
      </View>
      <PressSurface
        aria-label={translate('ui.coaching.messageThread.moreOptionsA11y', { name: fullName })}
        onPress={onOpenMenu}
        radius={radius.pill}
        pressedOpacity={0.7}
        style={styles.menu}
        contentStyle={styles.menuContent}
      >
        <Text style={styles.dots}>⋯</Text>
      </PressSurface>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm + spacing.xs,
      paddingBottom: spacing.sm,
      borderBottomWidth: 1,
      borderBottomColor: colors.border,
    },
    texts: { flex: 1 },
    name: { ...typography.h3, color: colors.textPrimary },
    text: { ...typography.meta, color: colors.textSecondary },
    menu: { minWidth: touch.min, minHeight: touch.min },
    menuContent: { alignItems: 'center', justifyContent: 'center' },
    dots: { fontFamily: fonts.bodyBold, fontSize: 22, lineHeight: 26, color: colors.textPrimary },
  }),
);
