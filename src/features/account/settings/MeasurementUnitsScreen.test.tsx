import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { createTestCache } from '../../../api/http/testCache';
import { useAuth } from '../../../auth/AuthProvider';
import { imperialSwitch } from '../../../lib/measures/imperialSwitch';
import { onPhone } from '../../../ui/onPhone';
import { MeasurementUnitsScreen } from './MeasurementUnitsScreen';

jest.mock('../../../auth/AuthProvider', () => ({ useAuth: jest.fn() }));

const SCREEN = { navigation: {} } as ComponentProps<typeof MeasurementUnitsScreen>;

test('shows what all pages show, and keeps that with the first choice', async () => {
  const updateProfile = jest.fn().mockResolvedValue(undefined);
  // As after "in" beside a measurement, where the profile couldn't be saved.
  imperialSwitch.set(true);
  const user = { unitPreferences: { height: 'cm' } };
  jest.mocked(useAuth).mockReturnValue({ user, updateProfile } as never);
  render(onPhone(<MeasurementUnitsScreen {...SCREEN} />, createTestCache()));
  fireEvent.press(screen.getByRole('radio', { name: 'Weight Units kg' }));
  const open = { distance: 'mi', temperature: 'F', water: 'oz' };
  await waitFor(() =>
    expect(updateProfile.mock.calls[0]?.[0]).toEqual({ unitPreferences: { weight: 'kg', ...open } }),
  );
});
