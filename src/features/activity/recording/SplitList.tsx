import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { SectionHeader } from '../../../ui/screen/SectionHeader';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../ui/theme/theme';
import { formatPace } from '../activityFormat';
import type { Recording } from './recording';
import { useRecording } from './useRecording';

/** The time of each kilometre, whatever unit the member reads distances in. */
export function SplitList({ recording }: { recording: Recording }) {
  const styles = useStyles();
  const translate = useTranslate();
  const splits = useRecording(recording, (state) => state.splits);
  return (
    <View style={styles.list}>
      <SectionHeader title={translate('ui.train.activityTracker.splits')} />
      {splits.length === 0 && (
        <Text style={styles.hint}>{translate('ui.train.activityTracker.firstSplitHint')}</Text>
      )}
      {splits.map((seconds, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: A kilometre is its number.
        <View key={index} style={styles.row}>
          <Text style={styles.name}>
            {translate('ui.train.activityTracker.splitKm', { number: index + 1 })}
          </Text>
          <Text style={styles.pace}>{formatPace(seconds)}</Text>
        </View>
      ))}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    list: { gap: spacing.sm },
    hint: { ...typography.bodySmall, color: colors.textMuted },
    row: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      gap: spacing.md,
      paddingVertical: 10,
      paddingHorizontal: spacing.md,
      borderWidth: 1,
      borderRadius: radius.md,
      borderColor: colors.infoBorder,
      backgroundColor: colors.infoSurface,
    },
    name: { fontFamily: fonts.bodySemi, fontSize: 15 },
    pace: { fontFamily: fonts.displayBold, fontSize: 16, fontVariant: ['tabular-nums'] },
  }),
);
