import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '../cards/Card';
import { ListRow } from '../cards/ListRow';
import { Pill } from '../cards/Pill';
import { SwipeToDismiss } from '../cards/SwipeToDismiss';
import { useToast } from '../dialogs/ToastProvider';
import { SearchBar } from '../fields/SearchBar';
import { Icon } from '../Icon';
import { Grid } from '../layout/Grid';
import { WrappingRow } from '../layout/WrappingRow';
import { Avatar } from '../marks/Avatar';
import { Text } from '../text/Text';
import { spacing, useTheme } from '../theme/theme';
import { Sample, SampleRow, useSampleText } from './Sample';

const nothing = () => {};
// A few bytes of picture, so that the gallery needs no network.
const PICTURE = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 8"><path fill="#e2725b" d="M0 0h8v8H0z"/><circle cx="4" cy="4" r="2.5" fill="#ffdad3"/></svg>',
)}`;

export function RowsSection() {
  const { colors } = useTheme();
  const say = useSampleText();
  const [query, setQuery] = useState('');
  return (
    <>
      <Sample name="ListRow">
        <ListRow
          icon="dumbbell"
          title={say('Upper body strength')}
          subtitle={say('45 minutes, 6 exercises')}
          onPress={nothing}
        />
        <ListRow icon="moon" title={say('Wind down before bed')} onPress={nothing} />
        <ListRow imageUrl={PICTURE} title={say('Masala oats')} subtitle="320 kcal" onPress={nothing} />
        <ListRow
          leading={<Text>12</Text>}
          title={say('March')}
          subtitle={say('Sessions this month')}
          right={<Pill tone="success" label={say('On track')} />}
        />
        <ListRow
          icon="heart"
          tint={colors.pink}
          tintSoft={colors.surfaceHigh}
          title={say('Resting heart rate')}
          subtitle={say('58 beats a minute')}
        />
        <ListRow title={say('Only a title')} onPress={nothing} right={null} />
      </Sample>
      <Sample name="SearchBar">
        <SearchBar value={query} onChangeText={setQuery} />
        <SearchBar
          value={query}
          onChangeText={setQuery}
          placeholder={say('Search exercises and recipes')}
          right={<Icon name="mic" size={18} color={colors.textSecondary} />}
        />
      </Sample>
      <Sample name="WrappingRow">
        <WrappingRow end={<Pill label={say('Skipped')} />}>
          <Text>{say('Evening medicine')}</Text>
          <Text>{say('At eight, after dinner')}</Text>
        </WrappingRow>
      </Sample>
      <Sample name="Grid">
        <Grid minItemWidth={100}>
          {['Training', 'Nutrition', 'Recovery'].map((name) => (
            <Card key={name} style={styles.tile}>
              <Text>{say(name)}</Text>
            </Card>
          ))}
        </Grid>
      </Sample>
      <Sample name="Avatar">
        <SampleRow>
          <Avatar name="asha rao kumar" />
          <Avatar name="Priya" size={56} />
          <Avatar uri={PICTURE} size={72} />
          <Avatar />
        </SampleRow>
      </Sample>
      <Sample name="SwipeToDismiss">
        <DismissibleRows />
      </Sample>
    </>
  );
}

const REMINDERS = ['Drink a glass of water', 'Stretch for five minutes', 'Log your lunch', 'This one fails'];

function DismissibleRows() {
  const say = useSampleText();
  const toast = useToast();
  const [reminders, setReminders] = useState(REMINDERS);
  const dismiss = async (reminder: string) => {
    if (reminder !== 'This one fails') return setReminders((all) => all.filter((each) => each !== reminder));
    toast.show('Could not dismiss it', 'error');
    throw new Error('refused');
  };
  return (
    <View style={styles.rows}>
      {reminders.map((reminder) => (
        <SwipeToDismiss
          key={reminder}
          dismissLabel={`Dismiss ${reminder}`}
          onDismiss={() => dismiss(reminder)}
        >
          <ListRow icon="bell" title={say(reminder)} onPress={() => toast.show(`Opened: ${reminder}`)} />
        </SwipeToDismiss>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ rows: { gap: spacing.sm }, tile: { flexGrow: 1 } });
