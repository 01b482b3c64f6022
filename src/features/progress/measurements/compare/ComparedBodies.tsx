import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Measurement } from '../../../../api/progress/measurements';
import { useTranslate } from '../../../../i18n/useTranslate';
import { TextLink } from '../../../../ui/buttons/TextLink';
import { Card } from '../../../../ui/cards/Card';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography } from '../../../../ui/theme/theme';
import type { ComparePair } from '../comparePair';
import { FigmaArt } from '../figure/FigmaArt';
import type { MapView } from '../figure/mapSpots';
import { MEASURE_SVGS } from '../figure/measureSvgs';
import { measureDateInYear } from '../measurementTexts';
import { PillChip } from '../PillChip';
import { ViewSwitch } from '../ViewSwitch';
import { ChangeTable } from './ChangeTable';
import type { CompareSide } from './comparedPair';
import { DateSheet } from './DateSheet';

type ComparedBodiesProps = {
  /** Those measured by tape, oldest first. */
  entries: Measurement[];
  pair: ComparePair;
  onChoose: (side: CompareSide, id: string) => void;
  onAddPhotos: () => void;
};

export function ComparedBodies({ entries, pair, onChoose, onAddPhotos }: ComparedBodiesProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const [view, setView] = useState<MapView>('front');
  const [side, setSide] = useState<CompareSide | null>(null);
  const { width, height } = MEASURE_SVGS.bodyPlain;
  return (
    <>
      <ViewSwitch texts="ui.progress.measurementCompare" view={view} onChange={setView}>
        <PillChip
          label={translate('ui.progress.measurementCompare.changeDates')}
          onPress={() => setSide('from')}
        />
      </ViewSwitch>
      <View style={styles.panels}>
        {[pair.from, pair.to].map((entry) => (
          <Card key={entry.id} style={styles.panel}>
            <Text style={[styles.date, entry === pair.to && styles.newer]}>
              {measureDateInYear(entry.loggedAt, 'day')}
            </Text>
            <FigmaArt
              drawing={MEASURE_SVGS[view === 'front' ? 'bodyPlain' : 'bodyBack']}
              width={width}
              height={height}
            />
          </Card>
        ))}
      </View>
      <ChangeTable pair={pair} view={view} />
      <View style={styles.photos}>
        <TextLink
          role="link"
          label={translate('ui.progress.measurementCompare.addPhotos')}
          onPress={onAddPhotos}
        />
        <Text style={styles.note}>{translate('ui.progress.measurementCompare.photosPrivate')}</Text>
      </View>
      <DateSheet side={side} onSide={setSide} entries={entries} pair={pair} onChoose={onChoose} />
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    panels: { flexDirection: 'row', gap: spacing.sm },
    panel: { flex: 1, alignItems: 'center', gap: spacing.sm, paddingVertical: 12 },
    date: { ...typography.label, textAlign: 'center', color: colors.textSecondary },
    newer: { color: colors.textPrimary },
    photos: { alignItems: 'center', gap: spacing.sm, paddingTop: spacing.sm },
    note: { ...typography.meta, textAlign: 'center', color: colors.textSecondary },
  }),
);
