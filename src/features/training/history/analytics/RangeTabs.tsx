import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { tabKeys } from '../../../../ui/fields/tabKeys';
import { FittedText } from '../../../../ui/text/FittedText';
import { fonts, radius, themed, touch } from '../../../../ui/theme/theme';
import { ANALYTICS_RANGES, type RangeChoice } from './analyticsRanges';

type RangeTabsProps = { range: RangeChoice; onChange: (range: RangeChoice) => void };

export function RangeTabs({ range, onChange }: RangeTabsProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View role="tablist" {...tabKeys} style={styles.row}>
      {ANALYTICS_RANGES.map((each) => {
        const selected = each.value === range.value;
        return (
          <PressSurface
            key={each.value}
            role="tab"
            aria-label={translate(each.longKey)}
            selected={selected}
            onPress={() => onChange(each)}
            hitSlop={{ top: PADDING, bottom: PADDING }}
            radius={radius.sm}
            ringOffset={0}
            pressedOpacity={0.8}
            style={[styles.tab, selected && styles.selectedTab]}
            contentStyle={styles.content}
          >
            <FittedText maxFontSizeMultiplier={1.1} style={[styles.label, selected && styles.selectedLabel]}>
              {translate(each.shortKey)}
            </FittedText>
          </PressSurface>
        );
      })}
    </View>
  );
}

const PADDING = 4;

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      padding: PADDING,
      borderRadius: radius.md,
      backgroundColor: colors.surface,
    },
    tab: { flex: 1, minHeight: touch.min - 2 * PADDING },
    selectedTab: { backgroundColor: colors.surfaceHigh },
    content: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 3 },
    label: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.textMuted },
    selectedLabel: { color: colors.textPrimary },
  }),
);
