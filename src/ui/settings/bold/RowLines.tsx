import { StyleSheet, View } from 'react-native';
import { Text } from '../../text/Text';
import { fonts, themed, typography } from '../../theme/theme';
import { useWrappingEnd } from '../useWrappingEnd';

type RowLinesProps = {
  title: string;
  subtitle?: string;
  disabled?: boolean;
};

/** A row's title over its explanation. */
export function RowLines({ title, subtitle, disabled = false }: RowLinesProps) {
  const styles = useStyles();
  const wrappingEnd = useWrappingEnd();
  return (
    <View style={wrappingEnd.lines}>
      <Text style={[styles.title, disabled && styles.disabledTitle]}>{title}</Text>
      {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    title: { fontFamily: fonts.bodyBold, fontSize: 14, color: colors.textPrimary },
    disabledTitle: { color: colors.textMuted },
    subtitle: { ...typography.meta, fontSize: 13, lineHeight: 18, color: colors.textSecondary },
  }),
);
