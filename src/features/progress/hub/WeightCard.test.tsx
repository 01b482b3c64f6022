import { render, screen } from '@testing-library/react-native';
import type { ProgressOverview } from '../../../api/progress/progress';
import { useAuth } from '../../../auth/AuthProvider';
import { WeightCard } from './WeightCard';

jest.mock('../../../auth/AuthProvider', () => ({ useAuth: jest.fn() }));

test('the weight that was told after the last weighing is the current one here, too', () => {
  jest.mocked(useAuth).mockReturnValue({ user: null } as never);
  const loggedAt = '2026-02-25T06:30:00Z';
  const goal = { startedAt: loggedAt, startWeightKg: 66, currentWeightKg: 66 } as ProgressOverview['goal'];
  render(<WeightCard weightHistory={[{ loggedAt, weightKg: 68.4 }]} goal={goal} />);
  screen.getByText(/^Current · 66\.0\skg$/);
});
