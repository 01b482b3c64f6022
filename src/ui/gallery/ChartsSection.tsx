import { BarChart } from '../charts/BarChart';
import { DonutChart } from '../charts/DonutChart';
import { LineChart } from '../charts/LineChart';
import { ProgressRing } from '../charts/ProgressRing';
import { Text } from '../text/Text';
import { typography, useTheme } from '../theme/theme';
import { Sample, SampleRow, useSampleText } from './Sample';

const series = (...points: [label: string, value: number][]) =>
  points.map(([label, value]) => ({ label, value }));

const steps = series(
  ['Mon', 8200],
  ['Tue', 6400],
  ['Wed', 0],
  ['Thu', 11300],
  ['Fri', 9100],
  ['Sat', 4300],
  ['Sun', 7600],
);
const weight = series(
  ['3 Mar', 72.4],
  ['10 Mar', 72.1],
  ['17 Mar', 71.2],
  ['24 Mar', 71.5],
  ['31 Mar', 70.8],
);
const WIDTH = 288;

export function ChartsSection() {
  const { colors } = useTheme();
  const say = useSampleText();
  return (
    <>
      <Sample name="BarChart, a day without steps">
        <BarChart data={steps} width={WIDTH} accessibilityLabel={say('Steps this week')} />
      </Sample>
      <Sample name="BarChart, few values, own colour">
        <BarChart
          data={series(['May', 12], ['June', 16], ['July', 9])}
          width={WIDTH}
          color={colors.dataProtein}
          accessibilityLabel={say('Sessions by month')}
        />
      </Sample>
      <Sample name="BarChart, values below zero">
        <BarChart
          data={series(['Week 1', -2], ['Week 2', 1], ['Week 3', 3])}
          width={WIDTH}
          accessibilityLabel={say('Change of load')}
        />
      </Sample>
      <Sample name="LineChart, from zero">
        <LineChart data={steps} width={WIDTH} accessibilityLabel={say('Steps this week')} />
      </Sample>
      <Sample name="LineChart, scale fitted to the values">
        <LineChart data={weight} width={WIDTH} fromZero={false} accessibilityLabel={say('Body weight')} />
      </Sample>
      <Sample name="LineChart, one value">
        <LineChart
          data={weight.slice(0, 1)}
          width={WIDTH}
          height={100}
          accessibilityLabel={say('Body weight')}
        />
      </Sample>
      <Sample name="DonutChart, with values, without, and small">
        <SampleRow>
          <DonutChart
            slices={[
              { label: 'Protein', value: 120, color: colors.dataProtein },
              { label: 'Carbs', value: 210, color: colors.dataCarbs },
              { label: 'Fat', value: 70, color: colors.dataFat },
            ]}
            centerLabel="2,150"
            accessibilityLabel={say('Energy by nutrient')}
          />
          <DonutChart slices={[]} centerLabel="0" accessibilityLabel={say('Energy by nutrient')} />
          <DonutChart
            size={64}
            strokeWidth={8}
            slices={[
              { label: 'Done', value: 3, color: colors.success },
              { label: 'Missed', value: 1, color: colors.warning },
            ]}
            accessibilityLabel={say('Doses this week')}
          />
        </SampleRow>
      </Sample>
      <Sample name="ProgressRing, 0, 5, 65 and 140 percent">
        <SampleRow>
          {[0, 0.05, 0.65, 1.4].map((progress) => (
            <ProgressRing key={progress} progress={progress}>
              <Text style={typography.h3}>{`${Math.round(progress * 100)}%`}</Text>
            </ProgressRing>
          ))}
          <ProgressRing progress={0.4} size={48} strokeWidth={5} color={colors.warning} />
        </SampleRow>
      </Sample>
    </>
  );
}
