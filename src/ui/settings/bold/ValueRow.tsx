import { StyleSheet, View } from 'react-native';
import { PressSurface } from '../../buttons/PressSurface';
import { Text } from '../../text/Text';
import { useSpokenHint } from '../../text/useSpokenHint';
import { fonts, radius, useTheme } from '../../theme/theme';
import { useWrappingEnd } from '../useWrappingEnd';
import { RowLines, rowStyles } from './RowLines';

export type ValueRowProps = { title: string; subtitle?: string; value?: string; onPress?: () => void };

export function ValueRow({ title, subtitle, value, onPress }: ValueRowProps) {
  const { colors } = useTheme();
  const hint = useSpokenHint(subtitle);
  const wrappingEnd = useWrappingEnd();
  const label = value ? `${title}, ${value}` : title;
  const content = (
    <View style={wrappingEnd.row}>
      <RowLines title={title} subtitle={subtitle} hintLine={hint.line} />
      {value ? <Text style={[styles.value, { color: colors.accentText }]}>{value}</Text> : null}
    </View>
  );
  if (!onPress) {
    return (
      <View accessible {...hint.control} aria-label={label} style={[rowStyles.row, rowStyles.content]}>
        {content}
      </View>
    );
  }
  return (
    <PressSurface
      {...hint.control}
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
