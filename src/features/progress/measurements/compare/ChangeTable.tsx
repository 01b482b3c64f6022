import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { FittedText } from '../../../../ui/text/FittedText';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, themed } from '../../../../ui/theme/theme';
import { useMeasureUnits } from '../../../../ui/useMeasureUnits';
import type { ComparePair } from '../comparePair';
import type { MapView } from '../figure/mapSpots';
import { measureDate } from '../measurementTexts';
import { comparedRows } from './compareRows';

/** Every part of a view, then and now. */
export function ChangeTable({ pair, view }: { pair: ComparePair; view: MapView }) {
  const styles = useStyles();
  const translate = useTranslate();
  const units = useMeasureUnits();
  return (
    <View style={styles.table}>
      <View style={[styles.line, styles.head]}>
        <FittedText style={[styles.headText, styles.part]}>
          {translate('ui.progress.measurementCompare.part')}
        </FittedText>
        {[pair.from, pair.to].map(({ id, loggedAt }) => (
          <FittedText key={id} style={[styles.headText, styles.value]}>
            {measureDate(loggedAt, 'dm')}
          </FittedText>
        ))}
        <FittedText maxFontSizeMultiplier={LARGEST_NAME} style={[styles.headText, styles.change]}>
          {translate('ui.progress.measurementCompare.change')}
        </FittedText>
      </View>
      {comparedRows(pair, view, units).map(({ label, from, to, change }, index) => {
        const spoken = { part: translate(label), from, to, unit: units.lenUnit };
        return (
          <View
            key={label}
            accessible
            role="img"
            aria-label={
              change
                ? translate('ui.progress.measurementCompare.rowA11yChange', {
                    ...spoken,
                    change: change === '—' ? translate('ui.progress.measurementCompare.changeNone') : change,
                  })
                : translate('ui.progress.measurementCompare.rowA11y', spoken)
            }
            style={[styles.line, index > 0 && styles.divided]}
          >
            <Text maxFontSizeMultiplier={LARGEST_NAME} style={[styles.text, styles.part]}>
              {translate(label)}
            </Text>
            <FittedText style={[styles.text, styles.value]}>{from}</FittedText>
            <FittedText style={[styles.text, styles.value, styles.now]}>{to}</FittedText>
            <FittedText style={[styles.text, styles.change, styles.now]}>{change}</FittedText>
          </View>
        );
      })}
    </View>
  );
}

/** The longest word still has room in its column. */
const LARGEST_NAME = 1.3;

const useStyles = themed((colors) =>
  StyleSheet.create({
    table: { borderRadius: radius.card, overflow: 'hidden', backgroundColor: colors.surface },
    // A change such as ↓10.5 has the 44 points that these paddings leave it on a narrow phone.
    line: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingHorizontal: 12 },
    head: { minHeight: 36, backgroundColor: colors.surfaceRaised },
    divided: { borderTopWidth: 1, borderColor: colors.border },
    // Margins, since a browser shrinks a text to its whole width.
    part: { width: 92, marginRight: 4 },
    value: { width: 78, marginRight: 4 },
    change: { flex: 1, textAlign: 'right' },
    headText: { fontFamily: fonts.bodySemi, fontSize: 12, lineHeight: 16, color: colors.textMuted },
    text: { fontFamily: fonts.body, fontSize: 13, lineHeight: 18, color: colors.textSecondary },
    now: { fontFamily: fonts.bodySemi, color: colors.textPrimary },
  }),
);
