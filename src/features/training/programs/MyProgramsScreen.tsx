import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type MyProgramEntry, myProgramsQuery } from '../../../api/training/programs';
import { useTranslate } from '../../../i18n/useTranslate';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Pill } from '../../../ui/cards/Pill';
import { Icon } from '../../../ui/Icon';
import { EmptyState } from '../../../ui/screen/EmptyState';
import { PageSpinner } from '../../../ui/screen/PageSpinner';
import { QueryView } from '../../../ui/screen/QueryView';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import { ProgramCard } from './ProgramCard';
import { useStopProgram } from './useStopProgram';

type Props = NativeStackScreenProps<TrainRoutes, 'MyPrograms'>;

/** The programmes that the member follows or has finished. */
export function MyProgramsScreen({ navigation }: Props) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const browseMore = translate('ui.train.myPrograms.browseMore');
  return (
    <ScreenContainer title={translate('ui.train.myPrograms.title')} onBack={navigation.goBack}>
      <QueryView query={myProgramsQuery()} waiting={<PageSpinner belowHeader />}>
        {(entries) => <ProgramLists entries={entries} navigation={navigation} />}
      </QueryView>
      <PressSurface
        role="link"
        aria-label={browseMore}
        onPress={() => navigation.navigate('ProgramsMarketplace')}
        radius={radius.pill}
        pressedOpacity={0.7}
        style={styles.browse}
        contentStyle={styles.browseContent}
      >
        <Icon name="plus" size={18} color={colors.accentText} />
        <Text style={styles.browseLabel}>{browseMore}</Text>
      </PressSurface>
    </ScreenContainer>
  );
}

function ProgramLists({
  entries,
  navigation,
}: { entries: readonly MyProgramEntry[] } & Pick<Props, 'navigation'>) {
  const translate = useTranslate();
  const { askToStop } = useStopProgram();
  const active = entries.filter(({ status }) => status === 'active');
  const completed = entries.filter(({ status }) => status === 'completed');
  if (active.length + completed.length === 0) {
    return (
      <EmptyState
        title={translate('ui.train.myPrograms.emptyTitle')}
        subtitle={translate('ui.train.myPrograms.emptySubtitle')}
      />
    );
  }
  const drawCard = (entry: MyProgramEntry) => {
    const { id: programId, name } = entry.program;
    const isCompleted = entry.status === 'completed';
    return (
      <ProgramCard
        key={programId}
        entry={entry}
        onOpen={() =>
          navigation.navigate(isCompleted ? 'ProgramCompletion' : 'ProgramProgress', { programId })
        }
        onStop={() => askToStop({ id: programId, name, completed: isCompleted })}
      />
    );
  };
  return (
    <>
      <ProgramList
        title={translate('ui.train.myPrograms.activeSection')}
        none={translate('ui.train.myPrograms.noActive')}
      >
        {active.map(drawCard)}
      </ProgramList>
      <ProgramList
        title={translate('ui.train.myPrograms.completedSection')}
        none={translate('ui.train.myPrograms.noCompleted')}
      >
        {completed.map(drawCard)}
      </ProgramList>
    </>
  );
}

function ProgramList({ title, none, children }: { title: string; none: string; children: ReactNode[] }) {
  const styles = useStyles();
  return (
    <View style={styles.list}>
      <View style={styles.header}>
        <Heading size="section" style={styles.title}>
          {title}
        </Heading>
        <Pill label={String(children.length)} />
      </View>
      {children.length > 0 ? children : <Text style={styles.none}>{none}</Text>}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    list: { gap: 12 },
    header: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    title: { flexShrink: 1 },
    none: { ...typography.bodySmall, color: colors.textSecondary },
    browse: { alignSelf: 'center', minHeight: touch.min },
    browseContent: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 6,
      paddingHorizontal: spacing.lg,
    },
    browseLabel: { fontFamily: fonts.bodySemi, fontSize: 15, color: colors.accentText },
  }),
);
