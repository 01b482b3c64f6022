import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { WrappingRow } from '../../ui/layout/WrappingRow';
import { RowFrame } from '../../ui/settings/bold/RowFrame';
import { Text } from '../../ui/text/Text';
import { useListLineLimit } from '../../ui/theme/textScale';
import { fonts, themed, typography } from '../../ui/theme/theme';

type HelpRowProps = {
  title: string;
  /** Keeps the title short; else it takes the lines it needs. */
  onOneLine?: boolean;
  text?: string;
  spokenLabel?: string;
  /** Stands at the end. */
  children?: ReactNode;
  onPress: () => void;
};

/** Opens an article, a category of them or a ticket. */
export function HelpRow({ title, onOneLine, text, spokenLabel, children, onPress }: HelpRowProps) {
  const styles = useStyles();
  const lines = useListLineLimit();
  return (
    <RowFrame label={spokenLabel ?? [title, text].filter(Boolean).join('. ')} onPress={onPress}>
      <WrappingRow end={children}>
        <Text numberOfLines={onOneLine ? lines : undefined} style={styles.title}>
          {title}
        </Text>
        {text ? (
          <Text numberOfLines={2 * lines} style={styles.text}>
            {text}
          </Text>
        ) : null}
      </WrappingRow>
    </RowFrame>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    title: { fontFamily: fonts.bodyBold, fontSize: 14, lineHeight: 20, color: colors.textPrimary },
    text: { ...typography.meta, color: colors.textSecondary },
  }),
);
