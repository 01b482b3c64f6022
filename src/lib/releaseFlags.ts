import { appConfig } from '../platform/appConfig';

const DEFAULTS = {
  /** The directory of professionals; without it members send a match request. */
  PROFESSIONAL_MARKETPLACE_ENABLED: true,
  /** Codes, cards and invitations of partner gyms. */
  PARTNER_PROGRAMS_ENABLED: false,
  /** Streaks in the progress screens. */
  GAMIFICATION_ENABLED: false,
};

export type ReleaseFlags = typeof DEFAULTS;

const ON = ['true', '1', 'yes'];
const OFF = ['false', '0', 'no'];

/** Switches a build was made with; anything but a clear yes or no leaves the default. */
export const readReleaseFlags = (settings: Record<string, string | undefined>): ReleaseFlags => {
  const read = (name: keyof ReleaseFlags) => {
    const setting = settings[`QUVERA_${name}`]?.trim().toLowerCase() ?? '';
    return ON.includes(setting) || (DEFAULTS[name] && !OFF.includes(setting));
  };
  return {
    PROFESSIONAL_MARKETPLACE_ENABLED: read('PROFESSIONAL_MARKETPLACE_ENABLED'),
    PARTNER_PROGRAMS_ENABLED: read('PARTNER_PROGRAMS_ENABLED'),
    GAMIFICATION_ENABLED: read('GAMIFICATION_ENABLED'),
  };
};

export const r1Flags = readReleaseFlags(appConfig.releaseFlags);
export const PARTNER_PROGRAMS_ENABLED = r1Flags.PARTNER_PROGRAMS_ENABLED;
/** Without it, members describe whom they look for and are matched. */
export const COACH_BROWSING_ENABLED = r1Flags.PROFESSIONAL_MARKETPLACE_ENABLED;
