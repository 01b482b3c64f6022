import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Chip } from '../../../ui/fields/Chip';
import { SectionHeader } from '../../../ui/screen/SectionHeader';
import { spacing } from '../../../ui/theme/theme';

type RecentSearchesProps = {
  recent: readonly string[];
  onChoose: (search: string) => void;
  onClear: () => void;
};

export function RecentSearches({ recent, onChoose, onClear }: RecentSearchesProps) {
  const translate = useTranslate();
  return (
    <View style={styles.section}>
      <SectionHeader
        title={translate('ui.today.search.recentSearches')}
        action={{
          label: translate('ui.today.search.clear'),
          spokenLabel: translate('ui.today.search.clearRecentA11y'),
          onPress: onClear,
        }}
      />
      <View style={styles.chips}>
        {recent.map((term) => (
          <Chip
            key={term}
            label={term}
            accessibilityLabel={translate('ui.today.search.searchAgainA11y', { term })}
            selected={false}
            onPress={() => onChoose(term)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: spacing.sm },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
