import { useState } from 'react';
import { Button } from '../buttons/Button';
import { ListRow } from '../cards/ListRow';
import { BottomSheet } from '../dialogs/BottomSheet';
import { ExerciseMenuSheet } from '../dialogs/ExerciseMenuSheet';
import { ReasoningSheet } from '../dialogs/ReasoningSheet';
import { useToast } from '../dialogs/ToastProvider';
import { TextField } from '../fields/TextField';
import { LearnMoreLink } from '../learnMore/LearnMoreLink';
import { spacing } from '../theme/theme';
import { useSampleText } from './Sample';

const nothing = () => {};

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
      <LearnMoreLink topic="warmups" />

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
