import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import type { RecoverRoutes } from '../../../navigation/tabRoutes';
import { Card } from '../../../ui/cards/Card';
import { Chip } from '../../../ui/fields/Chip';
import { SearchBar } from '../../../ui/fields/SearchBar';
import { ActionButton } from '../../../ui/recover/ActionButton';
import { RecoverShell } from '../../../ui/recover/RecoverShell';
import { SectionLabel } from '../../../ui/recover/SectionLabel';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import type { YogaProgram } from './content/yogaPrograms';
import { PracticeArt } from './PracticeArt';
import { PracticeRow, PracticeText } from './PracticeRow';
import { findPractices, PRACTICE_FILTERS, type PracticeCard, type PracticeFilter } from './practiceCards';

export function YogaLibraryScreen({ navigation }: NativeStackScreenProps<RecoverRoutes, 'YogaLibrary'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const [search, setSearch] = useState('');
  const [filter, setFilter] = useState<PracticeFilter>('All');
  const { programs, featured, others } = findPractices(filter, search);

  const open = ({ opens }: Pick<PracticeCard, 'opens'>) => {
    if ('routineId' in opens) navigation.navigate('RoutineDetail', opens);
    else navigation.navigate('GuidedBreathing', opens);
  };

  return (
    <RecoverShell
      title={translate('ui.recover.yogaLibrary.title')}
      subtitle={translate('ui.recover.yogaLibrary.subtitle')}
      onBack={navigation.goBack}
    >
      <SearchBar
        value={search}
        onChangeText={setSearch}
        placeholder={translate('ui.recover.yogaLibrary.searchPlaceholder')}
      />
      <View style={styles.filters}>
        {PRACTICE_FILTERS.map((each) => (
          <Chip
            key={each}
            label={translate(`ui.recover.yogaLibrary.filter${each}`)}
            selected={each === filter}
            onPress={() => setFilter(each)}
          />
        ))}
      </View>
      {programs.length > 0 && <SectionLabel>{translate('ui.recover.yogaLibrary.programs')}</SectionLabel>}
      {programs.map((program) => (
        <ProgramRow
          key={program.id}
          program={program}
          onPress={() => navigation.navigate('YogaProgram', { programId: program.id })}
        />
      ))}
      {featured && (
        <>
          <SectionLabel>{translate('ui.recover.yogaLibrary.startGentle')}</SectionLabel>
          <Card style={styles.featured}>
            <PracticeArt height={150} icon={featured.icon} />
            <PracticeText {...featured} />
            <ActionButton
              label={translate('ui.recover.yogaLibrary.viewSession')}
              onPress={() => open(featured)}
            />
          </Card>
        </>
      )}
      {others.length > 0 && (
        <SectionLabel>
          {translate(featured ? 'ui.recover.yogaLibrary.moreWays' : 'ui.recover.yogaLibrary.practices')}
        </SectionLabel>
      )}
      {others.map(({ key, ...card }) => (
        <PracticeRow key={key} {...card} label={card.title} onPress={() => open(card)} />
      ))}
      {!featured && others.length === 0 && programs.length === 0 && (
        <Text style={styles.none}>{translate('ui.recover.yogaLibrary.noMatches')}</Text>
      )}
      <Text style={styles.note}>{translate('ui.content.recover.wellnessNote')}</Text>
    </RecoverShell>
  );
}

function ProgramRow({ program, onPress }: { program: YogaProgram; onPress: () => void }) {
  const translate = useTranslate();
  const { title, level, weeks, daysPerWeek, minutesLabel, description, reviewStatus } = program;
  const isDraft = reviewStatus === 'draft';
  return (
    <PracticeRow
      icon="flower"
      tag={translate(
        isDraft ? 'ui.recover.yogaLibrary.programTagDraft' : 'ui.recover.yogaLibrary.programTag',
        { level: level.toUpperCase() },
      )}
      title={title}
      meta={translate('ui.recover.yogaLibrary.programMeta', {
        weeks: weeks.length,
        days: daysPerWeek,
        minutes: minutesLabel,
      })}
      blurb={description}
      label={translate(
        isDraft ? 'ui.recover.yogaLibrary.programDraftA11y' : 'ui.recover.yogaLibrary.programA11y',
        { title, weeks: weeks.length },
      )}
      onPress={onPress}
    />
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    filters: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    featured: { gap: spacing.md },
    none: { ...typography.body, color: colors.textSecondary },
    note: { ...typography.meta, color: colors.textSecondary },
  }),
);
