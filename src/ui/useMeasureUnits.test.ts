import { act, renderHook } from '@testing-library/react-native';
import { useAuth } from '../auth/AuthProvider';
import { useMeasureUnits } from './useMeasureUnits';

jest.mock('../auth/AuthProvider', () => ({ useAuth: jest.fn() }));

test('choosing imperial units changes weight and height, names what was open, and holds on the phone when that fails', async () => {
  const updateProfile = jest.fn().mockRejectedValue(new Error('offline'));
  const user = { unitPreferences: { distance: 'km' } };
  jest.mocked(useAuth).mockReturnValue({ user, updateProfile } as never);
  const { result } = renderHook(useMeasureUnits);

  await act(async () => result.current.setImperial(true));
  const others = { temperature: 'C', water: 'ml' };
  expect(updateProfile).toHaveBeenCalledWith({ unitPreferences: { ...others, weight: 'lb', height: 'ft' } });
  expect(result.current).toMatchObject({ isImperial: true, distanceUnit: 'km', waterUnit: 'oz' });

  await act(async () => result.current.setImperial(false));
  expect(updateProfile.mock.lastCall[0].unitPreferences).toMatchObject({ weight: 'kg', height: 'cm' });
});
