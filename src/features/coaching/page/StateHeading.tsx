import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { announce } from '../../../platform/announcements';
import { Icon, type IconName } from '../../../ui/Icon';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, spacing, useTheme } from '../../../ui/theme/theme';
import { BodyText } from './BodyText';

type FlowLabelProps = { icon: IconName; label: string; tone?: 'accent' | 'muted' };

/** Where in the flow of a request the page stands. */
export function FlowLabel({ icon, label, tone = 'accent' }: FlowLabelProps) {
  const { colors } = useTheme();
  const color = tone === 'accent' ? colors.accentText : colors.textSecondary;
  return (
    <View style={styles.flow}>
      <Icon name={icon} size={18} color={color} />
      <Text style={[styles.flowText, { color }]}>{label}</Text>
    </View>
  );
}

type StateHeadingProps = Omit<FlowLabelProps, 'label'> & { flow: string; title: string; body?: string };

/** Also says the title, which mostly takes the place of another one while the member waits. */
export function StateHeading({ icon, flow, tone, title, body }: StateHeadingProps) {
  useEffect(() => announce(title), [title]);
  return (
    <View style={styles.heading}>
      <FlowLabel icon={icon} label={flow} tone={tone} />
      <Heading size="h1">{title}</Heading>
      {body ? <BodyText text={body} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { gap: spacing.sm },
  flow: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  flowText: { flexShrink: 1, fontFamily: fonts.bodySemi, fontSize: 12, lineHeight: 17, letterSpacing: 0.6 },
});
