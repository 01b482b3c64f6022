import { render, screen } from '@testing-library/react-native';
import { colors } from '../theme/theme';
import { StatTile } from './StatTile';

test.each([
  { deltaTone: 'up', spoken: '+4%, improving', color: colors.successText },
  { deltaTone: 'down', spoken: '+4%, getting worse', color: colors.dangerText },
  { deltaTone: 'neutral', spoken: '+4%', color: colors.textMuted },
] as const)(
  'a change that goes $deltaTone is told by more than its colour',
  ({ deltaTone, spoken, color }) => {
    render(<StatTile icon="clock" label="Pace" value={0} delta="+4%" deltaTone={deltaTone} />);
    expect(screen.getByLabelText(spoken)).toHaveStyle({ color });
    expect(screen.getByLabelText('0')).toHaveTextContent('0');
  },
);
