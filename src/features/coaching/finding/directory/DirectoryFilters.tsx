import { StyleSheet, View } from 'react-native';
import type { DirectoryChoice } from '../../../../api/coaching/professionals';
import { useTranslate } from '../../../../i18n/useTranslate';
import { languageName } from '../../../../lib/languageNames';
import { SPOKEN_LANGUAGES } from '../../../../lib/spokenLanguages';
import { Chip } from '../../../../ui/fields/Chip';
import { SearchBar } from '../../../../ui/fields/SearchBar';
import { HorizontalScroll } from '../../../../ui/screen/HorizontalScroll';
import { themed } from '../../../../ui/theme/theme';

const SERVICES = [
  ['all', 'ui.coaching.coachDiscovery.all'],
  ['fitness', 'ui.coaching.coachDiscovery.fitness'],
  ['nutrition', 'ui.coaching.coachDiscovery.nutrition'],
  ['combined', 'ui.coaching.coachDiscovery.fitnessPlusNutrition'],
] as const;
const GENDERS = [
  ['any', 'ui.coaching.coachDiscovery.any'],
  ['male', 'ui.coaching.coachDiscovery.male'],
  ['female', 'ui.coaching.coachDiscovery.female'],
] as const;
const SORTS = [
  ['experience', 'coaching.discovery.mostExperienced'],
  ['price', 'coaching.discovery.lowestPrice'],
] as const;

type DirectoryFiltersProps = {
  choice: DirectoryChoice;
  onChange: (change: Partial<DirectoryChoice>) => void;
};

export function DirectoryFilters({ choice, onChange }: DirectoryFiltersProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { search, service, gender, sort, language } = choice;
  return (
    <>
      <SearchBar
        placeholder={translate('coaching.discovery.search')}
        value={search}
        onChangeText={(text) => onChange({ search: text })}
      />
      <HorizontalScroll apart={0}>
        {SERVICES.map(([value, label]) => (
          <Chip
            key={value}
            label={translate(label)}
            selected={value === service}
            onPress={() => onChange({ service: value })}
          />
        ))}
      </HorizontalScroll>
      <HorizontalScroll apart={0}>
        {GENDERS.map(([value, label]) => (
          <Chip
            key={value}
            variant="outlined"
            label={translate(label)}
            selected={value === gender}
            onPress={() => onChange({ gender: value })}
          />
        ))}
        <View style={styles.divider} />
        {SORTS.map(([value, label]) => (
          <Chip
            key={value}
            variant="outlined"
            label={translate(label)}
            selected={value === sort}
            onPress={() => onChange({ sort: value })}
          />
        ))}
      </HorizontalScroll>
      <HorizontalScroll
        role="group"
        aria-label={translate('ui.coaching.coachDiscovery.languageA11y')}
        apart={0}
      >
        <Chip
          variant="outlined"
          label={translate('ui.coaching.coachDiscovery.anyLanguage')}
          selected={language === 'any'}
          onPress={() => onChange({ language: 'any' })}
        />
        {SPOKEN_LANGUAGES.map(({ code }) => (
          <Chip
            key={code}
            variant="outlined"
            label={languageName(code)}
            selected={code === language}
            onPress={() => onChange({ language: code })}
          />
        ))}
      </HorizontalScroll>
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({ divider: { width: 1, alignSelf: 'stretch', backgroundColor: colors.border } }),
);
