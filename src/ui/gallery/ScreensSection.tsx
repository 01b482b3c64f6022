import { Button } from '../buttons/Button';
import { HeaderIconButton } from '../buttons/HeaderIconButton';
import { Card } from '../cards/Card';
import { BrandMark } from '../marks/BrandMark';
import { ScreenContainer } from '../screen/ScreenContainer';
import { StateLayout } from '../screen/StateLayout';
import { Text } from '../text/Text';
import { Sample, SampleScreen, useSampleText } from './Sample';

const nothing = () => {};

export function ScreensSection() {
  const say = useSampleText();
  const body = (
    <>
      <Card>
        <Text>{say('Full body, 45 minutes')}</Text>
      </Card>
      <Button label={say('Start workout')} onPress={nothing} />
    </>
  );
  return (
    <>
      <Sample name="ScreenContainer, first screen of a tab">
        <SampleScreen>
          <ScreenContainer
            eyebrow={say('Thursday 12 March')}
            title={say('Good morning, Asha')}
            subtitle={say('Two things are planned for today')}
            right={<HeaderIconButton icon="bell" label="Notifications" badge onPress={nothing} />}
          >
            {body}
          </ScreenContainer>
        </SampleScreen>
      </Sample>
      <Sample name="ScreenContainer, with a way back">
        <SampleScreen>
          <ScreenContainer title={say('Workout settings')} onBack={nothing}>
            {body}
          </ScreenContainer>
        </SampleScreen>
      </Sample>
      <Sample name="StateLayout">
        <SampleScreen>
          <StateLayout
            flowLabel={say('Heart rate')}
            flowIcon="bluetooth"
            title={say('Turn on Bluetooth to find your sensor')}
            description={say('Your chest strap only talks over Bluetooth. Nothing else is switched on.')}
            onBack={nothing}
            showBrand
            footnote={say('You can also train without a sensor.')}
            actions={[
              { label: say('Open settings'), onPress: nothing },
              { label: say('Continue without'), onPress: nothing, variant: 'secondary' },
            ]}
          />
        </SampleScreen>
      </Sample>
      {(['ai', 'warning', 'neutral'] as const).map((tone) => (
        <Sample key={tone} name={`StateLayout, ${tone}`}>
          <SampleScreen>
            <StateLayout
              flowLabel={say('Your plan')}
              flowIcon="sparkles"
              flowTone={tone}
              title={say('Your new plan is on its way')}
              description={say('This takes about a minute. You can leave this page, we keep working.')}
              actions={[
                { label: say('Preparing'), onPress: nothing, loading: true },
                { label: say('Not now'), onPress: nothing, variant: 'secondary', disabled: true },
              ]}
            >
              <BrandMark />
            </StateLayout>
          </SampleScreen>
        </Sample>
      ))}
    </>
  );
}
