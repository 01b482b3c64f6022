import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { onboardingProfileQuery } from '../../../../api/account/onboarding';
import type { Measurement } from '../../../../api/progress/measurements';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Button } from '../../../../ui/buttons/Button';
import { TextLink } from '../../../../ui/buttons/TextLink';
import { Card } from '../../../../ui/cards/Card';
import { useLastNonNull } from '../../../../ui/dialogs/useLastNonNull';
import { Text } from '../../../../ui/text/Text';
import { fonts, layout, spacing, themed, typography } from '../../../../ui/theme/theme';
import { useMeasureUnits } from '../../../../ui/useMeasureUnits';
import { type ComparePair, defaultComparePair } from '../comparePair';
import { MAP_SPOTS, type MapView } from '../figure/mapSpots';
import { MEASUREMENT_PARTS } from '../measurementParts';
import { measureDate, measureDateInYear } from '../measurementTexts';
import { PillChip } from '../PillChip';
import { ViewSwitch } from '../ViewSwitch';
import { BodyMap } from './BodyMap';
import { HowToMeasureSheet } from './HowToMeasureSheet';
import { MeasurementPartSheet } from './MeasurementPartSheet';
import { partChanges, topChanges } from './partChanges';
import { useMeasureSheets } from './useMeasureSheets';

type MeasuredBodyProps = {
  entries: Measurement[];
  onLog: () => void;
  onCompare: (pair: ComparePair) => void;
};

export function MeasuredBody({ entries, onLog, onCompare }: MeasuredBodyProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const units = useMeasureUnits();
  const { width } = useWindowDimensions();
  const { data: profile } = useQuery(onboardingProfileQuery());
  const [view, setView] = useState<MapView>('front');
  const sheets = useMeasureSheets();
  const howTo = useLastNonNull(sheets.howTo);

  const pair = useMemo(() => defaultComparePair(entries), [entries]);
  const changes = useMemo(() => partChanges(entries, pair?.from, units), [entries, pair, units]);
  const spots = MAP_SPOTS[view];
  const top = topChanges(spots, changes, units, translate);
  const firstNew = spots.find(({ key }) => changes[key]?.isNew);
  const [from, to] = pair ? [pair.from, pair.to].map(({ loggedAt }) => measureDate(loggedAt, 'day')) : [];
  return (
    <>
      <ViewSwitch texts="ui.more.measurementHistory" view={view} onChange={setView}>
        {pair && (
          <PillChip
            label={translate('ui.more.measurementHistory.compareChip', { from, to })}
            accessibilityLabel={translate('ui.more.measurementHistory.compareA11y', { from, to })}
            onPress={() => onCompare(pair)}
          />
        )}
      </ViewSwitch>
      <BodyMap
        width={Math.min(width, layout.maxContentWidth) - 2 * layout.screenPadding}
        view={view}
        changes={changes}
        onSelect={sheets.openPart}
      />
      {pair && top && (
        <Card style={styles.top}>
          <Text role="heading" aria-level={2} style={styles.since}>
            {translate('ui.more.measurementHistory.since', {
              date: measureDateInYear(pair.from.loggedAt, 'dm'),
            })}
          </Text>
          <Text style={styles.changes}>{top}</Text>
        </Card>
      )}
      <View style={styles.note}>
        <Text style={styles.noteText}>
          {firstNew
            ? translate('ui.more.measurementHistory.newPart', {
                part: translate(MEASUREMENT_PARTS[firstNew.key].label),
              })
            : translate('ui.more.measurementHistory.tapeNote')}
        </Text>
        <TextLink
          role="link"
          label={translate('ui.more.measurementHistory.learnMore')}
          onPress={() => sheets.showHowTo(null)}
        />
      </View>
      <Button label={translate('ui.more.measurementHistory.logNew')} onPress={onLog} />
      <MeasurementPartSheet
        part={sheets.part}
        entries={entries}
        since={pair?.from}
        heightCm={profile?.heightCm}
        onHowTo={sheets.showHowTo}
        onClose={sheets.closePart}
      />
      <HowToMeasureSheet
        visible={sheets.howTo !== null}
        focus={howTo?.focus ?? null}
        onClose={sheets.closeHowTo}
      />
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    top: { gap: spacing.xs },
    since: { ...typography.meta, color: colors.textSecondary },
    changes: { fontFamily: fonts.bodySemi, fontSize: 14, lineHeight: 20, color: colors.textPrimary },
    note: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 6 },
    noteText: { ...typography.meta, lineHeight: 20, color: colors.textSecondary },
  }),
);
