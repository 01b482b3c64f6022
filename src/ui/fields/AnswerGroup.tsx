import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SectionHeader } from '../screen/SectionHeader';
import { Text } from '../text/Text';
import { spacing, themed, typography } from '../theme/theme';

type AnswerGroupProps = {
  /** Said by screen readers as the name of the group, and written above it unless `titleHidden`. */
  title: string;
  titleHidden?: boolean;
  help?: string;
  /** One answer at most: the options are radio buttons. */
  single?: boolean;
  /** Chips stand side by side on as many lines as they need. */
  chips?: boolean;
  children: ReactNode;
};

/** The options of one question. */
export const AnswerGroup = ({ title, titleHidden, help, single, chips, children }: AnswerGroupProps) => {
  const styles = useStyles();
  return (
    <View style={[styles.group, !titleHidden && styles.titledGroup]}>
      {!titleHidden && (
        <View>
          <SectionHeader title={title} />
          {help ? <Text style={styles.help}>{help}</Text> : null}
        </View>
      )}
      <View
        role={single ? 'radiogroup' : 'group'}
        aria-label={title}
        style={[styles.options, chips && styles.chips]}
      >
        {children}
      </View>
    </View>
  );
};

const useStyles = themed((colors) =>
  StyleSheet.create({
    group: { gap: spacing.sm + spacing.xs, marginBottom: spacing.sm },
    titledGroup: { marginTop: spacing.sm },
    help: { ...typography.meta, marginTop: spacing.xs, color: colors.textSecondary },
    options: { gap: spacing.sm },
    chips: { flexDirection: 'row', flexWrap: 'wrap' },
  }),
);
