import { StyleSheet, View } from 'react-native';
import type { TextKey } from '../../../../i18n/translate';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Button } from '../../../../ui/buttons/Button';
import { Card } from '../../../../ui/cards/Card';
import { BottomSheet } from '../../../../ui/dialogs/BottomSheet';
import { Grid } from '../../../../ui/layout/Grid';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../../ui/theme/theme';
import { FigmaArt } from '../figure/FigmaArt';
import { MEASURE_SVGS, type MeasureSvg } from '../figure/measureSvgs';
import { MEASUREMENT_PARTS, type PartKey } from '../measurementParts';

const HABITS: TextKey[] = [
  'ui.components.howToMeasureSheet.habitSameTime',
  'ui.components.howToMeasureSheet.habitRelaxed',
  'ui.components.howToMeasureSheet.habitTapeLevel',
];

type Site = { part: PartKey; title: TextKey; caption: TextKey; art: MeasureSvg };

const SITES: Site[] = [
  {
    part: 'chest',
    title: 'ui.components.howToMeasureSheet.chest',
    caption: 'ui.components.howToMeasureSheet.chestCaption',
    art: MEASURE_SVGS.miniChest,
  },
  {
    part: 'waist',
    title: 'ui.components.howToMeasureSheet.waist',
    caption: 'ui.components.howToMeasureSheet.waistCaption',
    art: MEASURE_SVGS.miniWaist,
  },
  {
    part: 'hips',
    title: 'ui.components.howToMeasureSheet.hips',
    caption: 'ui.components.howToMeasureSheet.hipsCaption',
    art: MEASURE_SVGS.miniHips,
  },
];

type HowToMeasureSheetProps = {
  visible: boolean;
  /** The part that the member asked about, if any. */
  focus: PartKey | null;
  onClose: () => void;
};

/** What makes two measurements comparable. */
export function HowToMeasureSheet({ visible, focus, onClose }: HowToMeasureSheetProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const other = focus && !SITES.some(({ part }) => part === focus) ? MEASUREMENT_PARTS[focus] : null;
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={translate('ui.components.howToMeasureSheet.title')}
      closeIcon
      gap={spacing.md}
    >
      <Text style={styles.intro}>{translate('ui.components.howToMeasureSheet.intro')}</Text>
      {HABITS.map((habit, index) => (
        <View key={habit} style={styles.habit}>
          <View style={styles.badge}>
            <Text maxFontSizeMultiplier={1.2} style={styles.number}>
              {index + 1}
            </Text>
          </View>
          <Text style={styles.habitText}>{translate(habit)}</Text>
        </View>
      ))}
      <Grid tight minItemWidth={68}>
        {SITES.map(({ part, title, caption, art }) => (
          <View
            key={part}
            accessible
            role="img"
            aria-label={`${translate(title)}: ${translate(caption)}`}
            style={[styles.site, part === focus && styles.inFocus]}
          >
            <FigmaArt drawing={art} />
            <Text style={styles.siteTitle}>{translate(title)}</Text>
            <Text style={styles.caption}>{translate(caption)}</Text>
          </View>
        ))}
      </Grid>
      {other && (
        <Card style={[styles.other, styles.inFocus]}>
          <Text style={styles.siteTitle}>{translate(other.site)}</Text>
          <Text style={styles.habitText}>{translate(other.tip)}</Text>
        </Card>
      )}
      <Button label={translate('ui.components.howToMeasureSheet.gotIt')} onPress={onClose} />
    </BottomSheet>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    intro: { ...typography.body, color: colors.textSecondary },
    habit: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    badge: {
      width: 28,
      height: 28,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
      backgroundColor: colors.accentSoft,
    },
    number: { fontFamily: fonts.bodySemi, fontSize: 13, color: colors.accentText },
    habitText: { ...typography.bodySmall, flexShrink: 1, color: colors.textPrimary },
    site: {
      flexGrow: 1,
      alignItems: 'center',
      gap: 2,
      paddingVertical: 12,
      paddingHorizontal: spacing.xs,
      borderWidth: 1,
      borderColor: colors.border,
      borderRadius: radius.card,
    },
    inFocus: { borderWidth: 1, borderColor: colors.accent },
    siteTitle: { fontFamily: fonts.bodySemi, fontSize: 14, lineHeight: 20, color: colors.textPrimary },
    caption: { ...typography.meta, textAlign: 'center', color: colors.textSecondary },
    other: { gap: 2 },
  }),
);
