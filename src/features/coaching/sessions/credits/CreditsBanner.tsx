import { StyleSheet } from 'react-native';
import type { SessionCredit } from '../../../../api/coaching/sessionCredits';
import { useTranslate } from '../../../../i18n/useTranslate';
import { formatRupees } from '../../../../lib/money';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../../ui/theme/theme';
import { formatDay } from '../../page/sessionFormats';

type CreditsBannerProps = {
  /** Those that can be used, one at least. */
  credits: readonly SessionCredit[];
  onPress: () => void;
};

export function CreditsBanner({ credits, onPress }: CreditsBannerProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const count = credits.length;
  const title = translate('bookingChanges.credits.banner', { count });
  const viewAll = translate('bookingChanges.credits.viewAll');
  const [earliest] = credits.map(({ expiresAt }) => expiresAt).sort();
  return (
    <PressSurface
      once
      aria-label={`${title}, ${viewAll}`}
      onPress={onPress}
      radius={radius.card}
      pressedOpacity={0.85}
      style={styles.banner}
      contentStyle={styles.content}
    >
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.text}>
        {translate('bookingChanges.credits.detail', {
          count,
          total: formatRupees(credits.reduce((sum, { amountCents }) => sum + amountCents, 0)),
          date: formatDay(earliest!),
        })}
      </Text>
      <Text style={styles.text}>{translate('bookingChanges.credits.hint')}</Text>
      <Text style={styles.title}>{`${viewAll} ›`}</Text>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    banner: { backgroundColor: colors.successSoft },
    content: { gap: spacing.xs, padding: spacing.md },
    title: { ...typography.bodySmall, fontFamily: fonts.bodySemi, color: colors.successText },
    text: { ...typography.meta, color: colors.successText },
  }),
);
