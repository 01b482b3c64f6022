import { StyleSheet, View } from 'react-native';
import { type DataStream, dataStreamsQuery } from '../../../../api/health/deviceSync';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Card } from '../../../../ui/cards/Card';
import { QueryView } from '../../../../ui/screen/QueryView';
import { SkeletonCard } from '../../../../ui/screen/SkeletonCard';
import { Text } from '../../../../ui/text/Text';
import { useListLineLimit } from '../../../../ui/theme/textScale';
import { fonts, themed, typography, useTheme } from '../../../../ui/theme/theme';
import { useLocalDate } from '../../../../ui/time/useLocalDate';
import { formatStream, STREAM_LABELS, streamSub } from './streamTexts';

export function DataStreams() {
  const translate = useTranslate();
  // At midnight, what was today's no longer is.
  useLocalDate();
  return (
    <QueryView
      query={dataStreamsQuery()}
      errorMessage={translate('ui.recover.syncDashboard.streamsLoadError')}
      waiting={<SkeletonCard lines={4} />}
    >
      {(streams) => streams.map((stream) => <StreamRow key={stream.key} stream={stream} />)}
    </QueryView>
  );
}

function StreamRow({ stream }: { stream: DataStream }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const lines = useListLineLimit();
  const translate = useTranslate();
  const isFresh = !stream.stale && stream.source === 'device';
  const dot = stream.value === null ? colors.textMuted : isFresh ? colors.success : colors.warning;
  return (
    <Card variant="outlined" style={styles.row}>
      <View style={[styles.dot, { backgroundColor: dot }]} />
      <View style={styles.lines}>
        <Text style={styles.label}>{translate(STREAM_LABELS[stream.key])}</Text>
        <Text numberOfLines={lines} style={styles.sub}>
          {streamSub(stream, translate)}
        </Text>
      </View>
      <Text style={styles.value}>{formatStream(stream, translate)}</Text>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
    dot: { width: 8, height: 8, borderRadius: 4 },
    lines: { flex: 1 },
    label: { fontFamily: fonts.bodySemi, fontSize: 15, color: colors.textPrimary },
    sub: { ...typography.meta, color: colors.textMuted },
    value: { fontFamily: fonts.bodyBold, fontSize: 15, color: colors.textPrimary },
  }),
);
