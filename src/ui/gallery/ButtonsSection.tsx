import { BackButton } from '../buttons/BackButton';
import { Button } from '../buttons/Button';
import { HeaderIconButton } from '../buttons/HeaderIconButton';
import { IconButton } from '../buttons/IconButton';
import { Sample, SampleRow, useSampleText } from './Sample';

const nothing = () => {};

export function ButtonsSection() {
  const say = useSampleText();
  return (
    <>
      {(['primary', 'secondary', 'outlined', 'text'] as const).map((variant) => (
        <Sample key={variant} name={`Button, ${variant}: regular, compact, disabled, loading`}>
          <Button variant={variant} label={say('Start workout')} onPress={nothing} />
          <SampleRow>
            <Button variant={variant} size="compact" label={say('Log it')} onPress={nothing} />
            <Button variant={variant} label={say('Save')} disabled onPress={nothing} />
            <Button variant={variant} label={say('Save')} loading onPress={nothing} />
          </SampleRow>
        </Sample>
      ))}
      {(['tonal', 'accent', 'plain'] as const).map((variant) => (
        <Sample key={variant} name={`IconButton, ${variant}: at rest, selected, disabled`}>
          <SampleRow>
            <IconButton variant={variant} icon="heart" accessibilityLabel="Like" onPress={nothing} />
            <IconButton
              variant={variant}
              icon="heart"
              accessibilityLabel="Liked"
              selected
              onPress={nothing}
            />
            <IconButton variant={variant} icon="heart" accessibilityLabel="Like" disabled onPress={nothing} />
          </SampleRow>
        </Sample>
      ))}
      <Sample name="HeaderIconButton, with a badge, BackButton">
        <SampleRow>
          <HeaderIconButton icon="search" label="Search" onPress={nothing} />
          <HeaderIconButton icon="bell" label="Notifications" badge onPress={nothing} />
          <BackButton onPress={nothing} />
        </SampleRow>
      </Sample>
    </>
  );
}
