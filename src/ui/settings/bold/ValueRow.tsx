import { StyleSheet } from 'react-native';
import { Text } from '../../text/Text';
import { fonts, useTheme } from '../../theme/theme';
import { RowFrame } from './RowFrame';
import { RowLines } from './RowLines';

type ValueRowProps = { title: string; subtitle?: string; value?: string; onPress?: () => void };

export function ValueRow({ title, subtitle, value, onPress }: ValueRowProps) {
  const { colors } = useTheme();
  return (
    <RowFrame label={value ? `${title}, ${value}` : title} onPress={onPress}>
      <RowLines
        title={title}
        subtitle={subtitle}
        end={value ? <Text style={[styles.value, { color: colors.accentText }]}>{value}</Text> : null}
      />
    </RowFrame>
  );
}

const styles = StyleSheet.create({
  value: { flexShrink: 1, fontFamily: fonts.bodyBold, fontSize: 13 },
});
