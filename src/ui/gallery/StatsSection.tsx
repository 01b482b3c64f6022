import { StyleSheet, View } from 'react-native';
import { MetricValue } from '../cards/MetricValue';
import { StatTile } from '../cards/StatTile';
import { spacing, useTheme } from '../theme/theme';
import { Sample, useSampleText } from './Sample';

export function StatsSection() {
  const { colors } = useTheme();
  const say = useSampleText();
  return (
    <>
      <Sample name="MetricValue, large, medium and small">
        <MetricValue size="large" value="72.5" unit="kg" />
        <MetricValue value="72.5" unit="kg" />
        <MetricValue size="small" value="72.5" unit="kg" />
      </Sample>
      <Sample name="MetricValue, without a unit, own colour, spoken otherwise">
        <MetricValue value={0} />
        <MetricValue
          value="5:20"
          unit="/km"
          color={colors.accentText}
          accessibilityLabel="5 minutes 20 seconds per kilometre"
        />
      </Sample>
      <Sample name="MetricValue, in too little room">
        <View style={styles.narrow}>
          <MetricValue size="large" value="12,845" unit="kcal" />
        </View>
      </Sample>
      <Sample name="StatTile">
        <View style={styles.pair}>
          <StatTile icon="footprints" label={say('Steps')} value="8,240" delta="+12%" deltaTone="up" />
          <StatTile
            icon="flame"
            label={say('Calories')}
            value="412"
            unit="kcal"
            tint={colors.warning}
            tintSoft={colors.warningSoft}
            delta="−8%"
            deltaTone="down"
          />
        </View>
        <View style={styles.pair}>
          <StatTile
            icon="map-pin"
            label={say('Distance')}
            value="1,205.75"
            unit="kilometres"
            delta={say('about the same as in the week before')}
          />
          <StatTile icon="clock" label={say('Time')} value="0" />
        </View>
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  narrow: { width: 150 },
  pair: { flexDirection: 'row', gap: spacing.sm },
});
