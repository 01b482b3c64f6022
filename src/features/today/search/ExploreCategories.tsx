import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { TrendingWorkout } from '../../../api/training/workouts';
import { useTranslate } from '../../../i18n/useTranslate';
import { COACH_BROWSING_ENABLED } from '../../../lib/releaseFlags';
import { openInTab, openTab } from '../../../navigation/openInTab';
import { ListRow } from '../../../ui/cards/ListRow';
import { SectionHeader } from '../../../ui/screen/SectionHeader';
import { spacing, useTheme } from '../../../ui/theme/theme';

/** Ways to browse for whoever has nothing to type yet. */
export function ExploreCategories({ counts }: { counts?: TrendingWorkout['catalog'] }) {
  const { colors } = useTheme();
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  return (
    <View style={styles.section}>
      <SectionHeader title={translate('ui.today.search.exploreCategories')} />
      <ListRow
        icon="dumbbell"
        title={translate('ui.today.search.workouts')}
        subtitle={
          counts
            ? translate('ui.today.search.workoutsCount', { number: counts.workouts })
            : translate('ui.today.search.workoutsSubtitle')
        }
        onPress={() => dispatch(openTab('Train'))}
      />
      <ListRow
        icon="utensils"
        tint={colors.success}
        tintSoft={colors.successSoft}
        title={translate('ui.today.search.recipes')}
        subtitle={
          counts
            ? translate('ui.today.search.recipesCount', { number: counts.recipes })
            : translate('ui.today.search.recipesSubtitle')
        }
        onPress={() => dispatch(openInTab('Fuel', 'Recipes'))}
      />
      <ListRow
        icon="users"
        tint={colors.aiAccent}
        tintSoft={colors.aiAccentSoft}
        title={translate('ui.today.search.findCoach')}
        subtitle={translate('ui.today.search.findCoachSubtitle')}
        onPress={() =>
          dispatch(
            COACH_BROWSING_ENABLED
              ? openInTab('More', 'CoachDiscovery')
              : openInTab('More', 'RequestGuidance'),
          )
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: spacing.sm } });
