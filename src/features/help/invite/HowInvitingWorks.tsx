import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Card } from '../../../ui/cards/Card';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { useTextScale } from '../../../ui/theme/textScale';
import { fonts, spacing, themed, typography } from '../../../ui/theme/theme';

const STEPS = [
  ['ui.more.referral.step1Title', 'ui.more.referral.step1Body'],
  ['ui.more.referral.step2Title', 'ui.more.referral.step2Body'],
] as const;

export function HowInvitingWorks() {
  const styles = useStyles();
  const translate = useTranslate();
  const size = 24 * useTextScale();
  return (
    <Card style={styles.card}>
      <Heading>{translate('ui.more.referral.howItWorks')}</Heading>
      {STEPS.map(([title, body], index) => (
        <View key={title} style={styles.step}>
          <View style={[styles.badge, { minWidth: size, height: size, borderRadius: size / 2 }]}>
            <Text style={styles.number}>{index + 1}</Text>
          </View>
          <View style={styles.words}>
            <Text style={styles.name}>{translate(title)}</Text>
            <Text style={styles.text}>{translate(body)}</Text>
          </View>
        </View>
      ))}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.md },
    step: { flexDirection: 'row', gap: spacing.md },
    badge: { alignItems: 'center', backgroundColor: colors.accent },
    number: { fontFamily: fonts.bodyBold, fontSize: 13, lineHeight: 24, color: colors.textOnAccent },
    words: { flex: 1 },
    name: { fontFamily: fonts.bodySemi, fontSize: 14, lineHeight: 20, color: colors.textPrimary },
    text: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
