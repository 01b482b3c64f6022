import { StyleSheet } from 'react-native';
import type { Measurement } from '../../../../api/progress/measurements';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Button } from '../../../../ui/buttons/Button';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { BottomSheet } from '../../../../ui/dialogs/BottomSheet';
import { useLastNonNull } from '../../../../ui/dialogs/useLastNonNull';
import { SegmentedControl } from '../../../../ui/fields/SegmentedControl';
import { Text } from '../../../../ui/text/Text';
import { radius, spacing, themed, touch, typography } from '../../../../ui/theme/theme';
import type { ComparePair } from '../comparePair';
import { tapeCount } from '../measurementParts';
import { measureDate, measureDateInYear } from '../measurementTexts';
import { type CompareSide, canStandOn } from './comparedPair';

type DateSheetProps = {
  /** The one that is being chosen; none while the sheet is closed. */
  side: CompareSide | null;
  onSide: (side: CompareSide | null) => void;
  /** Oldest first. */
  entries: Measurement[];
  pair: ComparePair;
  onChoose: (side: CompareSide, id: string) => void;
};

export function DateSheet({ side, onSide, entries, pair, onChoose }: DateSheetProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const shown = useLastNonNull(side) ?? 'from';
  const close = () => onSide(null);
  return (
    <BottomSheet
      visible={side !== null}
      onClose={close}
      title={translate('ui.progress.measurementCompare.changeDates')}
    >
      <SegmentedControl
        options={[
          {
            value: 'from',
            label: translate('ui.progress.measurementCompare.fromDate', {
              date: measureDate(pair.from.loggedAt, 'dm'),
            }),
          },
          {
            value: 'to',
            label: translate('ui.progress.measurementCompare.toDate', {
              date: measureDate(pair.to.loggedAt, 'dm'),
            }),
          },
        ]}
        value={shown}
        onChange={onSide}
      />
      {[...entries].reverse().map((entry) => {
        const isSelected = entry.id === pair[shown].id;
        const isDisabled = !canStandOn(shown, entry, pair);
        return (
          <PressSurface
            key={entry.id}
            selected={isSelected}
            disabled={isDisabled}
            onPress={() => onChoose(shown, entry.id)}
            radius={radius.md}
            ringOffset={-3}
            pressedOpacity={0.8}
            style={[styles.entry, isSelected && styles.selected, isDisabled && styles.disabled]}
            contentStyle={styles.entryContent}
          >
            <Text style={styles.date}>{measureDateInYear(entry.loggedAt, 'day')}</Text>
            <Text style={styles.parts}>
              {translate('ui.progress.measurementCompare.partsCount', { n: tapeCount(entry) })}
            </Text>
          </PressSurface>
        );
      })}
      <Button label={translate('ui.progress.measurementCompare.done')} onPress={close} />
    </BottomSheet>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    entry: { borderWidth: 1, borderColor: colors.border },
    selected: { borderColor: colors.accent, backgroundColor: colors.accentSoft },
    disabled: { opacity: 0.4 },
    entryContent: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: spacing.md,
      minHeight: touch.min,
      paddingHorizontal: spacing.md,
    },
    date: { ...typography.label, color: colors.textPrimary },
    parts: { ...typography.meta, color: colors.textSecondary },
  }),
);
