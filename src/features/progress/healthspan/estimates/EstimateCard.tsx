import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FitnessInput, HealthspanStatus, HeartInput } from '../../../../api/progress/healthspan';
import type { TextKey } from '../../../../i18n/translate';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Card } from '../../../../ui/cards/Card';
import { DividedCard } from '../../../../ui/settings/DividedCard';
import { Text } from '../../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../../ui/theme/theme';
import { WayRow } from '../../WayRow';
import { useWays } from '../useWays';
import { missingInputs } from './missingInputs';

type EstimateCardProps = {
  status: HealthspanStatus;
  missing: readonly (FitnessInput | HeartInput)[];
  /** As in the profile. */
  sex: string | null;
  outOfRangeText: TextKey;
  missingText: TextKey;
  /** The estimate, where there is one. */
  children: ReactNode;
};

/** An estimate, or why there is none and what the member can do about it. */
export function EstimateCard(props: EstimateCardProps) {
  const { status, missing, sex, outOfRangeText, missingText, children } = props;
  const styles = useStyles();
  const translate = useTranslate();
  const go = useWays();
  if (children) return <Card style={styles.card}>{children}</Card>;
  if (status === 'out_of_range' || status === 'heart_condition') {
    const reason = status === 'out_of_range' ? outOfRangeText : 'ui.progress.healthspan.heartCondition';
    return (
      <Card>
        <Text style={styles.note}>{translate(reason)}</Text>
      </Card>
    );
  }
  const inputs = missingInputs(missing, sex);
  return (
    <Card style={styles.card}>
      {/* Also above no row at all: a newer server may ask for what this version can't name. */}
      {!inputs.some(({ isAnswered }) => isAnswered) && (
        <Text style={styles.note}>{translate(missingText)}</Text>
      )}
      <View style={styles.rows}>
        <DividedCard>
          {inputs.map(({ name, icon, label, way, isAnswered }) => (
            <WayRow
              key={name}
              icon={icon}
              title={translate(label)}
              spokenLabel={translate(label)}
              end={
                !isAnswered && <Text style={styles.add}>{translate('ui.progress.healthspan.addButton')}</Text>
              }
              onPress={() => go(way)}
            />
          ))}
        </DividedCard>
      </View>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    note: { ...typography.bodySmall, color: colors.textSecondary },
    // The rows reach the card's edges, as lists do.
    rows: { marginHorizontal: -spacing.md, marginBottom: -spacing.sm },
    add: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.accentText },
  }),
);
