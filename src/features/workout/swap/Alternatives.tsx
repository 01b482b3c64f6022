import { StyleSheet, View } from 'react-native';
import type { Exercise } from '../../../api/training/exercises';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { exerciseWord } from '../../../lib/training/exerciseWords';
import type { SwapReason } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { Icon } from '../../../ui/Icon';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { ExerciseLine } from './ExerciseLine';
import { matchPercent, swapReasonCopy } from './exerciseMatch';

type ChoiceProps = {
  current: Exercise;
  reason: SwapReason;
  isSaving: boolean;
  onChoose: (exercise: Exercise) => void;
};

/** The best first; without a recommendation where none deserves one. */
type AlternativesProps = ChoiceProps & { alternatives: readonly Exercise[]; hasBest: boolean };

export function Alternatives({ alternatives, hasBest, ...choice }: AlternativesProps) {
  const { current, onChoose } = choice;
  const styles = useStyles();
  const translate = useTranslate();
  const [best] = alternatives;
  const others = hasBest ? alternatives.slice(1) : alternatives;
  return (
    <>
      {hasBest && best && <Recommendation {...choice} best={best} />}
      {hasBest && others.length > 0 && (
        <Heading>{translate('ui.train.exerciseSwap.otherAlternatives')}</Heading>
      )}
      {others.map((other) => (
        <Card key={other.id}>
          <ExerciseLine
            exercise={other}
            line={translate('ui.train.exerciseSwap.otherMatch', {
              percent: matchPercent(current, other),
              muscle: exerciseWord(other.muscleGroup),
              equipment: exerciseWord(other.equipment),
            })}
          >
            <Button
              variant="secondary"
              size="compact"
              label={translate('ui.train.exerciseSwap.select')}
              accessibilityLabel={translate('ui.train.exerciseSwap.swapToA11y', { name: other.name })}
              onPress={() => onChoose(other)}
            />
          </ExerciseLine>
        </Card>
      ))}
      <Text style={styles.note}>{translate('ui.train.exerciseSwap.matchExplainer')}</Text>
    </>
  );
}

function Recommendation({ current, best, reason, isSaving, onChoose }: ChoiceProps & { best: Exercise }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const tags = [
    best.muscleGroup === current.muscleGroup ? translate('ui.train.exerciseSwap.sameMuscleGroup') : '',
    best.equipment === current.equipment
      ? translate('ui.train.exerciseSwap.sameEquipment')
      : exerciseWord(best.equipment),
    exerciseWord(best.difficulty),
  ].filter(Boolean);
  return (
    <>
      <View style={styles.label}>
        <Icon name="sparkles" size={16} color={colors.accentText} />
        <Text style={styles.labelText}>
          {translate('ui.train.exerciseSwap.recommendationLabel', { brand: BRAND_NAME.toUpperCase() })}
        </Text>
      </View>
      <Card style={styles.best}>
        <View style={styles.top}>
          <Heading size="h2" style={styles.name}>
            {best.name}
          </Heading>
          <View style={styles.badge}>
            <Text style={styles.badgeText}>
              {translate('ui.train.exerciseSwap.matchBadge', { percent: matchPercent(current, best) })}
            </Text>
          </View>
        </View>
        <Text style={styles.text}>{swapReasonCopy(current, best, reason, translate)}</Text>
        <View style={styles.tags}>
          {tags.map((tag) => (
            <View key={tag} style={styles.tag}>
              <Text style={styles.tagText}>{tag}</Text>
            </View>
          ))}
        </View>
        <Button
          label={translate('ui.train.exerciseSwap.selectAlternative', { brand: BRAND_NAME })}
          loading={isSaving}
          disabled={isSaving}
          onPress={() => onChoose(best)}
        />
      </Card>
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    label: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    labelText: { fontFamily: fonts.bodySemi, fontSize: 13, letterSpacing: 1, color: colors.accentText },
    best: { gap: 12, borderWidth: 1, borderColor: colors.accent },
    // Large text puts the badge below the name.
    top: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: spacing.sm },
    name: { flex: 1, minWidth: '60%' },
    badge: {
      paddingHorizontal: 10,
      paddingVertical: 4,
      borderRadius: radius.pill,
      backgroundColor: colors.accentSoft,
    },
    badgeText: { fontFamily: fonts.bodySemi, fontSize: 13, color: colors.accentText },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
    tag: {
      paddingHorizontal: 10,
      paddingVertical: 4,
      borderRadius: radius.sm,
      backgroundColor: colors.surfaceContainerHighest,
    },
    tagText: { ...typography.meta, color: colors.textPrimary },
    note: { ...typography.meta, color: colors.textSecondary },
  }),
);
