import { useMemo } from 'react';
import { useAuth } from '../auth/AuthProvider';
import { imperialSwitch } from '../lib/measures/imperialSwitch';
import { type Measures, measuresIn, resolveUnits, unnamedUnits } from '../lib/measures/measures';
import { useLocalFlag } from './useLocalFlag';

export type MeasureUnits = Measures & { setImperial: (imperial: boolean) => void };

/** The units in which the member reads and types quantities. */
export const useMeasureUnits = (): MeasureUnits => {
  const { user, updateProfile } = useAuth();
  const imperialHere = useLocalFlag(imperialSwitch);
  const preferences = user?.unitPreferences;
  const system = user?.unitSystem;

  return useMemo(() => {
    const units = resolveUnits(preferences, system, imperialHere);
    return {
      ...measuresIn(units),
      setImperial: (imperial) => {
        imperialSwitch.set(imperial);
        const chosen = imperial
          ? ({ weight: 'lb', height: 'ft' } as const)
          : ({ weight: 'kg', height: 'cm' } as const);
        // Whoever reads a tape in inches hasn't asked for water in ounces.
        const others = unnamedUnits(preferences, units);
        updateProfile({ unitPreferences: { ...others, ...chosen } }).catch(() => {});
      },
    };
  }, [preferences, system, imperialHere, updateProfile]);
};
