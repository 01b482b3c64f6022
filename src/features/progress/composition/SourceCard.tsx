import { StyleSheet, View } from 'react-native';
import type { BodyCompositionReport } from '../../../api/progress/progress';
import { useTranslate } from '../../../i18n/useTranslate';
import { Card } from '../../../ui/cards/Card';
import { Pill } from '../../../ui/cards/Pill';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { fonts, themed, typography, useTheme } from '../../../ui/theme/theme';
import { useMeasureUnits } from '../../../ui/useMeasureUnits';
import { compositionDate } from './compositionDate';

type SourceCardProps = Pick<BodyCompositionReport, 'scale'> & {
  /** Of the newest figure. */
  updatedAt: string | null;
};

/** Whether the figures come from a scale or from the member. */
export function SourceCard({ scale, updatedAt }: SourceCardProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { wt, wtUnit } = useMeasureUnits();
  const synced = scale && [
    translate('ui.progress.bodyComposition.syncedOn', { date: compositionDate(scale.lastSyncAt) }),
    scale.latestWeightKg !== null && `${wt(scale.latestWeightKg).toFixed(1)} ${wtUnit}`,
    scale.latestBodyFatPercent !== null &&
      translate('ui.progress.bodyComposition.percentFat', { value: scale.latestBodyFatPercent }),
  ];
  const entered = updatedAt
    ? translate('ui.progress.bodyComposition.lastUpdated', { date: compositionDate(updatedAt) })
    : translate('ui.progress.bodyComposition.nothingLoggedYet');
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <Icon
          name={scale ? 'refresh-cw' : 'pencil'}
          color={scale ? colors.successText : colors.textSecondary}
        />
        <View style={styles.lines}>
          <Text style={styles.name}>
            {scale?.deviceName ?? translate('ui.progress.bodyComposition.enteredByYou')}
          </Text>
          <Text style={styles.text}>{synced ? synced.filter(Boolean).join(' · ') : entered}</Text>
        </View>
        {scale ? (
          <Pill tone="success" label={translate('ui.progress.bodyComposition.syncedBadge')} />
        ) : (
          <Pill label={translate('ui.progress.bodyComposition.manualBadge')} />
        )}
      </View>
      {scale && <Text style={styles.text}>{translate('ui.progress.bodyComposition.scaleNote')}</Text>}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    lines: { flex: 1, minWidth: 0, gap: 2 },
    name: { fontFamily: fonts.bodySemi, fontSize: 15, lineHeight: 22, color: colors.textPrimary },
    text: { ...typography.meta, color: colors.textSecondary },
  }),
);
