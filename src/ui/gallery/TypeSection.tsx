import { StyleSheet, View } from 'react-native';
import { ICONS, Icon, type IconName } from '../Icon';
import { BrandMark } from '../marks/BrandMark';
import { Text } from '../text/Text';
import { radius, themed, typography, useTheme } from '../theme/theme';
import { Sample, SampleRow, useSampleText } from './Sample';

const ICON_NAMES = Object.keys(ICONS) as IconName[];
const SURFACES = ['background', 'surface', 'surfaceRaised', 'surfaceHigh', 'accentSoft', 'accent'] as const;

export function TypeSection() {
  const { colors } = useTheme();
  const styles = useStyles();
  const say = useSampleText();
  return (
    <>
      {Object.entries(typography).map(([name, style]) => (
        <Sample key={name} name={name}>
          <Text style={style}>{name === 'metricLarge' ? '1,284' : say('Morning run')}</Text>
        </Sample>
      ))}
      <Sample name="Surfaces">
        <SampleRow>
          {SURFACES.map((role) => (
            <View key={role} style={[styles.swatch, { backgroundColor: colors[role] }]} />
          ))}
        </SampleRow>
      </Sample>
      <Sample name="BrandMark">
        <SampleRow>
          <BrandMark />
          <BrandMark size={32} withName />
          <BrandMark size={56} withName nameSize={22} />
        </SampleRow>
      </Sample>
      <Sample name="Icon">
        <SampleRow>
          {ICON_NAMES.map((name) => (
            <Icon key={name} name={name} size={24} />
          ))}
        </SampleRow>
      </Sample>
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    swatch: {
      width: 40,
      height: 40,
      borderWidth: 1,
      borderColor: colors.outlineVariant,
      borderRadius: radius.sm,
    },
  }),
);
