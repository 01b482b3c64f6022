import { StyleSheet, View } from 'react-native';
import type { CheckIn } from '../../../api/progress/checkIns';
import { useTranslate } from '../../../i18n/useTranslate';
import { Text } from '../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../ui/theme/theme';
import { MARKS } from './checkInForm';

/** The three marks of a check-in side by side. */
export function RatingSummary({ checkIn }: { checkIn: CheckIn }) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={styles.row}>
      {MARKS.map(({ mark, label }) => (
        <View key={mark} style={styles.mark}>
          <Text style={styles.value}>{`${checkIn[mark]}/5`}</Text>
          <Text style={styles.label}>{translate(label)}</Text>
        </View>
      ))}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.md, rowGap: spacing.sm },
    // As wide as its label: equal parts of a row would break long words.
    mark: { flexGrow: 1, maxWidth: '100%' },
    value: { fontFamily: fonts.bodyBold, fontSize: 18, lineHeight: 24, color: colors.textPrimary },
    label: { ...typography.meta, color: colors.textSecondary },
  }),
);
