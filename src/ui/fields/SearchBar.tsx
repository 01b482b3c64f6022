import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { MAX_TEXT_LENGTH } from '../../lib/maxTextLength';
import { withoutOutline } from '../buttons/FocusRing';
import { Icon } from '../Icon';
import { radius, spacing, themed, useTheme } from '../theme/theme';
import { TextInput } from './TextInput';

/** Letters of a hint that fits on a narrow phone; beside `right`, too, if it is set a little smaller. */
const SHORT_HINT = 25;

type SearchBarProps = {
  value: string;
  onChangeText: (text: string) => void;
  placeholder?: string;
  maxLength?: number;
  /** Without it, the placeholder is read out. */
  spokenLabel?: string;
  right?: ReactNode;
  onSubmitEditing?: () => void;
  autoFocus?: boolean;
};

export function SearchBar({
  value,
  onChangeText,
  placeholder,
  maxLength = MAX_TEXT_LENGTH.search,
  spokenLabel,
  right,
  onSubmitEditing,
  autoFocus = false,
}: SearchBarProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const hint = placeholder ?? translate('ui.components.searchBar.placeholder');
  return (
    <View style={styles.bar}>
      <Icon name="search" size={22} color={colors.onSurfaceVariant} />
      <TextInput
        role="searchbox"
        aria-label={spokenLabel ?? hint}
        placeholder={hint}
        maxLength={maxLength}
        value={value}
        onChangeText={onChangeText}
        onSubmitEditing={onSubmitEditing}
        autoFocus={autoFocus}
        autoCapitalize="none"
        autoCorrect={false}
        enterKeyHint="search"
        style={[styles.input, !value && hint.length > SHORT_HINT && styles.longHint, shortened]}
      />
      {right}
    </View>
  );
}

// A longer hint ends as on a phone; React Native's types don't know how a browser is told.
const shortened: object | undefined = Platform.OS === 'web' ? { textOverflow: 'ellipsis' } : undefined;

const useStyles = themed((colors) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      paddingLeft: spacing.md,
      paddingRight: 8,
      borderRadius: radius.pill,
      backgroundColor: colors.surfaceContainerHigh,
    },
    input: { flex: 1, minWidth: 0, minHeight: 56, fontSize: 16, color: colors.onSurface, ...withoutOutline },
    longHint: { fontSize: 14 },
  }),
);
