import { memo, type ReactNode } from 'react';
import { Image, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FocusRing, withoutOutline } from '../buttons/FocusRing';
import { Pressable } from '../buttons/Pressable';
import { useFocusState } from '../buttons/useFocusState';
import { Icon, type IconName } from '../Icon';
import { Text } from '../text/Text';
import { radius, themed, typography, useTheme } from '../theme/theme';
import { Card, useCardStyles } from './Card';
import { useDismissAction } from './useDismissAction';

type ListRowProps = {
  title: string;
  subtitle?: string;
  icon?: IconName;
  imageUrl?: string;
  /** Stands in the leading square in place of an icon. */
  leading?: ReactNode;
  tint?: string;
  tintSoft?: string;
  /** What stands at the end, null for nothing; a row that can be pressed has a chevron there by itself. */
  right?: ReactNode;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Drawn anew only when a property changes: lists pass the same functions and styles each time. */
export const ListRow = memo(function ListRow({ onPress, style, ...content }: ListRowProps) {
  const styles = useStyles();
  if (!onPress) {
    return (
      <Card style={[styles.row, style]}>
        <RowContent {...content} />
      </Card>
    );
  }
  return <PressableRow onPress={onPress} style={style} {...content} />;
});

function PressableRow({ onPress, style, right, ...content }: ListRowProps) {
  const { colors } = useTheme();
  const cardStyles = useCardStyles();
  const styles = useStyles();
  const { title, subtitle } = content;
  const { focused, focusProps } = useFocusState();
  const dismissAction = useDismissAction();
  return (
    <Pressable
      {...focusProps}
      {...dismissAction}
      role="button"
      aria-label={subtitle ? `${title}, ${subtitle}` : title}
      onPress={onPress}
      android_ripple={{ color: colors.ripple, foreground: true }}
      style={({ pressed }) => [
        cardStyles.filled,
        styles.row,
        styles.button,
        pressed && styles.pressed,
        style,
      ]}
    >
      <RowContent
        {...content}
        right={right === undefined ? <Icon name="chevron-right" color={colors.textMuted} /> : right}
      />
      <FocusRing visible={focused} radius={radius.card} offset={0} />
    </Pressable>
  );
}

function RowContent({
  title,
  subtitle,
  icon,
  imageUrl,
  leading,
  tint,
  tintSoft,
  right,
}: Omit<ListRowProps, 'onPress' | 'style'>) {
  const { colors } = useTheme();
  const styles = useStyles();
  const square = [styles.square, { backgroundColor: tintSoft ?? colors.accentSoft }];
  return (
    <>
      {imageUrl ? (
        <Image source={{ uri: imageUrl }} accessible={false} style={square} />
      ) : leading || icon ? (
        <View style={square}>{leading ?? (icon && <Icon name={icon} color={tint ?? colors.accent} />)}</View>
      ) : null}
      <View style={styles.lines}>
        <Text style={styles.title}>{title}</Text>
        {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
      </View>
      {right && <View style={styles.end}>{right}</View>}
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    // Clips the ripple, which a browser doesn't have; there, a thousand clipped rows would be slow to paint.
    button: { overflow: Platform.OS === 'web' ? 'visible' : 'hidden', ...withoutOutline },
    pressed: { opacity: 0.85 },
    square: {
      width: 40,
      height: 40,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.md,
    },
    // What stands at the end gives way before the words are squeezed into a column of letters.
    lines: { flex: 1, minWidth: 96, gap: 2 },
    end: { flexShrink: 1 },
    title: { ...typography.h3, color: colors.textPrimary },
    subtitle: { ...typography.meta, color: colors.textSecondary },
  }),
);
