import { StyleSheet, View } from 'react-native';
import { Text } from '../../text/Text';
import { fonts, useTheme } from '../../theme/theme';
import { useWrappingEnd } from '../useWrappingEnd';
import { RowFrame } from './RowFrame';
import { RowLines } from './RowLines';

export type ValueRowProps = { title: string; subtitle?: string; value?: string; onPress?: () => void };

export function ValueRow({ title, subtitle, value, onPress }: ValueRowProps) {
  const { colors } = useTheme();
  const wrappingEnd = useWrappingEnd();
  return (
    <RowFrame label={value ? `${title}, ${value}` : title} onPress={onPress}>
      <View style={wrappingEnd.row}>
        <RowLines title={title} subtitle={subtitle} />
        {value ? <Text style={[styles.value, { color: colors.accentText }]}>{value}</Text> : null}
      </View>
    </RowFrame>
  );
}

const styles = StyleSheet.create({
  value: { flexShrink: 1, fontFamily: fonts.bodyBold, fontSize: 13 },
});
