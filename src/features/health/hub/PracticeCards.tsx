import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import type { RecoverRoutes } from '../../../navigation/tabRoutes';
import { Card } from '../../../ui/cards/Card';
import { ActionButton } from '../../../ui/recover/ActionButton';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { useLargeWords } from '../../../ui/theme/textScale';
import { radius, spacing, themed, typography } from '../../../ui/theme/theme';

const MOBILITY = { routineId: 'shoulder-hamstring-mobility' };

export function PracticeCards() {
  const translate = useTranslate();
  const { navigate } = useNavigation<NativeStackNavigationProp<RecoverRoutes>>();
  return (
    <>
      <ActionCard
        title={translate('ui.recover.recover.yogaTitle')}
        body={translate('ui.recover.recover.yogaBody')}
        tag={translate('ui.recover.recover.yogaTag')}
        first={[translate('ui.recover.recover.openLibrary'), () => navigate('YogaLibrary')]}
        second={[
          translate('ui.recover.recover.quickStart'),
          () => navigate('GuidedSession', { routineId: 'gentle-yoga' }),
        ]}
      />
      <ActionCard
        title={translate('ui.recover.recover.breathingTitle')}
        body={translate('ui.recover.recover.breathingBody')}
        tag={translate('ui.recover.recover.breathingTag')}
        first={[
          translate('ui.recover.recover.startSession'),
          () => navigate('GuidedBreathing', { patternId: 'easy', autoStart: true }),
        ]}
        second={[
          translate('ui.recover.recover.viewDetails'),
          () => navigate('GuidedBreathing', { patternId: 'easy' }),
        ]}
      />
      <ActionCard
        title={translate('ui.recover.recover.mobilityTitle')}
        body={translate('ui.recover.recover.mobilityBody')}
        tag={translate('ui.recover.recover.mobilityTag')}
        first={[translate('ui.recover.recover.startRoutine'), () => navigate('GuidedSession', MOBILITY)]}
        second={[translate('ui.recover.recover.viewSteps'), () => navigate('RoutineDetail', MOBILITY)]}
      />
    </>
  );
}

type Action = [label: string, onPress: () => void];
type ActionCardProps = { title: string; body: string; tag: string; first: Action; second: Action };

function ActionCard({ title, body, tag, first, second }: ActionCardProps) {
  const styles = useStyles();
  const isStacked = useLargeWords();
  return (
    <Card style={styles.card}>
      <View style={isStacked ? styles.stack : styles.top}>
        <View style={[styles.lines, !isStacked && styles.room]}>
          <Heading level={3}>{title}</Heading>
          <Text style={styles.body}>{body}</Text>
        </View>
        <View style={styles.tag}>
          <Text style={styles.tagLabel}>{tag}</Text>
        </View>
      </View>
      <View style={isStacked ? styles.stack : styles.buttons}>
        <ActionButton label={first[0]} onPress={first[1]} style={!isStacked && styles.first} />
        <ActionButton
          variant="dark"
          label={second[0]}
          onPress={second[1]}
          style={!isStacked && styles.second}
        />
      </View>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    top: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.sm },
    stack: { gap: spacing.sm },
    lines: { gap: 2 },
    room: { flex: 1 },
    body: { ...typography.meta, color: colors.textMuted },
    tag: {
      alignSelf: 'flex-start',
      paddingHorizontal: 10,
      paddingVertical: 2,
      borderWidth: 1,
      borderColor: colors.accent,
      borderRadius: radius.pill,
    },
    tagLabel: { ...typography.meta, color: colors.accentText },
    buttons: { flexDirection: 'row', gap: spacing.sm },
    first: { flex: 3 },
    second: { flex: 2 },
  }),
);
