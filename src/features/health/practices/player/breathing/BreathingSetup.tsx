import { StyleSheet, View } from 'react-native';
import type { Edge } from 'react-native-safe-area-context';
import { useTranslate } from '../../../../../i18n/useTranslate';
import { Card } from '../../../../../ui/cards/Card';
import { Chip } from '../../../../../ui/fields/Chip';
import { ActionButton } from '../../../../../ui/recover/ActionButton';
import { RecoverShell } from '../../../../../ui/recover/RecoverShell';
import { Heading } from '../../../../../ui/text/Heading';
import { Text } from '../../../../../ui/text/Text';
import { spacing, themed, typography } from '../../../../../ui/theme/theme';
import { BREATHING_DURATIONS_MIN, BREATHING_PATTERNS } from '../../content/breathingPatterns';
import type { Breathing } from './useBreathing';

const EDGES: readonly Edge[] = ['top', 'bottom'];

export function BreathingSetup({ breathing, onBack }: { breathing: Breathing; onBack: () => void }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { pattern, minutes } = breathing;
  return (
    <RecoverShell
      edges={EDGES}
      title={translate('ui.recover.guidedBreathing.setupTitle')}
      subtitle={translate('ui.recover.guidedBreathing.setupSubtitle')}
      onBack={onBack}
      footer={
        <ActionButton
          icon="play"
          label={translate('ui.recover.guidedBreathing.begin')}
          onPress={breathing.begin}
        />
      }
    >
      <Card style={styles.card}>
        <Text style={styles.caption}>{translate('ui.recover.guidedBreathing.patternLabel')}</Text>
        <View style={styles.chips}>
          {BREATHING_PATTERNS.map((each) => (
            <Chip
              key={each.id}
              label={each.shortName}
              selected={each === pattern}
              onPress={() => breathing.choosePattern(each.id)}
            />
          ))}
        </View>
        <View style={styles.about}>
          <Heading size="h2">{pattern.name}</Heading>
          <Text style={styles.text}>{pattern.description}</Text>
        </View>
        <Text style={styles.caption}>{translate('ui.recover.guidedBreathing.durationLabel')}</Text>
        <View style={styles.chips}>
          {BREATHING_DURATIONS_MIN.map((each) => (
            <Chip
              key={each}
              label={translate('ui.recover.guidedBreathing.minutesChip', { minutes: each })}
              selected={each === minutes}
              onPress={() => breathing.chooseMinutes(each)}
            />
          ))}
        </View>
      </Card>
      <Text style={styles.note}>{translate('ui.content.recover.breathingSafety')}</Text>
      <Text style={styles.note}>{translate('ui.content.recover.wellnessNote')}</Text>
    </RecoverShell>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.md },
    caption: { ...typography.caption, color: colors.textSecondary },
    chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    about: { gap: spacing.xs },
    text: { ...typography.body, color: colors.textSecondary },
    note: { ...typography.meta, color: colors.textSecondary },
  }),
);
