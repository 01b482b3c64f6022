import { StyleSheet } from 'react-native';
import { Text } from '../text/Text';
import { fonts, radius, themed, typography } from '../theme/theme';
import { PressSurface } from './PressSurface';

type TextLinkProps = {
  label: string;
  spokenLabel?: string;
  onPress: () => void;
  role?: 'button' | 'link';
  /** For what hardly anybody needs. */
  quiet?: boolean;
  color?: string;
  /** Whether what it unfolds is shown. */
  expanded?: boolean;
};

/** A way on that doesn't compete with the button beside it. Its words stand like any other line of text. */
export function TextLink({
  label,
  spokenLabel = label,
  onPress,
  role = 'button',
  quiet = false,
  color,
  expanded,
}: TextLinkProps) {
  const styles = useStyles();
  return (
    <PressSurface
      once
      role={role}
      aria-label={spokenLabel}
      aria-expanded={expanded}
      onPress={onPress}
      hitSlop={SIDES}
      radius={radius.sm}
      ringOffset={-6}
      pressedOpacity={0.7}
      style={styles.link}
      contentStyle={styles.target}
    >
      <Text style={[styles.label, quiet && styles.quiet, color !== undefined && { color }]}>{label}</Text>
    </PressSurface>
  );
}

// A full-sized target that takes no more room than its words.
const REACH = 14;
// The shortest, such as "Edit", would otherwise be half a finger wide.
const SIDES = { left: 9, right: 9 };

const useStyles = themed((colors) =>
  StyleSheet.create({
    link: { flexShrink: 0, marginVertical: -REACH },
    target: { paddingVertical: REACH },
    label: { fontFamily: fonts.bodySemi, fontSize: 14, lineHeight: 20, color: colors.accentText },
    quiet: { ...typography.meta, color: colors.textMuted },
  }),
);
