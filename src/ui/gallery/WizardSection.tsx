import { useState } from 'react';
import { CheckboxField } from '../fields/CheckboxField';
import { LevelCard } from '../fields/LevelCard';
import { OptionRow } from '../fields/OptionRow';
import { StepProgressBar } from '../screen/StepProgressBar';
import { WizardLayout } from '../screen/WizardLayout';
import { Text } from '../text/Text';
import { typography } from '../theme/theme';
import { Sample, SampleScreen, useSampleText } from './Sample';

const nothing = () => undefined;

export function WizardSection() {
  const say = useSampleText();
  const [chosen, setChosen] = useState('Running');
  const [checked, setChecked] = useState(true);
  const choice = (title: string) => ({
    title: say(title),
    selected: chosen === title,
    onPress: () => setChosen(title),
  });
  return (
    <>
      <Sample name="StepProgressBar">
        <StepProgressBar step={3} total={8} />
        <StepProgressBar
          step={1}
          total={3}
          caption={say('Your last period')}
          progress={0.8}
          showBrand={false}
        />
      </Sample>
      <Sample name="OptionRow">
        <OptionRow {...choice('Running')} icon="footprints" subtitle={say('Outdoors or on a treadmill')} />
        <OptionRow {...choice('Swimming')} icon="droplet" />
        <OptionRow {...choice('Cycling')} trailing="radio" subtitle={say('With or without hills')} />
        <OptionRow {...choice('Yoga')} trailing="checkbox" accessibilityRole="checkbox" dense />
      </Sample>
      <Sample name="LevelCard">
        <LevelCard
          {...choice('Steady')}
          tag={say('Twice a week')}
          description={say('Time for other things')}
        />
        <LevelCard
          {...choice('Ambitious')}
          tag={say('Four times a week')}
          description={say('With a race at the end of the season')}
        />
      </Sample>
      <Sample name="CheckboxField">
        <CheckboxField checked={checked} onChange={setChecked} label={say('Remind me')}>
          <Text style={typography.bodySmall}>
            {say('Remind me in the evening when I have not trained yet')}
          </Text>
        </CheckboxField>
      </Sample>
      <Sample name="WizardLayout">
        <SampleScreen>
          <WizardLayout
            step={2}
            total={3}
            title={say('Which sport do you like best?')}
            subtitle={say('You can change it whenever you want.')}
            onBack={nothing}
            onNext={nothing}
          >
            {['Running', 'Swimming', 'Cycling', 'Yoga', 'Football', 'Cricket', 'Badminton', 'Hockey'].map(
              (sport) => (
                <OptionRow key={sport} {...choice(sport)} trailing="radio" />
              ),
            )}
          </WizardLayout>
        </SampleScreen>
      </Sample>
    </>
  );
}
