import { FlatList, StyleSheet } from 'react-native';
import { ListRow } from '../cards/ListRow';
import { spacing } from '../theme/theme';
import { SampleScreen } from './Sample';

const nothing = () => {};

const THOUSAND = Array.from({ length: 1000 }, (_, index) => index + 1);

const MealRow = ({ item }: { item: number }) => (
  <ListRow
    icon="utensils"
    title={`Meal ${item}`}
    subtitle={`${200 + ((item * 37) % 500)} kcal`}
    onPress={nothing}
  />
);

/** What a long list costs can be felt, and measured, here. */
export function LongListSection() {
  return (
    <SampleScreen>
      <FlatList
        data={THOUSAND}
        keyExtractor={String}
        renderItem={MealRow}
        contentContainerStyle={styles.rows}
      />
    </SampleScreen>
  );
}

const styles = StyleSheet.create({ rows: { gap: spacing.sm } });
