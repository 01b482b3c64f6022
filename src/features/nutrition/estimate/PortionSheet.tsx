import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { FoodEstimateItem } from '../../../api/nutrition/foodEstimates';
import { useTranslate } from '../../../i18n/useTranslate';
import { PORTION_GUIDE } from '../../../lib/nutrition/portionGuide';
import type { PortionUnit } from '../../../lib/nutrition/portionUnits';
import { Button } from '../../../ui/buttons/Button';
import { IconButton } from '../../../ui/buttons/IconButton';
import { useRepeatWhileHeld } from '../../../ui/buttons/useRepeatWhileHeld';
import { BottomSheet } from '../../../ui/dialogs/BottomSheet';
import { useLastNonNull } from '../../../ui/dialogs/useLastNonNull';
import { spokenLabelProps } from '../../../ui/text/spokenLabelProps';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import { AmountPill } from '../AmountPill';
import {
  asUnit,
  convertAmount,
  formatAmount,
  isSameAmount,
  type Portion,
  portionText,
  quickAmounts,
  rescale,
  stepFor,
  unitLabel,
  unitOptions,
} from './portions';
import type { ReviewedFood } from './reviewedFoods';

type PortionSheetProps = {
  /** As it was estimated, and in the portion chosen so far. The sheet is open as long as there is one. */
  food: Pick<ReviewedFood, 'item' | 'portion'> | null;
  onClose: () => void;
  onApply: (portion: Portion) => void;
};

export function PortionSheet({ food, onClose, onApply }: PortionSheetProps) {
  const shown = useLastNonNull(food);
  return (
    <BottomSheet
      visible={food !== null}
      title={shown?.item.name ?? ''}
      closeIcon
      onClose={onClose}
      scroll={false}
    >
      {shown && <PortionForm {...shown} onApply={onApply} />}
    </BottomSheet>
  );
}

type PortionFormProps = NonNullable<PortionSheetProps['food']> & Pick<PortionSheetProps, 'onApply'>;

function PortionForm({ item, portion: chosen, onApply }: PortionFormProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const [{ amount, unit }, setPortion] = useState<{ amount: number; unit: PortionUnit }>({
    amount: chosen.amount,
    unit: asUnit(chosen.unit),
  });
  const preview = rescale(item, { amount, unit });
  const portion = portionText(amount, unit);
  const step = stepFor(unit);
  const setAmount = (next: number) => setPortion({ unit, amount: next });
  // An amount between two steps goes to one of them.
  const stepped = (by: number) => Math.max(step, Math.round((amount + by) / step) * step);
  const less = useRepeatWhileHeld(() => setAmount(stepped(-step)));
  const more = useRepeatWhileHeld(() => setAmount(stepped(step)));
  return (
    <>
      <ScrollView style={styles.body} contentContainerStyle={styles.content}>
        <Text style={styles.caption}>{translate('ui.components.portionSheet.portion')}</Text>
        <View style={styles.choices}>
          {unitOptions(item).map((option) => (
            <AmountPill
              key={option}
              label={unitLabel(option)}
              selected={option === unit}
              onPress={() => setPortion({ unit: option, amount: convertAmount(item, option, preview.grams) })}
            />
          ))}
        </View>
        <View style={styles.stepper}>
          <IconButton
            icon="minus"
            size={touch.min}
            accessibilityLabel={translate('ui.components.portionSheet.less')}
            {...less}
          />
          <View
            accessible
            aria-live="polite"
            {...spokenLabelProps(
              translate('ui.components.portionSheet.amountA11y', { portion, grams: preview.grams }),
              '',
            )}
            style={styles.amount}
          >
            <Text style={styles.amountText}>{portion}</Text>
            {unit !== 'g' && unit !== 'ml' && (
              <Text style={styles.small}>
                {translate('ui.components.portionSheet.aboutGrams', { grams: preview.grams })}
              </Text>
            )}
          </View>
          <IconButton
            icon="plus"
            variant="accent"
            size={touch.min}
            accessibilityLabel={translate('ui.components.portionSheet.more')}
            {...more}
          />
        </View>
        <View style={[styles.choices, styles.centred]}>
          {quickAmounts(unit).map((quick) => (
            <AmountPill
              key={quick}
              label={formatAmount(quick, unit)}
              spokenLabel={portionText(quick, unit)}
              selected={isSameAmount(quick, amount)}
              onPress={() => setAmount(quick)}
            />
          ))}
        </View>
        <PortionFigures portion={portion} item={preview} />
        <PortionGuide />
      </ScrollView>
      {/* In sight at any text size. */}
      <View style={styles.footer}>
        <Button
          label={translate('ui.components.portionSheet.useButton')}
          onPress={() => onApply({ amount, unit })}
        />
      </View>
    </>
  );
}

function PortionFigures({ portion, item }: { portion: string; item: FoodEstimateItem }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const tiles = [
    {
      label: translate('ui.components.portionSheet.kcal'),
      value: String(item.calories),
      color: colors.textPrimary,
    },
    {
      label: translate('ui.components.portionSheet.protein'),
      value: `${item.proteinG} g`,
      color: colors.accentText,
    },
    {
      label: translate('ui.components.portionSheet.carbs'),
      value: `${item.carbsG} g`,
      color: colors.successText,
    },
    {
      label: translate('ui.components.portionSheet.fat'),
      value: `${item.fatG} g`,
      color: colors.warningText,
    },
  ];
  return (
    <View style={styles.figures}>
      <Text style={styles.small}>{translate('ui.components.portionSheet.forPortion', { portion })}</Text>
      <View style={styles.tiles}>
        {tiles.map(({ label, value, color }) => (
          <View key={label} style={styles.tile}>
            <Text style={[styles.figure, { color }]}>{value}</Text>
            <Text style={styles.small}>{label}</Text>
          </View>
        ))}
      </View>
      <Text style={styles.small}>{translate('ui.components.portionSheet.estimateNote')}</Text>
    </View>
  );
}

function PortionGuide() {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={styles.guide}>
      <Text role="heading" aria-level={3} style={styles.caption}>
        {translate('ui.components.portionSheet.guideTitle')}
      </Text>
      {PORTION_GUIDE.map(({ labelKey, value }) => (
        <View key={labelKey} style={styles.guideRow}>
          <Text style={styles.guideLabel}>{translate(labelKey)}</Text>
          <Text style={styles.small}>{value}</Text>
        </View>
      ))}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    body: { flexGrow: 0, flexShrink: 1 },
    content: { gap: spacing.md, paddingHorizontal: spacing.md, paddingBottom: spacing.md },
    footer: { paddingHorizontal: spacing.md, paddingVertical: 12 },
    caption: { ...typography.label, color: colors.textSecondary },
    choices: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
    centred: { justifyContent: 'center' },
    stepper: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.md },
    amount: { flexShrink: 1, minWidth: 140, alignItems: 'center' },
    amountText: { ...typography.h1, color: colors.textPrimary, textAlign: 'center' },
    small: { ...typography.meta, color: colors.textSecondary },
    figures: { gap: spacing.sm, padding: 12, borderRadius: radius.md, backgroundColor: colors.surfaceHigh },
    tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    tile: { flexGrow: 1, flexBasis: 64, alignItems: 'center' },
    figure: { fontFamily: fonts.bodyBold, fontSize: 17, lineHeight: 24 },
    guide: { gap: spacing.sm },
    guideRow: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.md },
    guideLabel: { ...typography.bodySmall, flexShrink: 1, color: colors.textPrimary },
  }),
);
