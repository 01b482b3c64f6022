import { StyleSheet } from 'react-native';
import type { ProfessionalOffering } from '../../../../api/coaching/professionals';
import { useTranslate } from '../../../../i18n/useTranslate';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { Grid } from '../../../../ui/layout/Grid';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, themed, typography } from '../../../../ui/theme/theme';
import { feeOf, serviceName } from '../../page/serviceTexts';

type OfferingTilesProps = {
  offerings: ProfessionalOffering[];
  chosen: ProfessionalOffering | undefined;
  onChoose: (id: string) => void;
};

export function OfferingTiles({ offerings, chosen, onChoose }: OfferingTilesProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <Grid minItemWidth={102} role="radiogroup" aria-label={translate('coaching.request.chooseService')}>
      {offerings.map((offering) => {
        const selected = offering === chosen;
        const service = serviceName(offering, translate);
        const fee = feeOf(offering, translate);
        const { durationMinutes: minutes } = offering;
        return (
          <PressSurface
            key={offering.id}
            role="radio"
            aria-label={translate('ui.coaching.requestCoach.offeringA11y', { service, minutes, fee })}
            selected={selected}
            onPress={() => onChoose(offering.id)}
            radius={radius.md}
            pressedOpacity={0.85}
            style={[styles.tile, selected && styles.chosen]}
            contentStyle={styles.content}
          >
            <Text style={styles.name}>{service}</Text>
            <Text style={styles.fee}>{fee}</Text>
            <Text style={styles.minutes}>{translate('ui.coaching.requestCoach.minutes', { minutes })}</Text>
          </PressSurface>
        );
      })}
    </Grid>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    tile: {
      flexGrow: 1,
      borderWidth: 1,
      borderColor: colors.border,
      backgroundColor: colors.surface,
    },
    chosen: { borderColor: colors.accent, backgroundColor: colors.secondaryContainer },
    content: { gap: 2, padding: 12 },
    name: { ...typography.meta, fontFamily: fonts.bodySemi, color: colors.textPrimary },
    fee: { ...typography.bodySmall, fontFamily: fonts.bodyBold, color: colors.accentText },
    minutes: { ...typography.meta, color: colors.textSecondary },
  }),
);
