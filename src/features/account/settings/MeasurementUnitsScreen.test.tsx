import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { createTestCache } from '../../../api/http/testCache';
import { useAuth } from '../../../auth/AuthProvider';
import { onPhone } from '../../../ui/onPhone';
import { MeasurementUnitsScreen } from './MeasurementUnitsScreen';

jest.mock('../../../auth/AuthProvider', () => ({ useAuth: jest.fn() }));

const SCREEN = { navigation: {} } as ComponentProps<typeof MeasurementUnitsScreen>;

test('with the first choice, what the page shows becomes what all pages show', async () => {
  const updateProfile = jest.fn().mockResolvedValue(undefined);
  // Whoever taps "in" beside a measurement leaves the other units to a switch on the phone, which this page doesn't show.
  const user = { unitPreferences: { weight: 'lb', height: 'ft' } };
  jest.mocked(useAuth).mockReturnValue({ user, updateProfile } as never);
  render(onPhone(<MeasurementUnitsScreen {...SCREEN} />, createTestCache()));
  fireEvent.press(screen.getByRole('radio', { name: 'Weight Units kg' }));
  const open = { distance: 'km', temperature: 'C', water: 'ml' };
  await waitFor(() =>
    expect(updateProfile.mock.calls[0]?.[0]).toEqual({ unitPreferences: { weight: 'kg', ...open } }),
  );
});
