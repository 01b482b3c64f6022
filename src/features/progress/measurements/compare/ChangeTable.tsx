import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { FittedText, type FittedTextProps } from '../../../../ui/text/FittedText';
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
        <Cell column={styles.part} style={styles.headText}>
          {translate('ui.progress.measurementCompare.part')}
        </Cell>
        {[pair.from, pair.to].map(({ id, loggedAt }) => (
          <Cell key={id} column={styles.value} style={styles.headText}>
            {measureDate(loggedAt, 'dm')}
          </Cell>
        ))}
        <Cell
          column={styles.change}
          maxFontSizeMultiplier={LARGEST_NAME}
          style={[styles.headText, styles.atEnd]}
        >
          {translate('ui.progress.measurementCompare.change')}
        </Cell>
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
            <Cell column={styles.value} style={styles.text}>
              {from}
            </Cell>
            <Cell column={styles.value} style={[styles.text, styles.now]}>
              {to}
            </Cell>
            <Cell column={styles.change} style={[styles.text, styles.now, styles.atEnd]}>
              {change}
            </Cell>
          </View>
        );
      })}
    </View>
  );
}

/** The column has its width by itself: a browser would shrink that of a text along with its letters. */
function Cell({ column, ...text }: FittedTextProps & { column: ViewStyle }) {
  return (
    <View style={column}>
      <FittedText {...text} />
    </View>
  );
}

/** The longest word still has room in its column. */
const LARGEST_NAME = 1.2;

const useStyles = themed((colors) =>
  StyleSheet.create({
    table: { borderRadius: radius.card, overflow: 'hidden', backgroundColor: colors.surface },
    line: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingHorizontal: 12 },
    head: { minHeight: 36, backgroundColor: colors.surfaceRaised },
    divided: { borderTopWidth: 1, borderColor: colors.border },
    part: { width: 96, flexShrink: 1, paddingRight: 4 },
    value: { width: 82, flexShrink: 1, paddingRight: 4 },
    // A change such as ↓10.5 has its room on the narrowest phone, too.
    change: { flex: 1, minWidth: 44 },
    atEnd: { textAlign: 'right' },
    headText: { fontFamily: fonts.bodySemi, fontSize: 12, lineHeight: 16, color: colors.textMuted },
    text: { fontFamily: fonts.body, fontSize: 13, lineHeight: 18, color: colors.textSecondary },
    now: { fontFamily: fonts.bodySemi, color: colors.textPrimary },
  }),
);
