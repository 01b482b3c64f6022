import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { WrappingRow } from '../../layout/WrappingRow';
import { Text } from '../../text/Text';
import { fonts, themed, typography } from '../../theme/theme';

type RowLinesProps = {
  title: string;
  subtitle?: string;
  disabled?: boolean;
  end?: ReactNode;
};

/** A row's title over its explanation, and what stands at its end. */
export function RowLines({ title, subtitle, disabled = false, end }: RowLinesProps) {
  const styles = useStyles();
  return (
    <WrappingRow end={end}>
      <Text style={[styles.title, disabled && styles.disabledTitle]}>{title}</Text>
      {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
    </WrappingRow>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    title: { fontFamily: fonts.bodyBold, fontSize: 14, color: colors.textPrimary },
    disabledTitle: { color: colors.textMuted },
    subtitle: { ...typography.meta, fontSize: 13, lineHeight: 18, color: colors.textSecondary },
  }),
);
