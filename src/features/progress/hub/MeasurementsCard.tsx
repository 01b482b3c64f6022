import { StyleSheet, View } from 'react-native';
import { type Measurement, measurementsQuery } from '../../../api/progress/measurements';
import { useTranslate } from '../../../i18n/useTranslate';
import { TextLink } from '../../../ui/buttons/TextLink';
import { Card } from '../../../ui/cards/Card';
import { Grid } from '../../../ui/layout/Grid';
import { QueryView } from '../../../ui/screen/QueryView';
import { Text } from '../../../ui/text/Text';
import { fonts, themed, typography } from '../../../ui/theme/theme';
import { useMeasureUnits } from '../../../ui/useMeasureUnits';
import { useProgressNavigation } from '../progressNavigation';
import { CardTop } from './CardTop';
import { tapeTiles } from './tapeTiles';

export function MeasurementsCard() {
  const styles = useStyles();
  const translate = useTranslate();
  const { navigate } = useProgressNavigation();
  return (
    <Card style={styles.card}>
      <CardTop title={translate('ui.more.progressOverview.measurements')}>
        <TextLink
          label={translate('ui.more.progressOverview.update')}
          spokenLabel={translate('ui.more.progressOverview.updateMeasurementsA11y')}
          onPress={() => navigate('LogMeasurement')}
        />
      </CardTop>
      <QueryView query={measurementsQuery()}>{(entries) => <Tiles entries={entries} />}</QueryView>
    </Card>
  );
}

function Tiles({ entries }: { entries: Measurement[] }) {
  const styles = useStyles();
  const translate = useTranslate();
  const units = useMeasureUnits();
  const tiles = tapeTiles(entries, units);
  if (!tiles.length) {
    return <Text style={styles.text}>{translate('ui.more.progressOverview.noMeasurements')}</Text>;
  }
  return (
    // Four in a row leave just the room that a "No change" needs.
    <Grid tight inPairs minItemWidth={62}>
      {tiles.map(({ label, length, change }) => (
        <View key={label}>
          <Text style={styles.label}>{translate(label)}</Text>
          <Text style={styles.length}>
            {length}
            <Text style={styles.unit}>{units.lenUnit}</Text>
          </Text>
          <Text style={styles.label}>{change}</Text>
        </View>
      ))}
    </Grid>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    label: { ...typography.meta, letterSpacing: 0, color: colors.textSecondary },
    length: { fontFamily: fonts.bodyBold, fontSize: 18, lineHeight: 26, color: colors.textPrimary },
    unit: { fontFamily: fonts.body, fontSize: 13, color: colors.textSecondary },
    text: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
