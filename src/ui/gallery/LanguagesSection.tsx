import { StyleSheet, View } from 'react-native';
import { BRAND_NAME } from '../../lib/brand';
import { Button } from '../buttons/Button';
import { Eyebrow } from '../cards/Eyebrow';
import { BarChart } from '../charts/BarChart';
import { Chip } from '../fields/Chip';
import { TextField } from '../fields/TextField';
import { Text } from '../text/Text';
import { spacing, typography } from '../theme/theme';
import { languageSamples } from './languageSamples';
import { Sample, SampleRow } from './Sample';

const ignore = () => {};

export function LanguagesSection() {
  return Object.entries(languageSamples).map(([name, sample]) => (
    <Sample key={name} name={name}>
      <View style={styles.texts}>
        <Eyebrow>{sample.eyebrow}</Eyebrow>
        <Text role="heading" numberOfLines={1} style={typography.h2}>{`${BRAND_NAME}: ${sample.title}`}</Text>
        <Text numberOfLines={2} style={typography.bodySmall}>
          {sample.advice}
        </Text>
      </View>
      <SampleRow>
        <Button label={sample.action} onPress={ignore} />
        <Chip label={sample.choice} selected onPress={ignore} />
      </SampleRow>
      <TextField label={sample.choice} value={sample.title} onChangeText={ignore} />
      <BarChart
        data={sample.days.map((label, index) => ({ label, value: 12 - 3 * index }))}
        width={288}
        height={100}
        accessibilityLabel={sample.title}
      />
    </Sample>
  ));
}

const styles = StyleSheet.create({ texts: { gap: spacing.xs } });
