import { ScrollView, StyleSheet, View } from 'react-native';
import { logMeal, type MealType } from '../../../api/nutrition/mealLogs';
import { translate as translateNow } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import type { BarcodePrefill } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { Pill } from '../../../ui/cards/Pill';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { Grid } from '../../../ui/layout/Grid';
import { useScreenFrame } from '../../../ui/screen/screenFrame';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { productName } from '../logging/form/mealForm';
import { useLogOnce } from '../useLogOnce';

type ProductSheetProps = {
  mealType: MealType;
  product: BarcodePrefill;
  onAdded: () => void;
  onEdit: () => void;
  onScanAgain: () => void;
};

const wholeFigures = ({ calories, proteinG, carbsG, fatG }: BarcodePrefill) => ({
  calories: Math.round(calories),
  proteinG: Math.round(proteinG),
  carbsG: Math.round(carbsG),
  fatG: Math.round(fatG),
});

const useAddProduct = ({ mealType, product, onAdded }: ProductSheetProps) => {
  const { log, isLogging } = useLogOnce({
    onSuccess: onAdded,
    onError: (error) =>
      showFailure(
        error,
        translateNow('ui.fuel.barcodeScanner.addErrorTitle'),
        translateNow('ui.fuel.barcodeScanner.connectionError'),
      ),
  });
  const meal = { mealType, name: productName(product), ...wholeFigures(product) };
  return { add: () => log({ ...meal, send: (key) => logMeal(meal, key) }), isAdding: isLogging };
};

/** A product that was found, with one serving or 100 g of it a tap away. */
export function ProductSheet(props: ProductSheetProps) {
  const { product, onEdit, onScanAgain } = props;
  const screenFrame = useScreenFrame();
  const styles = useStyles();
  const translate = useTranslate();
  const { add, isAdding } = useAddProduct(props);
  const { name, brand, servingSize, basis } = product;
  const about = [
    brand,
    servingSize && translate('ui.fuel.barcodeScanner.servingSize', { size: servingSize }),
  ].filter(Boolean);
  return (
    <ScrollView style={styles.sheet} contentContainerStyle={[screenFrame.column, styles.content]}>
      <View aria-hidden style={styles.grabber} />
      <Heading size="h2">{name}</Heading>
      <Text style={styles.text}>
        {about.join(' • ') || translate('ui.fuel.barcodeScanner.brandServingMissing')}
      </Text>
      <Pill label={translate('ui.fuel.barcodeScanner.sourceBadge')} />
      <ProductFigures product={product} />
      <Text style={styles.text}>
        {translate(
          basis === 'serving'
            ? 'ui.fuel.barcodeScanner.valuesNoteServing'
            : 'ui.fuel.barcodeScanner.valuesNote100g',
        )}
      </Text>
      <Button
        label={translate(isAdding ? 'ui.fuel.barcodeScanner.adding' : 'ui.fuel.barcodeScanner.addToMeal')}
        disabled={isAdding}
        onPress={add}
      />
      <View style={styles.links}>
        <Button variant="text" label={translate('ui.fuel.barcodeScanner.editDetails')} onPress={onEdit} />
        <Button variant="text" label={translate('ui.fuel.barcodeScanner.scanAgain')} onPress={onScanAgain} />
      </View>
    </ScrollView>
  );
}

function ProductFigures({ product }: { product: BarcodePrefill }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { calories, proteinG, carbsG, fatG } = wholeFigures(product);
  const grams = (value: number) => translate('ui.fuel.barcodeScanner.gramsValue', { value });
  const tiles = [
    {
      label: translate('ui.fuel.barcodeScanner.calories'),
      value: translate('ui.fuel.barcodeScanner.kcalValue', { value: calories }),
      color: colors.textPrimary,
    },
    {
      label: translate('ui.fuel.barcodeScanner.protein'),
      value: grams(proteinG),
      color: colors.successText,
    },
    { label: translate('ui.fuel.barcodeScanner.carbs'), value: grams(carbsG), color: colors.accentText },
    { label: translate('ui.fuel.barcodeScanner.fat'), value: grams(fatG), color: colors.warningText },
  ];
  return (
    <Grid tight inPairs minItemWidth={70}>
      {tiles.map(({ label, value, color }) => (
        <View key={label} style={styles.tile}>
          <Text style={styles.text}>{label}</Text>
          <Text style={[styles.figure, { color }]}>{value}</Text>
        </View>
      ))}
    </Grid>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    // Leaves the picture in sight, and scrolls where the text is large.
    sheet: {
      flexGrow: 0,
      maxHeight: '70%',
      borderTopLeftRadius: radius.sheet,
      borderTopRightRadius: radius.sheet,
      backgroundColor: colors.surfaceContainerLow,
    },
    content: { gap: 12, paddingTop: spacing.sm, paddingBottom: spacing.md },
    grabber: {
      alignSelf: 'center',
      width: 32,
      height: 4,
      borderRadius: 2,
      backgroundColor: colors.borderStrong,
    },
    text: { ...typography.meta, color: colors.textSecondary },
    tile: {
      flexGrow: 1,
      gap: 2,
      padding: 10,
      borderRadius: radius.md,
      backgroundColor: colors.surfaceHigh,
    },
    figure: { fontFamily: fonts.bodyBold, fontSize: 15, lineHeight: 22 },
    links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-around' },
  }),
);
