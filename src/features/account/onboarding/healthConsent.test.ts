import { consentFor, consentMissing } from './healthConsent';
import { INITIAL_WIZARD_STATE } from './wizard/wizardState';

test.each([
  [['Diabetes'], [], undefined, true, true],
  [['Diabetes'], [], false, true, true],
  [['Diabetes'], [], true, false, true],
  [[], ['Knees'], undefined, true, true],
  [['None'], [], undefined, false, undefined],
  [['Prefer not to say'], [], undefined, false, undefined],
  // A tick that nothing called for isn't a consent.
  [['None'], [], true, false, undefined],
])(
  'conditions %j, injuries %j and the box %s: waits %s, then records %s',
  (medicalConditions, injuries, healthDataConsent, waits, recorded) => {
    const state = { ...INITIAL_WIZARD_STATE, medicalConditions, injuries, healthDataConsent };
    expect(consentMissing(state)).toBe(waits);
    expect(consentFor(state)).toEqual({ healthDataSkipped: false, healthDataConsent: recorded });
  },
);
