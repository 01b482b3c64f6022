import { StyleSheet, View } from 'react-native';
import type { Exercise } from '../../../api/training/exercises';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { exerciseWord } from '../../../lib/training/exerciseWords';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { Text } from '../../../ui/text/Text';
import { restOfLine, spacing, themed, typography } from '../../../ui/theme/theme';

type AlternativeCardProps = { alternative: Exercise; onOpen: () => void };

export function AlternativeCard({ alternative, onOpen }: AlternativeCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { name, muscleGroup, equipment } = alternative;
  return (
    <Card style={styles.card}>
      <View style={styles.texts}>
        <Text style={styles.label}>
          {translate('ui.train.exerciseDetail.alternativeLabel', { brand: BRAND_NAME.toUpperCase() })}
        </Text>
        <Text style={styles.body}>
          {translate('ui.train.exerciseDetail.alternativeBody', {
            name,
            muscle: exerciseWord(muscleGroup).toLowerCase(),
            equipment: exerciseWord(equipment).toLowerCase(),
          })}
        </Text>
      </View>
      <Button
        variant="secondary"
        size="compact"
        label={translate('ui.train.exerciseDetail.view')}
        accessibilityLabel={translate('ui.train.exerciseDetail.viewA11y', { name })}
        onPress={onOpen}
      />
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.md },
    texts: { ...restOfLine, flexBasis: 180, gap: spacing.xs },
    label: { ...typography.caption, color: colors.accentText },
    body: { ...typography.bodySmall, color: colors.textPrimary },
  }),
);
