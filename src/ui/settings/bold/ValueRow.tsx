import { StyleSheet, View } from 'react-native';
import { PressSurface } from '../../buttons/PressSurface';
import { spokenHint } from '../../buttons/spokenHint';
import { Text } from '../../text/Text';
import { fonts, radius, useTheme } from '../../theme/theme';
import { useWrappingEnd } from '../useWrappingEnd';
import { RowLines, rowStyles } from './RowLines';

export type ValueRowProps = { title: string; subtitle?: string; value?: string; onPress?: () => void };

export function ValueRow({ title, subtitle, value, onPress }: ValueRowProps) {
  const { colors } = useTheme();
  const wrappingEnd = useWrappingEnd();
  const label = value ? `${title}, ${value}` : title;
  const content = (
    <View style={wrappingEnd.row}>
      <RowLines title={title} subtitle={subtitle} />
      {value ? <Text style={[styles.value, { color: colors.accentText }]}>{value}</Text> : null}
    </View>
  );
  if (!onPress) {
    return (
      <View
        accessible
        {...spokenHint(subtitle)}
        aria-label={label}
        style={[rowStyles.row, rowStyles.content]}
      >
        {content}
      </View>
    );
  }
  return (
    <PressSurface
      role="button"
      aria-label={label}
      onPress={onPress}
      radius={radius.sm}
      ringOffset={-3}
      pressedOpacity={0.85}
      style={rowStyles.row}
      contentStyle={rowStyles.content}
    >
      {content}
    </PressSurface>
  );
}

const styles = StyleSheet.create({
  value: { flexShrink: 1, fontFamily: fonts.bodyBold, fontSize: 13 },
});
