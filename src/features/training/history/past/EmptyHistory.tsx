import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { type Program, programsQuery } from '../../../../api/training/programs';
import { useTranslate } from '../../../../i18n/useTranslate';
import { exerciseWord } from '../../../../lib/training/exerciseWords';
import type { TrainRoutes } from '../../../../navigation/tabRoutes';
import { Button } from '../../../../ui/buttons/Button';
import { TextLink } from '../../../../ui/buttons/TextLink';
import { Card } from '../../../../ui/cards/Card';
import { Eyebrow } from '../../../../ui/cards/Eyebrow';
import { Icon } from '../../../../ui/Icon';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { radius, spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';

/** Made for everybody, whatever they want and however they are. */
const STARTER = 'prog-quvera-gentle-start';

/** What a member sees who hasn't trained yet: ways to begin. */
export function EmptyHistory() {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { navigate } = useNavigation<NavigationProp<TrainRoutes>>();
  const starter = useQuery(programsQuery()).data?.find(({ id }) => id === STARTER);
  return (
    <View style={styles.column}>
      <View style={styles.tile}>
        <Icon name="dumbbell" size={40} color={colors.textOnAccent} />
      </View>
      <Heading size="h2" style={styles.title}>
        {translate('ui.train.workoutHistory.emptyTitle')}
      </Heading>
      <Text style={styles.text}>{translate('ui.train.workoutHistory.emptyBody')}</Text>
      <Button
        label={translate('ui.train.workoutHistory.findFirst')}
        onPress={() => navigate('ProgramsMarketplace')}
        style={styles.wide}
      />
      <TextLink
        label={translate('ui.train.workoutHistory.alreadyTrained')}
        onPress={() => navigate('Routines')}
      />
      {starter && (
        <StarterCard program={starter} onOpen={() => navigate('ProgramDetail', { programId: starter.id })} />
      )}
      <Text style={styles.footer}>{translate('ui.train.workoutHistory.emptyFooter')}</Text>
    </View>
  );
}

function StarterCard({ program, onOpen }: { program: Program; onOpen: () => void }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { name, description, durationWeeks: count, level } = program;
  return (
    <Card style={styles.card}>
      <Eyebrow>{translate('ui.train.workoutHistory.starterEyebrow')}</Eyebrow>
      <Text style={styles.name}>{name}</Text>
      <Text style={styles.meta}>
        {level
          ? translate('ui.train.workoutHistory.starterMetaLevel', {
              count,
              level: exerciseWord(level),
            })
          : translate('ui.train.workoutHistory.starterMeta', { count })}
      </Text>
      <Text numberOfLines={3} style={styles.description}>
        {description}
      </Text>
      <View style={styles.link}>
        <TextLink label={translate('ui.train.workoutHistory.viewProgram')} onPress={onOpen} />
      </View>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    column: { alignItems: 'center', gap: spacing.md, paddingTop: spacing.md },
    tile: {
      width: 84,
      height: 84,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.lg,
      backgroundColor: colors.accent,
    },
    title: { textAlign: 'center' },
    text: { ...typography.bodySmall, textAlign: 'center', color: colors.textSecondary },
    wide: { alignSelf: 'stretch' },
    card: { alignSelf: 'stretch', gap: spacing.xs, marginTop: spacing.sm },
    name: { ...typography.h3, color: colors.textPrimary },
    meta: { ...typography.meta, color: colors.textSecondary },
    description: { ...typography.bodySmall, color: colors.textSecondary },
    link: { alignSelf: 'flex-start', paddingTop: spacing.sm },
    footer: { ...typography.meta, textAlign: 'center', color: colors.textMuted },
  }),
);
