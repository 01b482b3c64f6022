import { StyleSheet, View } from 'react-native';
import type { ProfessionalOffering } from '../../../../api/coaching/professionals';
import { useTranslate } from '../../../../i18n/useTranslate';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { Text } from '../../../../ui/text/Text';
import { useTextScale } from '../../../../ui/theme/textScale';
import { fonts, radius, spacing, themed, typography } from '../../../../ui/theme/theme';
import { feeOf, serviceName } from '../../page/serviceTexts';

type OfferingTilesProps = {
  offerings: ProfessionalOffering[];
  chosen: ProfessionalOffering | undefined;
  onChoose: (id: string) => void;
};

/** About three to a row. */
const TILE_WIDTH = 102;

export function OfferingTiles({ offerings, chosen, onChoose }: OfferingTilesProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const flexBasis = TILE_WIDTH * useTextScale();
  return (
    <View role="radiogroup" aria-label={translate('coaching.request.chooseService')} style={styles.tiles}>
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
            style={[styles.tile, { flexBasis }, selected && styles.chosen]}
            contentStyle={styles.content}
          >
            <Text style={styles.name}>{service}</Text>
            <Text style={styles.fee}>{fee}</Text>
            <Text style={styles.minutes}>{translate('ui.coaching.requestCoach.minutes', { minutes })}</Text>
          </PressSurface>
        );
      })}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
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
