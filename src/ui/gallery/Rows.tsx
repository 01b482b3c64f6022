import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Avatar } from '../Avatar';
import { BottomSheet } from '../BottomSheet';
import { Button } from '../Button';
import { ExerciseMenuSheet } from '../ExerciseMenuSheet';
import { Icon } from '../Icon';
import { ListRow } from '../ListRow';
import { Pill } from '../Pill';
import { ReasoningSheet } from '../ReasoningSheet';
import { SearchBar } from '../SearchBar';
import { SwipeToDismiss } from '../SwipeToDismiss';
import { Text } from '../Text';
import { TextField } from '../TextField';
import { useToast } from '../ToastProvider';
import { colors, spacing } from '../theme';
import { Sample, SampleRow, SampleScreen, useSampleText } from './Sample';

const nothing = () => {};
// A few bytes of picture, so that the gallery needs no network.
const PICTURE = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 8"><path fill="#e2725b" d="M0 0h8v8H0z"/><circle cx="4" cy="4" r="2.5" fill="#ffdad3"/></svg>',
)}`;

export function RowsSection() {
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
      <Sample name="Avatar">
        <SampleRow>
          <Avatar name="asha rao kumar" />
          <Avatar name="प्रिया" size={56} />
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

type SheetName = 'form' | 'long' | 'menu' | 'reasoning' | null;

export function SheetsSection() {
  const say = useSampleText();
  const toast = useToast();
  const [open, setOpen] = useState<SheetName>(null);
  const close = () => setOpen(null);
  return (
    <>
      <Button label="Sheet with a field" variant="secondary" onPress={() => setOpen('form')} />
      <Button label="Sheet that scrolls" variant="secondary" onPress={() => setOpen('long')} />
      <Button label="Action sheet" variant="secondary" onPress={() => setOpen('menu')} />
      <Button label="Reasoning sheet" variant="secondary" onPress={() => setOpen('reasoning')} />

      <BottomSheet visible={open === 'form'} onClose={close} title={say('Rename routine')} gap={spacing.md}>
        <TextField label={say('Name')} defaultValue={say('Monday strength')} />
        <Button label={say('Save')} onPress={close} />
      </BottomSheet>
      <BottomSheet visible={open === 'long'} onClose={close} title={say('Choose an exercise')} closeIcon>
        {Array.from({ length: 20 }, (_, index) => `${say('Exercise')} ${index + 1}`).map((title) => (
          <ListRow key={title} icon="dumbbell" title={title} onPress={close} />
        ))}
      </BottomSheet>
      <ExerciseMenuSheet
        visible={open === 'menu'}
        onClose={close}
        title={say('Barbell squat')}
        items={[
          { key: 'swap', icon: 'swap', label: say('Swap exercise'), onPress: () => toast.show('Swap') },
          { key: 'rest', icon: 'clock', label: say('Rest timer'), value: '1:30', onPress: nothing },
          { key: 'remove', icon: 'trash', label: say('Remove from workout'), onPress: nothing },
        ]}
        footnote={say('Changes count for this workout only.')}
      />
      <ReasoningSheet
        visible={open === 'reasoning'}
        onClose={close}
        intro={say('Every morning we look at how you slept and trained.')}
        rationale={[
          say('You trained your legs yesterday, so today is for your upper body.'),
          say('Your sleep was good: the session is as long as usual.'),
        ]}
        rows={[
          { label: say('Last session'), value: say('Legs, yesterday') },
          { label: say('Sleep'), value: say('7 hours 40 minutes') },
        ]}
        generatedAt="2026-03-12T05:30:00Z"
        action={{ label: say('Choose another workout'), onPress: nothing }}
        footnote={say('Based on the last seven days.')}
      />
    </>
  );
}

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
