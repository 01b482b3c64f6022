import { useState } from 'react';
import { Chip } from '../fields/Chip';
import { SelectCard } from '../fields/SelectCard';
import { HorizontalScroll } from '../screen/HorizontalScroll';
import { Sample, SampleRow, useSampleText } from './Sample';

const nothing = () => {};

const GOALS = ['Build strength', 'Sleep better', 'Run five kilometres', 'Lose weight', 'Feel fit'];

export function ChoicesSection() {
  const say = useSampleText();
  const [chosen, setChosen] = useState(GOALS[0]);
  const [level, setLevel] = useState(0);
  return (
    <>
      {(['solid', 'outlined', 'danger'] as const).map((variant) => (
        <Sample key={variant} name={`Chip, ${variant}`}>
          <SampleRow>
            {GOALS.map((goal) => (
              <Chip
                key={goal}
                variant={variant}
                label={say(goal)}
                selected={goal === chosen}
                disabled={goal === 'Feel fit'}
                onPress={() => setChosen(goal)}
              />
            ))}
          </SampleRow>
        </Sample>
      ))}
      <Sample name="HorizontalScroll">
        <HorizontalScroll role="group" aria-label="Goals">
          {GOALS.map((goal) => (
            <Chip key={goal} label={say(goal)} selected={goal === chosen} onPress={() => setChosen(goal)} />
          ))}
        </HorizontalScroll>
      </Sample>
      <Sample name="SelectCard">
        {(['flower', 'flame', 'trophy'] as const).map((icon, index) => (
          <SelectCard
            key={icon}
            icon={icon}
            title={say(['New to training', 'Some experience', 'Experienced'][index]!)}
            subtitle={index === 1 ? undefined : say('You decide how often and how long.')}
            selected={level === index}
            onPress={() => setLevel(index)}
          />
        ))}
        <SelectCard title={say('Competition')} selected={false} disabled onPress={nothing} />
      </Sample>
    </>
  );
}
