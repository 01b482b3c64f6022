import type { Biometrics } from './biometrics';

type Phone = {
  hardware: boolean;
  enrolled: boolean;
  screenLock: boolean;
  /** What happens when the member is asked. */
  answer: () => boolean | Promise<boolean>;
};

const defaults = (): Phone => ({ hardware: true, enrolled: true, screenLock: true, answer: () => true });

let phone = defaults();

/** The prompts that were shown, the latest last. */
export const biometricPrompts: string[] = [];

export const biometrics: Biometrics = {
  hasHardware: async () => phone.hardware,
  isEnrolled: async () => phone.enrolled,
  hasScreenLock: async () => phone.screenLock,
  async check(prompt) {
    biometricPrompts.push(prompt);
    return phone.screenLock && phone.answer();
  },
};

export const setBiometrics = (changes: Partial<Phone>) => {
  phone = { ...phone, ...changes };
};

export const resetBiometrics = () => {
  phone = defaults();
  biometricPrompts.length = 0;
};
