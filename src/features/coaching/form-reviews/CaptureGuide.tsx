import { StyleSheet, View } from 'react-native';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { Card } from '../../../ui/cards/Card';
import { Icon } from '../../../ui/Icon';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';

const ROWS: { labelKey: TextKey; valueKey: TextKey }[] = [
  {
    labelKey: 'ui.train.formAnalysis.rowPositionLabel',
    valueKey: 'ui.train.formAnalysis.rowPositionValue',
  },
  { labelKey: 'ui.train.formAnalysis.rowFrameLabel', valueKey: 'ui.train.formAnalysis.rowFrameValue' },
  { labelKey: 'ui.train.formAnalysis.rowSpaceLabel', valueKey: 'ui.train.formAnalysis.rowSpaceValue' },
];

/** How to set the phone up. The picture only looks like a camera's. */
export function CaptureGuide() {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <>
      <View style={styles.frame}>
        <View style={styles.icons}>
          <Icon name="camera-off" size={28} color={colors.textMuted} />
          <Icon name="user" size={72} strokeWidth={1} color={colors.textMuted} />
        </View>
        <Text style={styles.caption}>{translate('ui.train.formAnalysis.framingGuide')}</Text>
      </View>
      <Heading>{translate('ui.train.formAnalysis.beforeCapture')}</Heading>
      <Card style={styles.card}>
        {ROWS.map(({ labelKey, valueKey }) => (
          <View key={labelKey} style={styles.row}>
            <Text style={styles.label}>{translate(labelKey)}</Text>
            <Text style={styles.value}>{translate(valueKey)}</Text>
          </View>
        ))}
      </Card>
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    frame: {
      alignItems: 'center',
      gap: spacing.sm,
      padding: spacing.lg,
      borderWidth: 1,
      borderStyle: 'dashed',
      borderRadius: radius.card,
      borderColor: colors.borderStrong,
    },
    icons: { alignItems: 'center', gap: spacing.xs },
    caption: { ...typography.meta, textAlign: 'center', color: colors.textMuted },
    card: { gap: spacing.sm + spacing.xs },
    row: { flexDirection: 'row', gap: spacing.sm },
    label: { ...typography.label, width: '32%', color: colors.textSecondary },
    value: { ...typography.bodySmall, flex: 1, color: colors.textPrimary },
  }),
);
